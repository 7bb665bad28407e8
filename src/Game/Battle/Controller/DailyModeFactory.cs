namespace Brimwold;

/// <summary>Knows who leads a daily run. Only the gold mission can be played.</summary>
public static class DailyModeFactory
{
    public static GameModeHandlerBase? Create(DailyMissionItemData? data) => Create(data?.Config, 0);

    /// <summary>For a run that goes on; its row is known even if the server has not yet told of today's missions.</summary>
    public static GameModeHandlerBase? Create(DailyMissionEntry? entry) =>
        entry == null ? null : Create(CsvAssistant.GetDailyConfigCsv().GetRowByKey(entry.ConfigId), entry.MissionId);

    static DailyMissionModeHandler? Create(DailyConfigRow? config, int missionId) =>
        config?.MissionType == DailyMissionItemData.GoldMission ? new(config, missionId) : null;
}

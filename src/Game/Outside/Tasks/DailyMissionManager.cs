using Proto.Mission;

namespace Brimwold;

/// <summary>The battles that can be played a few times a day. The server counts them.</summary>
public sealed partial class DailyMissionManager : SingleClass<DailyMissionManager>
{
    /// <summary>In the order of their table. Empty until the first login.</summary>
    public List<DailyMissionItemData> Missions { get; } = [];

    /// <summary>At least one is left today.</summary>
    public bool HasPlayableMission => Missions.Exists(mission => mission.CanPlay);

    public void UpdateMissionDataList(IEnumerable<DailyPlayDto> plays)
    {
        if (Missions.Count == 0) Missions.AddRange(CsvAssistant.GetDailyConfigCsv().GetTable().Select(row => new DailyMissionItemData(row)));
        foreach (var play in plays) UpdateMissionData(play);
    }

    /// <summary>One that the table does not know does not count.</summary>
    public void UpdateMissionData(DailyPlayDto? play)
    {
        if (play == null || Missions.Find(mission => mission.Config.ID == play.DailyConfigId) is not { } mission) return;
        mission.Update(play);
        QevGame.Event.PushEvent(EventType.DailyChapterTipRedNodeRefresh);
    }
}

using Proto.Mission;

namespace Brimwold;

/// <summary>The battles that can be played a few times a day. The server counts them.</summary>
public sealed class DailyMissionManager : SingleClass<DailyMissionManager>
{
    readonly LateNews _newDay = new();

    /// <summary>In the order of their table. Empty until the first login.</summary>
    public List<DailyMissionItemData> Missions { get; } = [];

    /// <summary>At least one is left today.</summary>
    public bool HasPlayableMission => Missions.Exists(mission => mission.CanPlay);

    public DailyMissionItemData? GetMissionData(int configId) => Missions.Find(mission => mission.Config!.ID == configId);

    /// <summary>For the list of the window, with a place for those to come at its end.</summary>
    public DailyMissionItemData[] GetUnlockedMissions() =>
        [.. Missions.Where(mission => mission.Config!.Type != 0 && mission.IsUnlocked).OrderBy(mission => mission.Config!.order), new(null)];

    public void UpdateMissionDataList(IEnumerable<DailyPlayDto> plays)
    {
        if (Missions.Count == 0) Missions.AddRange(CsvAssistant.GetDailyConfigCsv().GetTable().Select(row => new DailyMissionItemData(row)));
        foreach (var play in plays) UpdateMissionData(play);
    }

    /// <summary>One that the table does not know does not count.</summary>
    public void UpdateMissionData(DailyPlayDto? play)
    {
        if (play == null || GetMissionData((int)play.DailyConfigId) is not { } mission) return;
        mission.Update(play);
        QevGame.Event.PushEvent(EventType.DailyChapterTipRedNodeRefresh);
    }

    /// <summary>Asks for the counts of the day. It may be called again and again until they are here.</summary>
    public void RequestMissionInfo()
    {
        if (!_newDay.TryAsk()) return;
        NetworkManager.MissionGetInfoRequest(answer =>
        {
            _newDay.Come();
            UpdateMissionDataList(answer.DailyPlays);
            QevGame.Event.PushEvent(EventType.UIMainRefreshMode);
        }, _ => _newDay.Fail());
    }
}

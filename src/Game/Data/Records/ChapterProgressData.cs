using Proto.Common;

namespace Brimwold;

/// <summary>How far the player is in the main missions.</summary>
public sealed class ChapterProgressData : GameDataChildBase
{
    const int Unset = -1;

    /// <summary>The last chapter that the table of missions has. Missions of other kinds stand behind the chapters.</summary>
    public int MaxChapterLimit { get; private set; } = Const.Chapter.DefaultMissionId;

    /// <summary>Chosen on the main screen. -1 until it is asked for.</summary>
    public int SelectedMission { get; private set; } = Unset;

    /// <summary>The furthest one that is open. -1 until it is asked for.</summary>
    public int CurrentChapterId { get; private set; } = Unset;

    // Of the current chapter.
    public int SurvivalSeconds { get; private set; }
    public int MaxMissionWave { get; private set; }
    public int MaxBattleLevel { get; private set; }
    public int FailedTries { get; private set; }

    /// <summary>The current chapter was entered at least once.</summary>
    public bool Done { get; private set; }

    /// <summary>The chapter that was won last, until the main screen has told of the next one; else 0.</summary>
    public int WonChapter { get; private set; }

    /// <summary>A chapter was passed, also for the server, and the main screen has not shown it yet.</summary>
    public bool ChapterCleared => WonChapter > 0 && WonChapter < GetCurrentChapterId();

    /// <summary>The last mission box that was claimed.</summary>
    public int BoxLog { get; private set; } = 1;

    // By mission, a bit for each level of its challenges. Without a setter they are not saved: every login brings them.
    public Dictionary<int, int> ChallengeRecords { get; } = [];
    public Dictionary<int, int> ChallengeRewardLogs { get; } = [];

    /// <summary>Weapons above the first quality that the player has had in battles. Not saved either.</summary>
    public List<int> BreakList { get; } = [];

    // Drops that the server still allows, and how they stood when it last issued some.
    public List<int> DropEquipIds { get; private set; } = [];
    public int MeatDropCount { get; private set; }
    public int CoinDropCount { get; private set; }
    public int ScrollDropCount { get; private set; }
    public int EquipPurpleLimit { get; private set; }
    public ulong TalentDropRefreshTime { get; private set; }
    public List<int> SnapshotDropEquipIds { get; private set; } = [];
    public int SnapshotMeatDropCount { get; private set; }
    public int SnapshotCoinDropCount { get; private set; }
    public int SnapshotScrollDropCount { get; private set; }

    public int GetCurrentChapterId()
    {
        if (CurrentChapterId == Unset) SetCurrentChapterId(Const.Chapter.DefaultMissionId);
        return CurrentChapterId;
    }

    public void SetCurrentChapterId(int value)
    {
        if (!Change(CurrentChapterId, CurrentChapterId = value)) return;
        (Done, MaxBattleLevel, FailedTries) = (false, 0, 0);
        QevGame.Sdk.Analytics?.UpdateUserData();
    }

    public int GetSelectedMission()
    {
        if (SelectedMission == Unset) SetSelectedMission(GetCurrentChapterId());
        return SelectedMission;
    }

    /// <summary>No further than the current chapter.</summary>
    public void SetSelectedMission(int id)
    {
        id = Math.Min(id, GetMaxSelectableChapter());
        if (Change(SelectedMission, SelectedMission = id)) GLog.Log("{0}.SelectedMission:{1}", GetType().Name, id);
    }

    public int GetMaxSelectableChapter() => Math.Max(Math.Min(MaxChapterLimit, GetCurrentChapterId()), Const.Chapter.DefaultMissionId);

    public void SetMaxMissionWave(int value)
    {
        if (Change(MaxMissionWave, MaxMissionWave = value)) QevGame.Sdk.Analytics?.UpdateUserData();
    }

    public void MarkDone()
    {
        Done = true;
        SetDirty();
    }

    public void SetChapterCleared(bool value) => Change(WonChapter, WonChapter = value ? GetCurrentChapterId() : 0);

    /// <summary>Keeps the highest level that was reached in a battle.</summary>
    public void UpdateMaxBattleLevel(int level)
    {
        SetDirty();
        if (level <= MaxBattleLevel) return;
        MaxBattleLevel = level;
        QevGame.Sdk.Analytics?.UpdateUserData();
    }

    // The run that calls these saves the record itself.
    public void AddFailedTry(int chapterId)
    {
        if (chapterId == GetCurrentChapterId()) FailedTries++;
    }

    public void ResetFailedTries() => FailedTries = 0;
    public void SetCoinDropCount(int value) => CoinDropCount = value;
    public void SetMeatDropCount(int value) => MeatDropCount = value;
    public void SetScrollDropCount(int value) => ScrollDropCount = value;

    public int GetNextBoxIndex() => BoxLog + 1;

    public void AddToBreakList(int id)
    {
        if (!BreakList.Contains(id)) BreakList.Add(id);
    }

    /// <summary>Keeps the allowed drops as they are now: a new run begins with them.</summary>
    public void SnapshotDrops()
    {
        SnapshotDropEquipIds = [.. DropEquipIds];
        (SnapshotCoinDropCount, SnapshotMeatDropCount, SnapshotScrollDropCount) = (CoinDropCount, MeatDropCount, ScrollDropCount);
    }

    public bool IsChallengePassed(int challengeId) => HasLevel(ChallengeRecords, challengeId);
    public bool IsChallengeRewardTaken(int challengeId) => HasLevel(ChallengeRewardLogs, challengeId);

    /// <summary>Takes over what the server says.</summary>
    public void SetFromUserMission(UserMission mission)
    {
        SetCurrentChapterId((int)mission.MissionId);
        SurvivalSeconds = (int)mission.SurvivalSeconds;
        SetMaxMissionWave((int)mission.WaveId);
        BoxLog = (int)mission.BoxLog;
        Refill(ChallengeRecords, mission.ChallengeRecords);
        Refill(ChallengeRewardLogs, mission.ChallengeRewardLogs);
        DropEquipIds = [.. mission.DropEquipIds.Select(id => (int)id)];
        (MeatDropCount, CoinDropCount, ScrollDropCount) = ((int)mission.MeatDropCnt, (int)mission.CoinDropCnt, (int)mission.ScrollDropCnt);
        EquipPurpleLimit = (int)mission.EquipPurpleLimit;
        if (Change(TalentDropRefreshTime, TalentDropRefreshTime = mission.TalentDropItemRefreshTM)) SnapshotDrops();
        BreakList.Clear();
        BreakList.AddRange(mission.BreakList.Select(id => (int)id));
        SetDirty();
    }

    protected override void OnInit()
    {
        var chapters = CsvAssistant.GetMissionCsv().GetTable().TakeWhile((row, i) => row.ID == i + 1);
        MaxChapterLimit = Math.Max(chapters.Count(), Const.Chapter.DefaultMissionId);
        GLog.Log("Chapter == MaxChapterLimit {0}", MaxChapterLimit);
    }

    static void Refill(Dictionary<int, int> logs, IDictionary<uint, uint> answer)
    {
        logs.Clear();
        foreach (var (mission, levels) in answer) logs.Add((int)mission, (int)levels);
    }

    static bool HasLevel(Dictionary<int, int> logs, int challengeId) =>
        CsvAssistant.GetchallengeCsv().GetRowByKey(challengeId) is { } row && (logs.GetValueOrDefault(row.MissionID) & 1 << row.Level) != 0;
}

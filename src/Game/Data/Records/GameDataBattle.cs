namespace Brimwold;

/// <summary>
/// The saved record of a run, so that the player can take it up again after the game was closed. The battle fills it whenever a wave
/// is announced, and reads it back.
/// </summary>
public sealed class GameDataBattle : GameDataBase
{
    /// <summary>A run that has been taken up more often is over.</summary>
    public const int ResumeLimit = 3;

    const int FirstBattleGuide = 3;

    public override string filename => "battle_v3";

    public string CheckData { get; set; } = "";

    /// <summary>None when there is no run.</summary>
    public GameMode Mode { get; private set; }

    /// <summary>The run goes on: neither over nor dying.</summary>
    public bool InBattle { get; private set; }

    /// <summary>What the server hears of the run if it is cut off and cannot go on. Empty when there is nothing to tell.</summary>
    public string Report { get; private set; } = "";

    /// <summary>Tells the reported run from all others.</summary>
    public string ReportKey { get; private set; } = "";

    public BattleDataRun RunData { get; private set; } = new();
    public BattleDataCounters Counters { get; private set; } = new();
    public BattleDataRecord PlayerRecord { get; private set; } = new();
    public BattleDataIdList UsedReviveWeapons { get; private set; } = new();
    public BattleDataProgress RewardProgress { get; private set; } = new();

    public bool CanResumeBattle
    {
        get
        {
            if (!InBattle || GameDataHub.User.Chapter.GetCurrentChapterId() == 0 && !GuideManager.Instance.IsGuideOver(FirstBattleGuide)) return false;
            if (PlayerPrefsManager.Instance.ResumeGameTimes > ResumeLimit) return false;
            if (PlayerRecord is { Hp: not 0, Level: not 0 }) return true;
            GLog.LogError("BattleResume DataError");
            return false;
        }
    }

    /// <summary>A new run begins.</summary>
    public void RecordRunStart(BattleRunRecord run)
    {
        Mode = GameDataHub.Mode.GameMode;
        (RunData.MissionId, RunData.ChallengeId, RunData.DailyEntry) = (run.MissionId, run.ChallengeId, run.DailyEntry);
        if (run.DropPlan is { } drops)
        {
            RunData.DropEquipIds = [.. drops.EquipIds];
            (RunData.CoinDropCount, RunData.ScrollDropCount, RunData.MeatDropCount) =
                (drops.CoinThresholds.Count, drops.ScrollThresholds.Count, drops.MeatThresholds.Count);
        }
        SetInBattle(true);
    }

    /// <summary>A value that is already there takes a save back that is still to come.</summary>
    public void SetInBattle(bool value)
    {
        SetDirty(value != InBattle);
        InBattle = value;
    }

    public void KeepReport(string report)
    {
        if (ReportKey == "") ReportKey = Guid.NewGuid().ToString("N");
        Report = report;
        SetDirty();
    }

    public void ForgetReport()
    {
        if (Report == "") return;
        Report = "";
        SetDirty();
    }

    /// <summary>There is no run any more that could go on.</summary>
    public void ResetBattleData(bool saveNow)
    {
        (CheckData, Mode, InBattle, Report, ReportKey) = ("", GameMode.None, false, "", "");
        (RunData, Counters, PlayerRecord, UsedReviveWeapons, RewardProgress) = (new(), new(), new(), new(), new());
        BindParts();
        PlayerPrefsManager.Instance.ResetResumeGameTimes();
        if (saveNow) SaveData();
        else SetDirty();
    }

    protected override void OnInit()
    {
        BindParts();
        GLog.Log("GameDataBattle == Init Finish");
    }

    void BindParts() => Bind(RunData, Counters, PlayerRecord, UsedReviveWeapons, RewardProgress);
}

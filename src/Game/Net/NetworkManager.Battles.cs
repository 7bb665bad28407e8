using Proto.Mission;

namespace Brimwold;

public static partial class NetworkManager
{
    /// <summary>The run that was handed to the journal last.</summary>
    const string ReportedRun = "ReportedRun";

    /// <exception cref="InvalidOperationException">The server knows no battles of this kind.</exception>
    public static void RequestMissionStart(GameMode gameMode, Action<MissionStartResponse>? onSuccess, Action<PBErrorMsg>? onError)
    {
        var request = new MissionStartRequest { BattleType = GetBattleType(gameMode) };
        PlayerPrefsManager.Instance.UpdateBattleTransId((int)Math.Min(GetCommonParams().TransId, int.MaxValue), false);
        // A daily battle does not begin without its answer. One that has not begun must not be counted later.
        Request(request, onSuccess, onError, force: gameMode == GameMode.Daily, cache: gameMode != GameMode.Daily, operation: "RequestBattleStart");
    }

    /// <summary>Reports the result of the current run.</summary>
    public static void RequestMissionComplete(Action<MissionCompleteResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Complete(new() { MissionCompleteDto = GetReport(GameDataHub.Mode.GameOverResult) }, onSuccess, onError);

    /// <summary>For the case that the game is closed before the run is reported.</summary>
    public static void KeepMissionComplete(GameOverResult result) =>
        GameDataHub.Battle.KeepReport(RequestJournal.Write(new MissionCompleteRequest { MissionCompleteDto = GetReport(result) }));

    /// <summary>Reports the run in which the game was closed. Nobody is called when there is none.</summary>
    public static void RequestKeptMissionComplete(Action<MissionCompleteResponse>? onSuccess, Action<PBErrorMsg>? onError)
    {
        var battle = GameDataHub.Battle;
        if (RequestJournal.Read(battle.Report) is not MissionCompleteRequest kept) return;
        // The game was killed before the record could tell that it had been reported.
        if (Prefs.GetText(ReportedRun) == battle.ReportKey) battle.ForgetReport();
        else Complete(kept, onSuccess, onError);
    }

    /// <summary>The journal saves both at once: the report, and whose it is.</summary>
    static void Complete(MissionCompleteRequest request, Action<MissionCompleteResponse>? onSuccess, Action<PBErrorMsg>? onError)
    {
        Prefs.SetText(ReportedRun, GameDataHub.Battle.ReportKey);
        GameDataHub.Battle.ForgetReport();
        Request(request, onSuccess, onError, cache: true);
    }

    static MissionCompleteDto GetReport(GameOverResult result)
    {
        var (mode, run) = (GameDataHub.Mode.GameMode, GameDataHub.Mode.RunRecord);
        var report = new MissionCompleteDto
        {
            BattleType = GetBattleType(mode),
            ChapterId = Count(mode == GameMode.MainMission ? run.MissionId : run.ChallengeId),
            BattleStartTransId = Count(PlayerPrefsManager.Instance.GetBattleTransId()),
            IsWin = result.Finish,
            SurvivalSeconds = Count(result.SurviveSeconds),
            WaveId = Count(result.WaveId),
            KillBossCnt = Count(result.KillBossCount),
            KillMonsterCnt = Count(result.KillCount),
            Extar = result.DropReport,
            Data = GetSealedReport(),
            BreakList = { GameDataHub.User.Chapter.BreakList.Select(Count) },
        };
        if (mode != GameMode.Challenge) report.Rewards.AddRange(GameOverRewardBuilder.ToRewardDtos(result.ServerRewards));
        return report;
    }

    /// <summary>The server can do without it, the player not without his battle.</summary>
    static string GetSealedReport()
    {
        try { return BattleManager.Report?.BuildEncryptedReport() ?? ""; }
        catch (Exception e)
        {
            Log.Exception(e);
            return "";
        }
    }

    /// <summary>A wrong number must not cost the player his battle.</summary>
    static uint Count(int value) => (uint)Math.Max(value, 0);
}

using Proto.Common;
using Proto.Mission;

namespace Brimwold;

public static partial class NetworkManager
{
    /// <exception cref="InvalidOperationException">The server knows no battles of this kind.</exception>
    public static void RequestMissionStart(GameMode gameMode, Action<MissionStartResponse>? onSuccess, Action<PBErrorMsg>? onError)
    {
        var request = new MissionStartRequest { BattleType = GetBattleType(gameMode) };
        PlayerPrefsManager.Instance.UpdateBattleTransId((int)Math.Min(GetCommonParams().TransId, int.MaxValue), false);
        Request(request, onSuccess, onError, force: false, cache: true, operation: "RequestBattleStart");
    }

    /// <summary>Reports the result of the current run.</summary>
    public static void RequestMissionComplete(Action<MissionCompleteResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new MissionCompleteRequest { MissionCompleteDto = GetReport() }, onSuccess, onError, cache: true);

    static MissionCompleteDto GetReport()
    {
        var (mode, run, result) = (GameModules.GetGameModeManager().GameMode, GameModules.GetRunRecord(), GameModules.GetGameOverResult());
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
        if (mode != GameMode.Challenge) report.Rewards.AddRange(result.ServerRewards.Select(item => new RewardDto { ConfigId = Count(item.ItemId), Count = Count(item.Count) }));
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

using Proto.Mission;

namespace Brimwold;

/// <summary>Tells the server of battles. Neither the start nor the end waits for a network: the player plays on, and the server hears later.</summary>
public static class BrimwoldNetwork
{
    /// <summary>The battle of the current mode begins. The stamina for it is taken where the player starts it, as the server will take it.</summary>
    public static void DoGameStart(Action? success = null, Action? fail = null) =>
        NetworkManager.RequestMissionStart(GameDataHub.Mode.GameMode, answer =>
        {
            DailyMissionManager.Instance.UpdateMissionData(answer.DailyPlayDto);
            success?.Invoke();
        }, _ => fail?.Invoke());

    /// <summary>The current battle is over.</summary>
    public static void DoGameEnd() => End(NetworkManager.RequestMissionComplete);

    /// <summary>The game was closed in the middle of a battle that cannot go on: it is lost, or won if only its result was missing.</summary>
    public static void DoCutOffGameEnd()
    {
        if (BattleManager.State == BattleState.Outside && !GameDataHub.Battle.CanResumeBattle) End(NetworkManager.RequestKeptMissionComplete);
    }

    static void End(Action<Action<MissionCompleteResponse>, Action<PBErrorMsg>> request) => request(static answer =>
    {
        QevGame.Sdk.Analytics?.SetDropItems(answer.CommonData);
        QevGame.Event.PushEvent(EventType.CurrencyUpdate);
    }, static error => GLog.LogError($"Network DoGameEnd Error {error.Code} {error} "));
}

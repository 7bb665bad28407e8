using Proto.Mission;

namespace Brimwold;

/// <summary>Tells the server of battles. Neither the start nor the end waits for a network: the player plays on, and the server hears later.</summary>
public static class BrimwoldNetwork
{
    /// <summary>The battle of the current mode begins.</summary>
    public static void DoGameStart(Action? success = null, Action? fail = null)
    {
        var mode = GameModules.GetGameModeManager().GameMode;
        NetworkManager.RequestMissionStart(mode, answer =>
        {
            DailyMissionManager.Instance.UpdateMissionData(answer.DailyPlayDto);
            success?.Invoke();
        }, _ =>
        {
            fail?.Invoke();
            // What the server will take when it hears of the battle.
            if (mode == GameMode.MainMission) Currency.SetPower(Math.Max(Currency.GetVitality() - Constant.VitalityCostMainMission, 0));
        });
    }

    /// <summary>The current battle is over.</summary>
    public static void DoGameEnd()
    {
        int level = GameDataHub.User.Info.Level;
        NetworkManager.RequestMissionComplete(answer =>
        {
            QevGame.Sdk.Analytics?.SetDropItems(answer.CommonData);
            QevGame.Event.PushEvent(EventType.CurrencyUpdate);
            if (answer.CommonData?.UpdateUserLevel is { IsChange: true, UserLevel: not null }) GameDataHub.User.Info.SetLevelUpStartLevel(level);
        }, static error => GlogExtension.Error($"Network DoGameEnd Error {error.Code} {error} "));
    }
}

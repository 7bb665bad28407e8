namespace Brimwold;

/// <summary>The way from the windows into a battle.</summary>
public static class BattleEntry
{
    /// <summary>While the screen is covered. The server hears of it; nobody waits for its answer.</summary>
    /// <param name="parameter">Which battle of this mode.</param>
    public static void Enter(GameMode mode, object parameter)
    {
        var modes = GameModules.GetGameModeManager();
        modes.SetMode(mode, parameter, false);
        BrimwoldNetwork.DoGameStart();
        modes.EnterGame();
    }
}

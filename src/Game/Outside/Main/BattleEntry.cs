namespace Brimwold;

/// <summary>The way from the windows into a battle.</summary>
public static class BattleEntry
{
    /// <summary>When the way there begins, so that nobody waits for pictures behind closed lids.</summary>
    public static void Prepare(int mission)
    {
        FxManager.PreparePictures();
        if (CsvAssistant.GetMissionCsv().GetRowByKey(mission) is { } row && ResourceManager.GetResourcePath(row.MapMatResourceId) is { } path
            && ResourceManager.Load<Sprite>(path) is { } ground) Pictures.Preload(ground.Name);
    }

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

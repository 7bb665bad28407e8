namespace Brimwold;

/// <summary>The way from the windows into a battle.</summary>
public static class BattleEntry
{
    /// <summary>Offers more stamina where it is too little.</summary>
    public static bool HasStamina(int cost)
    {
        if (Currency.GetVitality() >= cost) return true;
        QevGame.UI.OpenUI(WindowID.PowerBuyPanel, new PowerBuyUICtrl.PowerBuyParam(PowerBuyState.eNotEnought));
        return false;
    }

    /// <summary>When the way there begins, so that nobody waits for pictures behind closed lids.</summary>
    public static void Prepare(int mission)
    {
        FxManager.PreparePictures();
        if (CsvAssistant.GetMissionCsv().GetRowByKey(mission) is { } row && ResourceManager.GetResourcePath(row.MapMatResourceId) is { } path
            && Assets.Load<Sprite>(path) is { } ground) Pictures.Preload(ground.Name);
    }

    /// <summary>While the screen is covered. The server hears of it; nobody waits for its answer.</summary>
    /// <param name="parameter">Which battle of this mode.</param>
    public static void Enter(GameMode mode, object parameter)
    {
        GameDataHub.Mode.SetMode(mode, parameter, isResume: false);
        BrimwoldNetwork.DoGameStart();
        GameDataHub.Mode.EnterGame();
    }

    /// <summary>Where the server counts the plays: covers the screen when it has agreed.</summary>
    /// <param name="onCovered">Just before the battle begins.</param>
    public static void Ask(GameMode mode, object parameter, Action onCovered, Action onRefused)
    {
        GameDataHub.Mode.SetMode(mode, parameter, isResume: false);
        BrimwoldNetwork.DoGameStart(() => WindowNavigator.OpenWithTransition(() =>
        {
            onCovered();
            GameDataHub.Mode.EnterGame();
        }), onRefused);
    }

    /// <summary>While the screen is covered: the battle in which the game was closed goes on.</summary>
    public static void Resume()
    {
        GameDataHub.Mode.ResumeBattle();
        GameDataHub.Mode.EnterGame();
    }
}

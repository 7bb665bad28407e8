using Brimwold.Engine;

namespace Brimwold.Balance;

/// <summary>The game without a window and with a new player, who may enter one battle after the other.</summary>
static class Field
{
    /// <param name="seen">With a graphics device, for pictures.</param>
    public static void Open(bool seen)
    {
        var options = new AppOptions { Content = FolderFiles.Find() };
        if (seen) Offscreen.Start(options);
        else App.Start(options);
        ModuleManager.Instance.Awake();
        ModuleManager.Instance.Init(1);
        TableManager.Instance.Init();
        GameTemplates.Register();
        QevGame.UI.LoadPanelTable();
        BattleManager.InitData();
        TalentRules.Init();
        DataCenter.Instance.LoadAll();
        App.Update += static () => ModuleManager.Instance.OnUpdate(Time.Delta);
    }

    /// <summary>The same seed gives the same battle.</summary>
    public static void Enter(int mission, int seed, Hero hero)
    {
        hero.Dress(seed);
        Rand.Seed(seed);
        GameDataHub.Mode.SetMode(GameMode.MainMission, mission, isResume: false);
        GameDataHub.Mode.Handler!.EnterGame();
    }

    public static void Leave()
    {
        if (!BattleManager.GameOverStarted) BattleManager.GameOver(false, true);
        BattleManager.GameFinish();
        QevGame.UI.CloseAllUI();
        Offscreen.Steps(2);
    }
}

namespace Brimwold;

/// <summary>A battle: the frame around what <see cref="BattleManager"/> runs.</summary>
public sealed class GameBattleStrategy : GameLogicStrategy
{
    BattleTipsManager? _tips;

    public GameLogicState GetStrategyType() => GameLogicState.InGame;

    public void Init() => GLog.Log("GameBattleStrategy.Init");
    public void Enter() => GLog.Log("GameBattleStrategy.Enter");

    public void EnterAfter()
    {
        QevGame.Event.AddReceiver(EventType.ApplicationPause, OnApplicationPause);
        App.Focused += OnFocus;
        QualityManager.Instance.UpdateResolution();
        _tips = new();
        _tips.Init();
    }

    public void Exit()
    {
        // Somebody who is signed out has not come to its end.
        BattleManager.Leave();
        QualityManager.Instance.ResetMaxResolution();
        _tips?.DeInit();
        _tips = null;
        QevGame.Event.RemoveReceiver(EventType.ApplicationPause, OnApplicationPause);
        App.Focused -= OnFocus;
    }

    public void OnAndroidBack()
    {
        if (!QevGame.UI.HandleBackButton()) QevGame.Event.PushEvent(EventType.ShowGamePause);
    }

    static void OnApplicationPause(EventDispatcher.Event evt) => Pause();

    /// <summary>Whoever turns to another window cannot steer.</summary>
    static void OnFocus(bool focused)
    {
        if (!focused) Pause();
    }

    static void Pause()
    {
        if (!GameModules.IsPaused) QevGame.UI.OpenUI(WindowID.InGamePause);
    }
}

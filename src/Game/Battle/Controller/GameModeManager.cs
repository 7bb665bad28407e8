namespace Brimwold;

/// <summary>What kind of run is played, its plan and its result. Nothing of it is kept in a file.</summary>
public sealed class GameModeManager : GameDataBase
{
    /// <summary>No price is that high: it cannot be bought.</summary>
    const int Never = 9999;

    public GameMode GameMode { get; private set; }
    public BattleRunRecord RunRecord { get; private set; } = new();
    public GameOverResult GameOverResult { get; private set; } = new();

    /// <summary>Null before the first run.</summary>
    public GameModeHandlerBase? Handler { get; private set; }

    /// <summary>Prepares a run.</summary>
    /// <param name="param">The id of the mission or the challenge, or the daily run.</param>
    /// <param name="isResume">It goes on where it was when the game was closed.</param>
    public void SetMode(GameMode mode, object? param, bool isResume)
    {
        QevGame.Sdk.Analytics?.OnGameStart();
        (GameMode, RunRecord, GameOverResult) = (mode, new(), new());
        Handler = mode switch
        {
            GameMode.MainMission => new MainMissionModeHandler(),
            GameMode.Challenge => new ChallengeModeHandler(),
            GameMode.Daily when param is DailyMissionEntry entry => DailyModeFactory.Create(entry),
            GameMode.Daily => DailyModeFactory.Create(param as DailyMissionItemData),
            _ => null,
        };
        if (Handler == null) GLog.LogError("{0}.SetMode mode:{1} error.", nameof(GameModeManager), (int)mode);
        else Handler.Init(param, isResume);
    }

    /// <summary>Whoever plays now has not fought yet.</summary>
    public void Forget() => (GameMode, Handler) = (GameMode.None, null);

    /// <summary>Prepares the run that was going on when the game was closed.</summary>
    public void ResumeBattle()
    {
        PlayerPrefsManager.Instance.AddResumeGameTimes();
        var saved = GameDataHub.Battle;
        SetMode(saved.Mode, saved.Mode == GameMode.Daily ? saved.RunData.DailyEntry : saved.RunData.MissionId, isResume: true);
        // Its daily mission is gone.
        if (Handler == null) saved.ResetBattleData(saveNow: false);
    }

    public void EnterGame()
    {
        if (Handler == null)
        {
            GLog.LogError("{0}.EnterGame there is no run to enter.", nameof(GameModeManager));
            WindowNavigator.CancelTransition();
            return;
        }
        if (QevGame.Sdk.Analytics is { } analytics)
        {
            analytics.SetInGameSource(GameMode);
            analytics.SetIsRecoverBattle(Handler.IsResume);
            analytics.SetUserPower(GameMode == GameMode.MainMission && !Handler.IsResume ? Constant.VitalityCostMainMission : 0);
        }
        GameLogicManager.Instance.ChangeStrategy(GameLogicState.InGame, true);
        try { Handler.EnterGame(); }
        catch (Exception e)
        {
            // A table may be damaged. The player is better off in the town than behind closed lids.
            Log.Exception(e);
            GameLogicManager.Instance.ChangeStrategy(GameLogicState.Outside, true);
            QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_DataFindError);
        }
    }

    public bool CollectsGameOverReward() => Handler?.CollectsGameOverReward() ?? false;
    public bool CanRevive() => Handler?.CanRevive() ?? false;
    public int GetReviveDiamondCost() => Handler?.GetReviveDiamondCost() ?? Never;
    public int GetReviveCoinCost() => Handler?.GetReviveCoinCost() ?? Never;
    public bool CanReviveByDiamond() => Handler?.CanReviveByDiamond() ?? true;
    public bool CanReviveByCoin() => Handler?.CanReviveByCoin() ?? true;

    public bool CanReviveByAd(out AdShowStatus status)
    {
        status = AdShowStatus.eNone;
        return Handler?.CanReviveByAd(out status) ?? true;
    }

    public MainPageType GetMainPageIndex() => Handler?.GetMainPageIndex() ?? MainPageType.eBattle;
}

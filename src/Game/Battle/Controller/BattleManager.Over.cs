namespace Brimwold;

// How a run ends.
public static partial class BattleManager
{
    /// <summary>What is still to be done to end a run that is decided.</summary>
    static Action? _ending;

    /// <param name="finish">Won.</param>
    /// <param name="immediatelyExit">The player leaves; he is shown no result.</param>
    public static void GameOver(bool finish, bool immediatelyExit)
    {
        if (State != BattleState.InGame)
        {
            GLog.LogError("GameState Change Error:Game Over");
            return;
        }
        if (GameOverStarted) return;
        GameOverStarted = true;
        UnregisterBattleListeners();
        if (finish)
        {
            // The main screen celebrates it, once.
            if (GameDataHub.Mode.GameMode == GameMode.MainMission && !IsReplay) GameDataHub.User.Chapter.SetChapterCleared(true);
            KeepEnd(finish);
            // He may have fallen a moment before, and must not be asked to pay for what is his.
            PlayerState!.DeathTask?.Stop();
        }
        var result = GameDataHub.Mode.GameOverResult;
        _ending = () => DoGameOver(result, finish, immediatelyExit);
        if (finish) BattleListener.Broadcast(BattleEvent.Victory);
        if (immediatelyExit) End();
        else Sequence.Of().WithId(SequenceId).Wait(finish ? Triumph : 0).Call(() =>
        {
            End();
            if (State != BattleState.GameOver) return;
            // Its fanfare is heard alone.
            StopMusic();
            QevGame.UI.OpenUI(WindowID.InGameGameOver, result);
        });
    }

    /// <summary>The player is taken out of the middle of a run. It stays as it was saved last, as if the game had been closed.</summary>
    public static void Leave()
    {
        if (State == BattleState.Outside) return;
        if (!GameOverStarted) State = BattleState.GameOver;
        GameFinish();
    }

    /// <summary>Clears the field for the main screen.</summary>
    public static void GameFinish()
    {
        // Somebody leaves while he is still enjoying his victory.
        if (GameOverStarted) End();
        if (State != BattleState.GameOver)
        {
            GLog.LogError("GameState Change Error:Game Finish");
            return;
        }
        (State, TimeScaleState) = (BattleState.Outside, null);
        WindowNavigator.BattleWindows.CloseBattleWindows();
        Tweens.Kill(SequenceId);
        LeaveRun();
        StopMusic();
        GameModules.ClearPause();
    }

    /// <summary>The record to beat. Nobody keeps one of a chapter that was won before: no run lasts as long as this says.</summary>
    public static int GetBestSurviveTime(int missionId)
    {
        const int unknown = 900;
        return KeepsRecord(missionId) ? GameDataHub.User.Chapter.SurvivalSeconds : unknown;
    }

    public static bool KeepsRecord(int missionId) => missionId == GameDataHub.User.Chapter.GetCurrentChapterId();

    /// <summary>Of a chapter that was won before.</summary>
    static bool IsReplay => MissionId < GameDataHub.User.Chapter.GetCurrentChapterId();

    static void End()
    {
        var ending = _ending;
        _ending = null;
        ending?.Invoke();
    }

    static void DoGameOver(GameOverResult result, bool finish, bool immediatelyExit)
    {
        State = BattleState.GameOver;
        SumUp(result, finish);
        result.ImmediatelyExit = immediatelyExit;
        GameDataHub.Battle.SetInBattle(false);
        GameDataHub.Battle.SaveData();
        foreach (var module in Modules) module.OnGameOver();
        GameDataHub.User.Chapter.UpdateMaxBattleLevel(PlayerState!.Level);
        CountTries(finish, left: immediatelyExit);
        // Whoever leaves gives up what he had.
        if (immediatelyExit) GameDataHub.Battle.ForgetReport();
        else
        {
            if (GameDataHub.Mode.CollectsGameOverReward()) RewardState!.CollectGameOverReward(result);
            result.RefreshCoinAndExp();
        }
        Tell(result);
        AdsRequestHelper.exit_battle();
        BattleListener.Broadcast(BattleEvent.GameOver, result);
    }

    static void SumUp(GameOverResult result, bool finish)
    {
        (result.SurviveSeconds, result.WaveId) = ((int)WaveManager!.CurrentTime, WaveManager.CurrentWaveId);
        (result.Finish, result.KillCount) = (finish, KillCount);
        result.IsNewRecord = GetBestSurviveTime(MissionId) < result.SurviveSeconds;
    }

    /// <summary>How often a chapter was tried before it was won, and whether it is time to ask how the player likes the game.</summary>
    static void CountTries(bool finish, bool left)
    {
        if (GameDataHub.Mode.GameMode != GameMode.MainMission) return;
        var chapter = GameDataHub.User.Chapter;
        if (!finish)
        {
            chapter.AddFailedTry(MissionId);
            // Only who has fallen is offered to get up, and only where he can.
            if (!left && TaskDeathHandler.CanGetUp) LimitGiftManager.Instance.OnTrigger(LimitGiftTrigger.eBattleLose, new LoseTriggerArgs((int)GameMode.MainMission));
        }
        QevGame.Sdk.Analytics?.SetFirstClearTimes(IsReplay ? -1 : finish ? chapter.FailedTries : 0);
        if (IsReplay || !finish) return;
        chapter.ResetFailedTries();
        if (MissionId is 1 or 3 or 5) PlayerPrefsManager.Instance.ScoreIsOpen.SetValue(true);
    }

    static void Tell(GameOverResult result)
    {
        if (QevGame.Sdk.Analytics is not { } analytics) return;
        analytics.SetInGameSource(GameDataHub.Mode.GameMode);
        analytics.SetWave(result.WaveId);
        analytics.SetDifficulty(Affixes!.ChallengeRow?.Level ?? 0);
        analytics.SetFinish(result.Finish);
        analytics.SetIsNewRecord(result.IsNewRecord);
        if (!result.ImmediatelyExit)
        {
            analytics.SetGameEndType(result.Finish ? EGameEndType.Finish : EGameEndType.PlayerDead);
            analytics.SetGameEndCoin(result.m_coin);
            analytics.SetGameEndExp(result.m_exp);
        }
        analytics.SetInGameDropItems(GetDropItemData());
        analytics.Track_Game_End();
    }

    static void ClearField()
    {
        FloatingTextManager.Instance.Clear();
        FxManager.Clear(false);
        WeaponManager.Instance.Clear();
        SupplyManager.Instance.Clear();
        ShaderManager.Instance.Clear();
        UIIndicatorManager.Instance.Clear();
        EntityFactory.DestroyAllEntities();
        ItemWorld.Clear();
        OtherWorld.Clear();
        BulletManager.Instance.Clear();
        GoManager.Clear();
        ItemManager.OnGameFinish();
        SetWorldsPaused(true);
    }
}

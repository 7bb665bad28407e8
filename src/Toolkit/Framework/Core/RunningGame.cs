namespace Brimwold;

/// <summary>What the running game tells about itself.</summary>
public static class RunningGame
{
    extension(ApplicationLifecycle)
    {
        /// <summary>The program ends; threads in the background stop.</summary>
        public static bool IsQuit => App.UntilStop.IsCancellationRequested;
    }

    extension(GameLogicManager phases)
    {
        /// <exception cref="InvalidCastException">The current phase is another one.</exception>
        public T? GetCurrentStrategy<T>() where T : class, GameLogicStrategy => (T?)phases._current;
    }

    extension(GameModules)
    {
        public static GameModeManager GetGameModeManager() => GameDataHub.Mode;
        public static BattleRunRecord GetRunRecord() => GameDataHub.Mode.RunRecord;
        public static GameOverResult GetGameOverResult() => GameDataHub.Mode.GameOverResult;
        public static GameDataBattle GetBattleData() => GameDataHub.Battle;
    }

    extension(QevGame)
    {
        /// <summary>Null until the records are loaded.</summary>
        public static GameDataBattle? BattleData => GameDataBattle.Current;

        public static ApplicationLifecycle? AppLifecycle => ApplicationLifecycle.Instance;

        /// <summary>Which features are open; not a mask on the screen.</summary>
        public static SystemUnlockManager Mask => SystemUnlockManager.Instance;
    }

    extension(QualityManager quality)
    {
        public bool IsMinResolution() => quality.max_resolution < (int)FeatureSwitches.designScreenSize.X;
    }
}

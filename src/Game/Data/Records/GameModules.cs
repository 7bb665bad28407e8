namespace Brimwold;

/// <summary>Speed and pause of the game.</summary>
public static class GameModules
{
    public static float GameSpeed => Clock.Instance.Speed;
    public static bool IsPaused => Clock.Instance.Pauses > 0;
    public static bool IsInBattle => BattleManager.State != BattleState.Outside;

    public static void SetGameSpeed(float speed)
    {
        Clock.Instance.Speed = speed;
        SetPauses(Clock.Instance.Pauses);
    }

    /// <summary>Pauses count: the game goes on when each has been taken back.</summary>
    public static void SetPause(bool pause) => SetPauses(Clock.Instance.Pauses + (pause ? 1 : -1));

    /// <summary>The game goes on, however many have paused it.</summary>
    public static void ClearPause() => SetPauses(0);

    /// <summary>Forgets all that belongs to the account; the first step of logging out.</summary>
    public static void ResetAllData()
    {
        GameDataHub.User.Clear();
        PlayerPrefsManager.Instance.ResetAllPrefs();
        GameDataHub.Battle.ResetBattleData(false);
    }

    static void SetPauses(int count)
    {
        Clock.Instance.Pauses = Math.Max(count, 0);
        Time.Scale = IsPaused ? 0 : GameSpeed;
    }

    sealed class Clock : CInstance<Clock>
    {
        public float Speed = 1;
        public int Pauses;
    }
}

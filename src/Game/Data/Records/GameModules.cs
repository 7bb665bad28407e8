namespace Brimwold;

/// <summary>Speed and pause of the game.</summary>
public static partial class GameModules
{
    static int _pauses;

    public static float GameSpeed { get; private set; } = 1;

    public static bool IsPaused => _pauses > 0;

    public static void SetGameSpeed(float speed) => GameSpeed = speed;

    /// <summary>Pauses count: the game goes on when each has been taken back.</summary>
    public static void SetPause(bool pause)
    {
        _pauses = Math.Max(_pauses + (pause ? 1 : -1), 0);
        Time.Scale = IsPaused ? 0 : 1;
    }
}

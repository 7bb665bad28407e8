namespace Brimwold;

/// <summary>Modes that open on some days only; there is none at present.</summary>
public static class GameModeExt
{
    public static bool IfDailyActiveMode(this GameMode mode) => false;
    public static List<GameMode> GetDailyActiveGameModes() => [];
    public static int GetDailyIdByMode(this GameMode mode) => -1;
}

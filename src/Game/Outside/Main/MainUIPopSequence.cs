namespace Brimwold;

/// <summary>What the main screen tells the player when it opens, one after the other.</summary>
public static partial class MainUIPopSequence
{
    // The kinds of windows, in their order.
    public const int LevelUpKind = 1, ChapterKind = 2, UnlockKind = 3;

    public static void StartPopSequence() { }
    public static void TryHandleAppLinkNextFrame() { }

    /// <summary>So many windows of that kind will come.</summary>
    public static void AddPopCount(int kind, int delta) { }

    /// <summary>One of them was closed.</summary>
    public static void DecrementPopCounter(int kind) { }

    /// <summary>Where the player comes from.</summary>
    public static MainPageType GetMainPageIndex() =>
        GameModules.GetGameModeManager().GameMode == GameMode.Challenge ? MainPageType.eChallenge : MainPageType.eBattle;
}

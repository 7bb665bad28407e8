namespace Brimwold;

/// <summary>The saved record of a run.</summary>
public sealed partial class GameDataBattle
{
    /// <summary>Null until the records are loaded.</summary>
    public static GameDataBattle? Instance { get; private set; }
}

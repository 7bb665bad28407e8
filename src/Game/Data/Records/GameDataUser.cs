namespace Brimwold;

/// <summary>The saved record of the player.</summary>
public sealed partial class GameDataUser
{
    /// <summary>Null until the records are loaded.</summary>
    public static GameDataUser? Instance { get; private set; }
}

namespace Brimwold;

/// <summary>Speed and pause of the game.</summary>
public static partial class GameModules;

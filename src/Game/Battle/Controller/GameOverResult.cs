namespace Brimwold;

/// <summary>What a run came to.</summary>
public sealed partial class GameOverResult;

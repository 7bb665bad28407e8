namespace Brimwold;

/// <summary>Those of a battle.</summary>
public sealed class BattleTipsManager : TipsManagerBase;

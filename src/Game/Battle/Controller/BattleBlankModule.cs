namespace Brimwold;

/// <summary>Keeps a place among the parts of a run.</summary>
public sealed class BattleBlankModule : BattleModuleBase;

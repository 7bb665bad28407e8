namespace Brimwold;

/// <summary>The pools of the whole program by their id.</summary>
public sealed partial class PoolManager : CInstance<PoolManager>;

namespace Brimwold;

/// <summary>Shows effects by their id.</summary>
public sealed partial class GameResourcesMgr : SingleClass<GameResourcesMgr>;

namespace Brimwold;

/// <summary>Writes saved records in the background.</summary>
public sealed partial class FileMgr : SingleClass<FileMgr>;

namespace Brimwold;

/// <summary>Loads all tables.</summary>
public sealed partial class TableManager : SingleClass<TableManager>;

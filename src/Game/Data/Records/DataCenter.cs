namespace Brimwold;

/// <summary>Saves the records that have changed.</summary>
public sealed partial class DataCenter : SingleClass<DataCenter>, IUpdate;

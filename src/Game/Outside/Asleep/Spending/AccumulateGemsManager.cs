namespace Brimwold;

/// <summary>The thanks for spent diamonds.</summary>
public sealed class AccumulateGemsManager : CInstance<AccumulateGemsManager>
{
    /// <summary>Null while there is no such event.</summary>
    public AccumulateGemsData? Data { get; set; }
}

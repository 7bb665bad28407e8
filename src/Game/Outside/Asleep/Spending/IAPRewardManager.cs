namespace Brimwold;

/// <summary>The thanks for what the player pays.</summary>
public sealed class IAPRewardManager : CInstance<IAPRewardManager>
{
    /// <summary>Null while there is no such event.</summary>
    public IAPRewardData? Data { get; set; }
}

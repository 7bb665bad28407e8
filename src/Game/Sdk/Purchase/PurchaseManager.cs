namespace Brimwold;

/// <summary>Purchases with real money.</summary>
public sealed partial class PurchaseManager : Component
{
    /// <summary>Null until the component starts.</summary>
    public static PurchaseManager? Instance { get; private set; }

    protected override void Start() => Instance = this;
    protected override void OnDestroy() => Instance = null;
}

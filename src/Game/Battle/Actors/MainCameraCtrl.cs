namespace Brimwold;

/// <summary>The camera of the battle.</summary>
public sealed partial class MainCameraCtrl : Component
{
    /// <summary>Null until the component wakes.</summary>
    public static MainCameraCtrl? Instance { get; private set; }

    protected override void Wake() => Instance = this;
    protected override void OnDestroy() => Instance = null;
}

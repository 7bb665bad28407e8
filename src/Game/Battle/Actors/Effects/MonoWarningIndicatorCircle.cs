namespace Brimwold;

/// <summary>A red circle on the ground that fills before something lands in it.</summary>
public sealed partial class MonoWarningIndicatorCircle : FxBase
{
    public void SetSize(float size) { }

    /// <summary>Only its rim, for those who come by themselves.</summary>
    public void SetHollowRadius(float radius) { }

    /// <summary>Seconds until it is full.</summary>
    public void SetDuringTime(float time) { }
}

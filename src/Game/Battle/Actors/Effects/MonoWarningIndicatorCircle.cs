namespace Brimwold;

/// <summary>A circle on the ground that fills before something lands in it, or the rim of an arena that will stand there.</summary>
public sealed class MonoWarningIndicatorCircle : FxBase
{
    /// <summary>Radius of what is drawn, in units of the world.</summary>
    const float Drawn = 2.5f, RimDrawn = 6.04f;

    public void SetSize(float size) => SetScale(size / Drawn);

    /// <summary>Only its rim, for those who come by themselves.</summary>
    public void SetHollowRadius(float radius) => SetScale(radius / RimDrawn);

    /// <summary>Seconds until it is full.</summary>
    public void SetDuringTime(float time) => SetTime(time);
}

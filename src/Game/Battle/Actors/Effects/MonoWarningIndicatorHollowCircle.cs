namespace Brimwold;

/// <summary>The rim of an arena that will stand there.</summary>
public sealed class MonoWarningIndicatorHollowCircle : MonoWarningIndicator
{
    /// <summary>Radius of what is drawn, in units of the world.</summary>
    const float Drawn = 6.04f;

    public void SetRadius(float radius)
    {
        SetScale(radius / Drawn);
        Paint(Color.White);
    }
}

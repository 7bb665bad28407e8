namespace Brimwold.UI;

/// <summary>A bar with a text of any kind, and something that rides on the end of its fill.</summary>
public sealed class ProgressCtrl : Component
{
    public QevText? Text_Value;
    public Image? fg;
    public Node? PercentRoot;

    /// <summary>0 to 1.</summary>
    public float Percent { get; private set; }

    public void SetValue(float value)
    {
        Percent = Math.Clamp(value, 0, 1);
        if (!fg.Alive()) return;
        fg.Amount = Percent;
        if (PercentRoot.Alive() && fg.Node.Box is { Area: var area }) PercentRoot.Position = fg.Node.ToWorld(new(area.X + area.Width * Percent, area.Center.Y, 0));
    }
}

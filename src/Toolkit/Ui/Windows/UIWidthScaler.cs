namespace Brimwold;

/// <summary>Lets its node grow with a screen that is taller than the one it was drawn for.</summary>
public sealed class UIWidthScaler : Component
{
    protected override void Start()
    {
        var (screen, design) = (GameUtils.UI.GetWindowSize(), FeatureSwitches.designScreenSize);
        Node.LocalScale = new(Math.Max(1, screen.Y / screen.X / (design.Y / design.X)));
        Enabled = false;
    }
}

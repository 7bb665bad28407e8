namespace Brimwold;

/// <summary>Lets its node grow with a screen that is taller than the one it was drawn for.</summary>
public sealed class UIWidthScaler : Component
{
    protected override void LateUpdate() => Node.LocalScale = new(Screen.Height / Screen.LeastHeight);
}

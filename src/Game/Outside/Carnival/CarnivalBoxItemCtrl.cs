namespace Brimwold;

/// <summary>A prize that can be tapped.</summary>
public sealed class CarnivalBoxItemCtrl : Component
{
    public Image Image_Box = null!;

    /// <summary>The one on its own node unless the template names another.</summary>
    public ButtonCtrl? Button;

    protected override void Wake() => Button ??= Get<ButtonCtrl>();
}

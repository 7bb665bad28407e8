namespace Brimwold;

/// <summary>Gives boxes the size of the whole screen, whatever they stand in.</summary>
public sealed class FullWindowHelper : WindowHelper
{
    protected override void Fit(Box box) => box.Size = GameUtils.UI.GetWindowSize();
}

namespace Brimwold;

/// <summary>Keeps strips of a background as wide as another box, and right above or below it.</summary>
public sealed class MainUIBGRectFollower : Component
{
    public List<Box> BGRect = [];
    public Box XAxisReferRect = null!;

    protected override void LateUpdate()
    {
        foreach (var strip in BGRect)
        {
            strip.Node.Position = strip.Node.Position with { X = XAxisReferRect.Node.Position.X };
            strip.Width = XAxisReferRect.Width;
        }
    }
}

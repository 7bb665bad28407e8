namespace Brimwold;

/// <summary>Keeps its box on top of another one that stands elsewhere in the tree.</summary>
public sealed class RectTransformFollower : Component
{
    public Box? Target;

    /// <summary>Takes over its size as well.</summary>
    public bool FitSize;

    protected override void LateUpdate()
    {
        if (!Target.Alive()) return;
        Node.Position = Target.Node.Position;
        if (FitSize) Node.Box!.Size = Target.Size;
    }
}

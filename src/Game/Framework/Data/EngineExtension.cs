namespace Pellack.Framework.Extension;

public static class EngineExtension
{
    /// <summary>Back to the place, the turn and the size of the parent.</summary>
    public static void Reset(this Node transform) => transform.ResetPlace();

    public static void SetParentReset(this Node transform, Node? parent)
    {
        transform.SetParent(parent);
        transform.ResetPlace();
    }
}

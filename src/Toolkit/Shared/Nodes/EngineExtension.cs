/*
 * Hangs a node on a parent, then resets its place.
 */
namespace Pellack.Framework.Extension;

public static class EngineExtension
{
    public static void SetParentReset(this Node transform, Node? parent)
    {
        transform.SetParent(parent);
        transform.ResetPlace();
    }
}

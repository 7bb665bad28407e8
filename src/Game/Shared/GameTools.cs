using System.Numerics;

namespace Brimwold;

/// <summary>Small steps with nodes.</summary>
public static class GameTools
{
    /// <summary>In the middle of the parent, not turned, size 1.</summary>
    public static void SetParentNormal(Node child, Node? parent)
    {
        child.SetParent(parent);
        child.ResetPlace();
    }

    /// <summary>The same in another size. Nothing happens without a parent.</summary>
    public static void SetParentByScale(Node child, Node? parent, Vector3 scale)
    {
        if (!parent.Alive()) return;
        SetParentNormal(child, parent);
        child.LocalScale = scale;
    }

    // What is not there needs no switch.
    public static void SetActiveSafe(Node? obj, bool active)
    {
        if (obj.Alive()) obj.Active = active;
    }

    public static void SetActiveSafe(Component? component, bool active) => SetActiveSafe(component?.Node, active);

    public static void DestroyGameObject(Node trans)
    {
        trans.Active = false;
        trans.SetParent(null);
        trans.Destroy();
    }
}

using System.Numerics;
using Pellack.Framework.Extension;

namespace Brimwold;

/// <summary>Small steps with nodes, boxes, numbers and lists.</summary>
public static partial class GameTools
{
    /// <summary>In the middle of the parent, not turned, size 1.</summary>
    public static void SetParentNormal(Node child, Node? parent) => child.SetParentReset(parent);

    /// <summary>The same in another size. Nothing happens without a parent.</summary>
    public static void SetParentByScale(Node child, Node? parent, Vector3 scale)
    {
        if (!parent.Alive()) return;
        SetParentNormal(child, parent);
        child.LocalScale = scale;
    }

    public static void Reset(Node trans) => EngineExtension.Reset(trans);

    // What is not there needs no switch.
    public static void SetActiveSafe(Node? obj, bool active)
    {
        if (obj.Alive()) obj.Active = active;
    }

    public static void SetActiveSafe(Component? component, bool active) => SetActiveSafe(component?.Node, active);

    /// <summary>The node has none from now on; they end with the frame.</summary>
    public static void DestroyChildren(Node trans)
    {
        while (trans.ChildCount > 0) DestroyGameObject(trans.Child(0));
    }

    public static void DestroyGameObject(Node trans)
    {
        trans.Active = false;
        trans.SetParent(null);
        trans.Destroy();
    }

    /// <summary>The topmost node above; null when there is none above.</summary>
    public static Node? GetFirstParent(Node trans) => Parents(trans).LastOrDefault();

    /// <summary>The names from the node up to its root.</summary>
    public static string DebugParent(Node trans) => "parent : " + string.Join("->", Parents(trans).Prepend(trans).Select(node => node.Name));

    /// <summary>The first of each node below this one that has one, depth first.</summary>
    public static List<T> GetComponentsInChildrens<T>(Node obj) where T : class
    {
        var found = new List<T>();
        foreach (var child in obj.Children)
        {
            if (child.Get<T>() is { } component) found.Add(component);
            found.AddRange(GetComponentsInChildrens<T>(child));
        }
        return found;
    }

    /// <summary>Of the node and all below it.</summary>
    public static void ChangeChildLayer(Node obj, int layer)
    {
        obj.Layer = layer;
        foreach (var child in obj.Children) ChangeChildLayer(child, layer);
    }

    /// <summary>Only if the node itself is on another one.</summary>
    public static void ChangeChildLayerDifferent(Node obj, int layer)
    {
        if (obj.Layer != layer) ChangeChildLayer(obj, layer);
    }

    // Where a box holds to its parent, and the point that it holds with. Nothing happens to nodes without a box.
    public static void SetLeft(Node trans) => Hold(trans, new(0, 1), new(0, .5f));
    public static void SetLeftTop(Node trans) => Hold(trans, new(0, 1), new(0, 1));
    public static void SetTop(Node? trans) => Hold(trans, new(.5f, 1), new(.5f, 1));

    static void Hold(Node? trans, Vector2 anchor, Vector2 pivot)
    {
        if (trans?.Box is { } box) (box.Anchor, box.Pivot) = (anchor, pivot);
    }

    static IEnumerable<Node> Parents(Node node)
    {
        for (var parent = node.Parent; parent != null; parent = parent.Parent) yield return parent;
    }
}

using System.Numerics;

namespace Brimwold;

/// <summary>Steps with nodes, the boxes they have, and those above and below them.</summary>
public static class NodeTools
{
    extension(GameTools)
    {
        public static void Reset(Node trans) => trans.ResetPlace();

        /// <summary>The node has none from now on; they end with the frame.</summary>
        public static void DestroyChildren(Node trans)
        {
            while (trans.ChildCount > 0) GameTools.DestroyGameObject(trans.Child(0));
        }

        /// <summary>The first of each node below this one that has one, depth first.</summary>
        public static List<T> GetComponentsInChildrens<T>(Node obj) where T : class
        {
            var found = new List<T>();
            foreach (var child in obj.Children)
            {
                if (child.Get<T>() is { } component) found.Add(component);
                found.AddRange(GameTools.GetComponentsInChildrens<T>(child));
            }
            return found;
        }

        /// <summary>The topmost node above; null when there is none above.</summary>
        public static Node? GetFirstParent(Node trans) => GameTools.Parents(trans).LastOrDefault();

        /// <summary>The names from the node up to its root.</summary>
        public static string DebugParent(Node trans) => "parent : " + string.Join("->", GameTools.Parents(trans).Prepend(trans).Select(node => node.Name));

        /// <summary>Of the node and all below it.</summary>
        public static void ChangeChildLayer(Node obj, int layer)
        {
            obj.Layer = layer;
            foreach (var child in obj.Children) GameTools.ChangeChildLayer(child, layer);
        }

        /// <summary>Only if the node itself is on another one.</summary>
        public static void ChangeChildLayerDifferent(Node obj, int layer)
        {
            if (obj.Layer != layer) GameTools.ChangeChildLayer(obj, layer);
        }

        // Where a box holds to its parent, and the point that it holds with. Nothing happens to nodes without a box.
        public static void SetLeft(Node trans) => GameTools.Hold(trans, new(0, 1), new(0, .5f));
        public static void SetLeftTop(Node trans) => GameTools.Hold(trans, new(0, 1), new(0, 1));
        public static void SetTop(Node? trans) => GameTools.Hold(trans, new(.5f, 1), new(.5f, 1));

        static void Hold(Node? trans, Vector2 anchor, Vector2 pivot)
        {
            if (trans?.Box is { } box) (box.Anchor, box.Pivot) = (anchor, pivot);
        }

        static IEnumerable<Node> Parents(Node node)
        {
            for (var parent = node.Parent; parent != null; parent = parent.Parent) yield return parent;
        }
    }
}

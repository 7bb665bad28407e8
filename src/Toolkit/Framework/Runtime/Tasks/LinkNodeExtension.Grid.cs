namespace Brimwold;

/// <summary>A place of a grid that knows its four neighbours.</summary>
public interface ILinkNode
{
    int X { get; set; }
    int Y { get; set; }
    ILinkNode? UpNode { get; set; }
    ILinkNode? DownNode { get; set; }
    ILinkNode? LeftNode { get; set; }
    ILinkNode? RightNode { get; set; }
}

// Grids of nodes that know their neighbours.
public static partial class LinkNodeExtension
{
    /// <summary>Above, to the right, below and to the left.</summary>
    public static ILinkNode?[] GetLinkNodes(this ILinkNode node) => [node.UpNode, node.RightNode, node.DownNode, node.LeftNode];

    /// <summary>All that hang together with it, the nearest first.</summary>
    public static HashSet<ILinkNode> GetAllNodes(this ILinkNode node)
    {
        HashSet<ILinkNode> all = [node];
        Queue<ILinkNode> waiting = new([node]);
        while (waiting.TryDequeue(out var next))
            foreach (var neighbour in next.GetLinkNodes())
                if (neighbour != null && all.Add(neighbour)) waiting.Enqueue(neighbour);
        return all;
    }

    /// <summary>Rows from the lowest to the highest, each from left to right.</summary>
    public static ILinkNode?[][] GetLinkMap(this ILinkNode node)
    {
        var all = node.GetAllNodes();
        int left = all.Min(static one => one.X), bottom = all.Min(static one => one.Y);
        int width = all.Max(static one => one.X) - left + 1, height = all.Max(static one => one.Y) - bottom + 1;
        var map = new ILinkNode?[height][];
        for (int i = 0; i < height; i++) map[i] = new ILinkNode?[width];
        foreach (var one in all) map[one.Y - bottom][one.X - left] = one;
        return map;
    }

    /// <summary>Puts this one above the other.</summary>
    /// <param name="refresh">Those that hang on it already come along.</param>
    public static void LinkUpToParam(this ILinkNode linkNode, ILinkNode param, bool refresh)
    {
        (param.UpNode, linkNode.DownNode) = (linkNode, param);
        linkNode.Place(param.X, param.Y + 1, refresh);
    }

    /// <summary>Puts this one below the other.</summary>
    public static void LinkDownToParam(this ILinkNode linkNode, ILinkNode param, bool refresh)
    {
        (param.DownNode, linkNode.UpNode) = (linkNode, param);
        linkNode.Place(param.X, param.Y - 1, refresh);
    }

    /// <summary>Puts this one to the left of the other.</summary>
    public static void LinkLeftToParam(this ILinkNode linkNode, ILinkNode param, bool refresh)
    {
        (param.LeftNode, linkNode.RightNode) = (linkNode, param);
        linkNode.Place(param.X - 1, param.Y, refresh);
    }

    /// <summary>Puts this one to the right of the other.</summary>
    public static void LinkRightToParam(this ILinkNode linkNode, ILinkNode param, bool refresh)
    {
        (param.RightNode, linkNode.LeftNode) = (linkNode, param);
        linkNode.Place(param.X + 1, param.Y, refresh);
    }

    /// <summary>Counts the places of all others anew from where this one is. It goes no further behind one that stands right.</summary>
    public static void FlushNodeXY(this ILinkNode node)
    {
        HashSet<ILinkNode> seen = [node];
        Queue<ILinkNode> waiting = new([node]);
        while (waiting.TryDequeue(out var next))
        {
            Check(next.UpNode, next.X, next.Y + 1);
            Check(next.DownNode, next.X, next.Y - 1);
            Check(next.LeftNode, next.X - 1, next.Y);
            Check(next.RightNode, next.X + 1, next.Y);
        }

        void Check(ILinkNode? neighbour, int x, int y)
        {
            if (neighbour == null || !seen.Add(neighbour) || neighbour.X == x && neighbour.Y == y) return;
            (neighbour.X, neighbour.Y) = (x, y);
            waiting.Enqueue(neighbour);
        }
    }

    static void Place(this ILinkNode node, int x, int y, bool refresh)
    {
        (node.X, node.Y) = (x, y);
        if (refresh) node.FlushNodeXY();
    }
}

namespace Brimwold;

/// <summary>A link of a chain; the ends have nobody before or behind them.</summary>
public interface IDoubleLinkNode
{
    IDoubleLinkNode? Front { get; set; }
    IDoubleLinkNode? Next { get; set; }
}

/// <summary>Chains of nodes that know their neighbours.</summary>
public static partial class LinkNodeExtension
{
    /// <summary>Puts this one before the other.</summary>
    public static void InsertNodeFront(this IDoubleLinkNode current, IDoubleLinkNode node)
    {
        if (node.Front is { } before) before.Next = current;
        (current.Front, current.Next, node.Front) = (node.Front, node, current);
    }

    /// <summary>Puts this one behind the other.</summary>
    public static void InsertNodeBehind(this IDoubleLinkNode current, IDoubleLinkNode node)
    {
        if (node.Next is { } behind) behind.Front = current;
        (current.Front, current.Next, node.Next) = (node, node.Next, current);
    }

    public static void InsertAtLastNode(this IDoubleLinkNode insertNode, IDoubleLinkNode chainNode) => insertNode.InsertNodeBehind(chainNode.GetLastNode());

    public static IDoubleLinkNode GetFirstNode(this IDoubleLinkNode node)
    {
        while (node.Front is { } before) node = before;
        return node;
    }

    public static IDoubleLinkNode GetLastNode(this IDoubleLinkNode node)
    {
        while (node.Next is { } behind) node = behind;
        return node;
    }

    /// <summary>Those before and behind it join hands.</summary>
    public static void RemoveNode(this IDoubleLinkNode node)
    {
        if (node.Front is { } before) before.Next = node.Next;
        if (node.Next is { } behind) behind.Front = node.Front;
        (node.Front, node.Next) = (null, null);
    }
}

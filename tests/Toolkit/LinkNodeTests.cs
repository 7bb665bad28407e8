/*
 * Checks the extension methods that tie nodes together, for a chain with two directions and for a
 * grid with four. Link and Place only hold the references to their neighbours, and Place its
 * coordinates as well; the methods under test set them and walk along them.
 */
namespace Brimwold.Toolkit.Tests;

public sealed class LinkNodeTests
{
    [Fact]
    public void A_chain_holds_whoever_comes_and_goes()
    {
        var (a, b, c, d) = (new Link("a"), new Link("b"), new Link("c"), new Link("d"));
        // The chain grows as ac, abc, abcd. It is read both ways because an insertion must set
        // Front and Next alike.
        c.InsertNodeBehind(a);
        b.InsertNodeFront(c);
        d.InsertAtLastNode(a);
        Assert.Equal(("abcd", "dcba"), (Read(a), ReadBack(d)));
        Assert.Equal((a, d), (c.GetFirstNode(), b.GetLastNode()));
        b.RemoveNode();
        d.RemoveNode();
        Assert.Equal(("ac", "ca", "b"), (Read(a), ReadBack(c), Read(b)));
    }

    [Fact]
    public void A_grid_counts_its_places_from_anyone()
    {
        var (middle, up, down, left, corner) = (new Place(), new Place(), new Place(), new Place(), new Place());
        up.LinkUpToParam(middle, refresh: false);
        down.LinkDownToParam(middle, refresh: false);
        left.LinkLeftToParam(middle, refresh: false);
        corner.LinkLeftToParam(up, refresh: false);
        // The outer index is the row, from the lowest up, and the inner one the column, from the
        // left. A place without a node is null.
        ILinkNode?[][] map = [[null, down], [left, middle], [corner, up]];
        Assert.Equal(map, middle.GetLinkMap());

        // The whole grid comes along with the one that is linked.
        var home = new Place { X = 7, Y = 7 };
        // With refresh, down takes its place at 7 + 1 = 8 beside home, and the others follow
        // through their links: corner is one to the left and two up, at (7, 9).
        down.LinkRightToParam(home, refresh: true);
        Assert.Equal((8, 7, 7, 9), (down.X, down.Y, corner.X, corner.Y));
        // Nodes come in order of their distance from home: up and left are three steps away,
        // corner is four.
        Assert.Equal([home, down, middle, up, left, corner], home.GetAllNodes());
    }

    /// <summary>
    /// Recursion ends at a null neighbour, so a chain that closed into a ring would never finish.
    /// </summary>
    static string Read(IDoubleLinkNode? from) => from == null ? "" : from + Read(from.Next);
    static string ReadBack(IDoubleLinkNode? from) => from == null ? "" : from + ReadBack(from.Front);

    sealed class Link(string name) : IDoubleLinkNode
    {
        public IDoubleLinkNode? Front { get; set; }
        public IDoubleLinkNode? Next { get; set; }
        public override string ToString() => name;
    }

    sealed class Place : ILinkNode
    {
        public int X { get; set; }
        public int Y { get; set; }
        public ILinkNode? UpNode { get; set; }
        public ILinkNode? DownNode { get; set; }
        public ILinkNode? LeftNode { get; set; }
        public ILinkNode? RightNode { get; set; }
    }
}

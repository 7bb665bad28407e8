/*
 * Checks that local and world places agree when nodes are turned, scaled, moved and given new
 * parents. Make builds nodes from a few numbers, and Near compares points with a small tolerance,
 * since the sums go through rotations. The cases include mirrored, uneven and zero scales, where
 * working back from world to local is hardest.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class PlaceTests : EngineTest
{
    static Node Make(float x, float turn, float scaleX, float scaleY, Node? parent = null) =>
        new("node", parent) { LocalPosition = new(x, 1, 2), LocalTurn = turn, LocalScale = new(scaleX, scaleY, 1) };

    [Theory]
    [InlineData(0, 1, 1, 0, 1, 1)]
    [InlineData(30, 1, 1, 0, 1, 1)]
    [InlineData(90, 2, 2, 45, .5f, .5f)]
    [InlineData(0, 2, 3, 15, 1, -4)]
    [InlineData(0, -1, 1, 20, 1, 1)]
    [InlineData(180, 1, 1, -60, 3, 1)]
    public void KeepsItsPlaceInTheWorldOrItsLocalOne(float parentTurn, float parentX, float parentY, float turn, float x, float y)
    {
        // The parent stands below another node turned by 15 and scaled by 2, so a whole chain has
        // to be reckoned with.
        var parent = Make(10, parentTurn, parentX, parentY, Make(-5, 15, 2, 2));
        var node = Make(3, turn, x, y);
        // A point away from the node's origin, so that wrong turns and scales show and not just
        // wrong positions.
        var corner = new Vector3(1, 2, 0);
        var (world, local) = (node.ToWorld(corner), node.LocalPosition);

        node.SetParent(parent, keepWorld: true);
        Near(world, node.ToWorld(corner));
        node.SetParent(null, keepWorld: true);
        Near(world, node.ToWorld(corner));
        // Going in and out again must restore the local values, not just the look.
        Near(local, node.LocalPosition);

        // Without keepWorld the local values stay, and the node lands wherever the new parent puts
        // it.
        node.SetParent(parent);
        Near(local, node.LocalPosition);
        Near(parent.ToWorld(local), node.Position);
    }

    [Fact]
    public void PlacedInTheWorldItFollowsItsParent()
    {
        var parent = Make(10, 90, 2, 2);
        var child = Make(0, 0, 1, 1, parent);
        child.Position = new(5, 5, 5);
        Near(new(5, 5, 5), child.Position);
        child.Rotation = Quaternion.Identity;
        // The parent is turned by 90, so standing upright in the world takes a local turn of -90.
        Assert.Equal(-90, child.LocalTurn, .001f);
        parent.LocalPosition += Vector3.UnitX;
        Near(new(6, 5, 5), child.Position);
        Near(Vector3.One, child.ToLocal(child.ToWorld(Vector3.One)));
    }

    [Fact]
    public void ParentOfNoSizeLosesNoNode()
    {
        // A scale of 0 cannot be divided out, so finding local values from world ones would give
        // infinity or NaN here.
        var parent = Make(10, 0, 0, 0);
        var node = Make(3, 0, 2, 2);
        node.SetParent(parent, keepWorld: true);
        node.Position = new(1, 2, 3);
        Assert.All(new[] { node.LocalPosition, node.LocalScale }, v => Assert.True(float.IsFinite(v.X + v.Y + v.Z)));
        parent.LocalScale = Vector3.One;
        // The node's own scale of 2 must come through, so that it is visible again when its parent
        // regains a size.
        Assert.Equal(2, node.LocalScale.X, .001f);
    }

    /// <summary>
    /// A NaN distance also fails, since comparing NaN gives false.
    /// </summary>
    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < .001f, $"expected {expected}, found {actual}");
}

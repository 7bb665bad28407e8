/*
 * Checks which drawables a DrawList takes and in which order it draws them, and how the camera
 * maps points. Put makes a Probe as a root of the scene, Draw collects the roots within a view and
 * draws them, and each Probe adds its name to Drawn. That list is shared by the whole class, so
 * the constructor empties it before each test.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

/// <summary>What the battle draws, and in which order. Seen from above: x to the right, z up the screen, larger y nearer.</summary>
[Collection("Engine")]
public sealed class BattleOrderTests : EngineTest
{
    static readonly List<string> Drawn = [];
    readonly DrawList _list = new();

    public BattleOrderTests() => Drawn.Clear();

    [Fact]
    public void OrderThenHeightThenDistanceDownTheScreenThenTheTree()
    {
        Put("last of equals", 0, 0, 0);
        Put("ground", 0, -100, 0);
        Put("near", 0, 0, -5);
        Put("far", 0, 0, 5);
        Put("high", 0, .01f, 9);
        Put("negative order", 0, 900, 0, order: -1);
        Put("over all", 0, -1000, 0, order: 1);
        // Negative zero equals zero, so the tree decides and this one comes after "last of
        // equals".
        Put("second of equals", 0, -0f, 0);
        Assert.Equal(["negative order", "ground", "far", "last of equals", "second of equals", "near", "high", "over all"], Draw());
    }

    [Fact]
    public void OnlyWhatIsInViewAndBelongsToTheBattle()
    {
        // The view ends at 10 and a probe reaches 2. From 11 it gets to 9 and is seen; from 18,
        // scaled by 5, it gets to 8.
        Put("outside", 20, 0, 0);
        Put("reaches in", 11, 0, 0);
        Put("scaled in", 18, 0, 0).Node.LocalScale = new(5);
        Put("hidden", 0, 0, 0).Node.Active = false;
        Put("off", 0, 0, 0).Enabled = false;
        Put("clear", 0, 0, 0).Get<Node>();
        Put("in the interface", 0, 0, 0).Node.Add<Canvas>();
        // Put has just added the last root, so the one before it is the node with the canvas.
        Put("below it", 0, 0, 0).Node.SetParent(Scene.Roots[^2]);
        Assert.Equal(["reaches in", "scaled in", "clear"], Draw());
    }

    [Fact]
    public void AHalfTurnIsAMirror()
    {
        var probe = Put("turned", 3, 0, 4);
        probe.Node.LocalTurn = 180;
        Draw();
        // A real half turn would take (1, 2) to (2, 2) around (3, 4). Only x is turned over here,
        // so the figure stays upright.
        Assert.Equal(new Vector2(2, 6), Vector2.Transform(new(1, 2), probe.Last.Matrix), (a, b) => Vector2.Distance(a, b) < 1e-4f);
    }

    [Fact]
    public void TheCameraFollowsAndFindsPointsOnTheGround()
    {
        var camera = new Node("camera") { LocalPosition = new(0, 50, 0) }.Add<Camera>();
        camera.HalfHeight = 16;
        camera.Follow = Put("hero", 10, 5, 20).Node;
        Steps(1);
        Assert.Same(camera, Camera.Current);
        // Following takes over x and z and keeps the camera's own height.
        Assert.Equal(new Vector3(10, 50, 20), camera.Node.Position);
        Assert.Equal(new Vector2(540, 960), camera.ToScreen(new(10, 0, 20)));
        // 16 units are 960 pixels, so 540 pixels are 9 units: the corner lies at 10 - 9 = 1 and 20
        // - 16 = 4.
        Assert.Equal(new Vector3(1, 7, 4), camera.ToWorld(Vector2.Zero, height: 7));
        camera.Node.Active = false;
        Assert.Null(Camera.Current);
    }

    List<string> Draw()
    {
        _list.Clear();
        foreach (var root in Scene.Roots) _list.Add(root, new Rect(-10, -10, 20, 20));
        // Probe does not touch the painter, so none is needed.
        _list.Draw(null!);
        return Drawn;
    }

    static Probe Put(string name, float x, float y, float z, int order = 0)
    {
        var probe = new Node(name) { LocalPosition = new(x, y, z) }.Add<Probe>();
        probe.Order = order;
        return probe;
    }

    sealed class Probe : Drawable
    {
        public Place Last;

        protected internal override float Reach => 2;

        protected internal override void Draw(Painter painter, in Place place)
        {
            Last = place;
            Drawn.Add(Node.Name);
        }
    }
}

using System.Numerics;

namespace Brimwold.Engine.Tests;

/// <summary>A canvas to put things on, and a hand to touch them with. All places are seen from the lower left corner of the screen.</summary>
public abstract class InterfaceTest : EngineTest
{
    protected readonly Node Screen;

    protected InterfaceTest() => Screen = NewCanvas(0);

    protected static Node NewCanvas(int order)
    {
        var node = new Node($"canvas {order}");
        node.Add<Box>();
        node.Add<Canvas>().Order = order;
        return node;
    }

    protected static T Put<T>(Node parent, float x, float y, float width, float height) where T : Component, new()
    {
        var node = new Node(typeof(T).Name, parent);
        var box = node.Add<Box>().At(Align.BottomLeft, x, y);
        box.Size = new(width, height);
        return node.Add<T>();
    }

    /// <summary>A view of 400 × 600 at 100, 100 on rows of 400 × 100.</summary>
    protected static ScrollView PutScroll(Node parent, int rows)
    {
        var view = Put<ScrollView>(parent, 100, 100, 400, 600);
        view.Content = new Node("content", view.Node).Add<Box>().At(Align.TopLeft);
        view.Content.Size = new(400, rows * 100);
        return view;
    }

    protected static void Down(float x, float y, int finger = 1)
    {
        Input.PointerDown(finger, new(x, y));
        App.Step();
    }

    protected static void Move(float x, float y, int finger = 1)
    {
        Input.PointerMove(finger, new(x, y));
        App.Step();
    }

    protected static void Up(float x, float y, int finger = 1)
    {
        Input.PointerUp(finger, new(x, y));
        App.Step();
    }

    protected static void Tap(float x, float y, int finger = 1)
    {
        Down(x, y, finger);
        Up(x, y, finger);
    }

    /// <summary>A drag with one move in each update, at an even speed.</summary>
    protected static void Drag(Vector2 from, Vector2 to, int updates, bool release = true)
    {
        Down(from.X, from.Y);
        for (int i = 1; i <= updates; i++)
        {
            var at = Vector2.Lerp(from, to, i / (float)updates);
            Move(at.X, at.Y);
        }
        if (release) Up(to.X, to.Y);
    }
}

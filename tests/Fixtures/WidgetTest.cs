using System.Numerics;

namespace Brimwold.Game.Tests;

/// <summary>Widgets as the real templates make them, in the middle of a screen of their own.</summary>
[Collection("Game")]
public abstract class WidgetTest : ContentTest
{
    readonly Node _screen;

    protected WidgetTest()
    {
        GameTemplates.Register();
        _screen = new("screen");
        _screen.Add<Box>();
        _screen.Add<Canvas>();
    }

    protected Node Make(string template)
    {
        var node = Assets.Load<Template>("UI/Common/" + template)!.Create(_screen);
        node.Box!.RebuildNow();
        return node;
    }

    protected T Make<T>(string template) where T : Component => Make(template).Get<T>()!;

    /// <summary>Puts components together by hand; they wake when all of them are there.</summary>
    protected T Make<T>(params Component[] others) where T : Component, new()
    {
        var node = Node.Asleep(typeof(T).Name);
        node.Add<Box>().Size = new(200, 100);
        foreach (var other in others) node.Add(other);
        var made = node.Add<T>();
        node.Release(_screen);
        return made;
    }

    protected static void Down(Node node) => Touch(node, default, Input.PointerDown);
    protected static void Up(Node node, float x = 0) => Touch(node, new(x, 0), Input.PointerUp);
    protected static void Move(Node node, float x) => Touch(node, new(x, 0), Input.PointerMove);

    protected static void Tap(Node node)
    {
        Down(node);
        Up(node);
    }

    static void Touch(Node node, Vector2 way, Action<int, Vector2> what)
    {
        what(1, new Vector2(node.Position.X, node.Position.Y) + way);
        App.Step();
    }
}

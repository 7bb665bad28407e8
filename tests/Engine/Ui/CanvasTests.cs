/*
 * Checks in which order canvases and the nodes below them are drawn, and with what alpha. Ink
 * paints nothing but adds the name of its node to the list that all share, so the order of names
 * is the order of drawing.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class CanvasTests : InterfaceTest
{
    sealed class Ink(List<string> drawn) : Drawable
    {
        /// <summary>
        /// The alpha is written only where it is not 1, already multiplied through all groups
        /// above.
        /// </summary>
        protected internal override void Draw(Painter painter, in Place place) => drawn.Add(place.Alpha == 1 ? Node.Name : $"{Node.Name} {place.Alpha}");
    }

    readonly List<string> _drawn = [];

    Node Put(string name, Node parent)
    {
        var node = new Node(name, parent);
        node.Add<Box>();
        node.Add(new Ink(_drawn));
        return node;
    }

    void Draw()
    {
        App.Step();
        // Emptied after the step, so that the list holds just what the call below adds. The
        // painter may be null because Ink never touches it.
        _drawn.Clear();
        Canvases.Draw(null!);
    }

    [Fact]
    public void OrderIsThatOfTheCanvasesThenOfTheTree()
    {
        // An order on an inner canvas counts only with OverrideOrder: b stays between a and c
        // despite its 99, while lifted is drawn at 30. Depth has no say.
        var window = NewCanvas(20);
        Put("a", window);
        var b = Put("b", window);
        b.Add<Canvas>().Order = 99;
        var lifted = Put("lifted", b);
        (lifted.Add<Canvas>().OverrideOrder, lifted.Get<Canvas>()!.Order) = (true, 30);
        Put("c", b);
        Put("d", window);
        Put("below", Screen).Position = new(0, 0, 20000);
        Put("above", NewCanvas(25)).Position = new(0, 0, -20000);

        Draw();
        Assert.Equal(["below", "a", "b", "c", "d", "above", "lifted"], _drawn);

        window.Get<Canvas>()!.Order = 26;
        Draw();
        Assert.Equal(["below", "above", "a", "b", "c", "d", "lifted"], _drawn);
    }

    [Fact]
    public void GroupsFadeAndHideAllBelowThem()
    {
        // Alphas multiply, .5 * .5 = .25, also into a canvas with an order of its own. At 0
        // nothing below is drawn at all.
        var outer = Put("outer", Screen);
        outer.Add<Group>().Alpha = .5f;
        var inner = Put("inner", outer);
        inner.Add<Group>().Alpha = .5f;
        var lifted = Put("lifted", inner);
        lifted.Add<Canvas>().OverrideOrder = true;
        var gone = Put("gone", outer);
        gone.Add<Group>().Alpha = 0;
        Put("gone too", gone);

        Draw();
        Assert.Equal(["outer 0.5", "inner 0.25", "lifted 0.25"], _drawn);

        Screen.Get<Canvas>()!.Enabled = false;
        Draw();
        Assert.Empty(_drawn);
    }
}

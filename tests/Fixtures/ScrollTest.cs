namespace Brimwold.Game.Tests;

/// <summary>Scroll views put together by hand.</summary>
public abstract class ScrollTest : GameTest
{
    /// <summary>One of 400 × 300 in the lower left corner, with a content of the same size.</summary>
    protected static ScrollRectBase PutView(Node parent, bool horizontal) => PutView<ScrollRectBase>(parent, horizontal);

    protected static T PutView<T>(Node parent, bool horizontal) where T : ScrollRectBase, new()
    {
        var node = Node.Asleep("view");
        node.Add<Box>().At(Align.BottomLeft).Size = new(400, 300);
        var view = node.Add<T>();
        (view.Horizontal, view.Vertical) = (horizontal, !horizontal);
        view.Content = new Node("content", node).Add<Box>().At(Align.TopLeft);
        view.Content.Size = new(400, 300);
        node.Release(parent);
        return view;
    }

    /// <summary>Drags sideways, with the last event that long.</summary>
    protected static void Flick(float way)
    {
        float start = 200 + Math.Sign(way) * 30;
        Input.PointerDown(1, new(200, 100));
        Steps(1);
        Input.PointerMove(1, new(start, 100));
        Steps(1);
        Input.PointerMove(1, new(start + way, 100));
        Steps(1);
        Input.PointerUp(1, new(start + way, 100));
        Steps(1);
    }
}

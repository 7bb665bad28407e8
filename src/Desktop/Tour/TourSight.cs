using System.Numerics;
using System.Text.RegularExpressions;
using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>Finds on the screen what a tour names.</summary>
static partial class TourSight
{
    /// <summary>
    /// The topmost node of that name that is on the screen; null when there is none. "Pop/Close" is a Close somewhere below a Pop, "Line[2]" the second
    /// one from above.
    /// </summary>
    public static Node? Find(string name)
    {
        Node? inside = null;
        foreach (Match part in Parts().Matches(name))
        {
            inside = Find(part.Groups[1].Value.Split('/'), inside, int.TryParse(part.Groups[2].Value, out int number) ? number : null);
            if (inside == null) return null;
        }
        return inside;
    }

    static Node? Find(string[] names, Node? inside, int? number)
    {
        List<Node> found = [];
        int order = int.MinValue;
        foreach (var box in Scene.All<Box>())
        {
            if (inside != null && !box.Node.IsWithin(inside) || !Is(box.Node, names) || !IsOnScreen(box) || OrderOf(box.Node) is not { } o || o < order) continue;
            if (o > order) found.Clear();
            found.Add(box.Node);
            order = o;
        }
        return number == null ? found.LastOrDefault() : found.OrderByDescending(static node => Middle(node).Y).ThenBy(static node => Middle(node).X).ElementAtOrDefault(number.Value - 1);
    }

    public static Vector2 Middle(Node node) => GameUtils.GetWorldRect(node.Box!).Center;

    /// <summary>Whether nothing lies over the middle of the node, and a touch there means it or what it belongs to. Nobody aims while the screen changes.</summary>
    public static bool CanTouch(string name) =>
        Find(nameof(WindowID.TransitionUI)) == null && Find(name) is { } node && Canvases.Touched(Middle(node)) is { } touched && (touched.IsWithin(node) || node.IsWithin(touched));

    /// <summary>Whether a list in which that place lies still moves: a touch would only stop it.</summary>
    public static bool Glides(Vector2 place)
    {
        var view = Canvases.Touched(place)?.GetAbove<ScrollView>();
        while (view is { IsMoving: false }) view = view.Node.Parent?.GetAbove<ScrollView>();
        return view != null;
    }

    /// <summary>What the node says, in one line and without colours; "" when it has no text.</summary>
    public static string Read(string name) =>
        Find(name)?.GetBelow<Text>() is { } text ? Blanks().Replace(Tags().Replace(text.Value, ""), " ") : "";

    static bool Is(Node node, string[] names)
    {
        int last = names.Length - 1;
        if (node.Name != names[last--]) return false;
        for (var above = node.Parent; last >= 0 && above != null; above = above.Parent)
            if (above.Name == names[last]) last--;
        return last < 0;
    }

    static bool IsOnScreen(Box box)
    {
        var middle = Middle(box.Node);
        return box.Width > 0 && box.Height > 0 && new Rect(0, 0, Screen.Width, Screen.Height).Contains(middle);
    }

    /// <summary>Order of the canvas that holds the node; null outside the interface.</summary>
    static int? OrderOf(Node node)
    {
        int? order = null;
        for (var above = node; above != null; above = above.Parent)
            if (above.Get<Canvas>() is { } canvas)
            {
                order = canvas.Order;
                if (canvas.OverrideOrder) break;
            }
        return order;
    }

    /// <summary>Up to a number, or to the end.</summary>
    [GeneratedRegex(@"([^\[]+)(?:\[(\d+)\]/?)?")]
    private static partial Regex Parts();

    [GeneratedRegex("</?(color|q)[^>]*>")]
    private static partial Regex Tags();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Blanks();
}

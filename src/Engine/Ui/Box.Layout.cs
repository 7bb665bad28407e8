using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// How a box is laid out: first all widths, then all heights, from the root down. A stale box has to place its children anew;
/// its ancestors are stale as well, so that the walk finds it. What is not stale and keeps its size is passed over.
/// Axis 0 is the width, 1 the height.
/// </summary>
public sealed partial class Box
{
    bool _staleWidth = true, _staleHeight = true;
    // What the box would like to be; unknown after a change below it.
    float _wantedWidth = float.NaN, _wantedHeight = float.NaN;
    // Code placed the node while the size of the parent was open: the next layout keeps that place.
    bool _pinned;

    Box? Up => Node?.Parent?.Box;

    /// <summary>The row, column or grid that places the children.</summary>
    Arrangement? Arrangement => Node.Get<Arrangement>() is { Enabled: true } found ? found : null;

    internal bool StandsInRow => !Loose && Node.Active;

    /// <summary>Something that counts for the layout has changed.</summary>
    public void Invalidate()
    {
        if (Node == null) return;
        var box = this;
        while (true)
        {
            box._staleWidth = box._staleHeight = true;
            box._wantedWidth = box._wantedHeight = float.NaN;
            if (box.Up is not { } up) break;
            box = up;
        }
        if (box.Node.ActiveInTree) Layout.Add(box);
    }

    /// <summary>Lays out this box, all below it and what its size depends on, now.</summary>
    public void RebuildNow()
    {
        Invalidate();
        var top = this;
        while (top.Up is { } up) top = up;
        top.LayOut();
    }

    /// <summary>Lays out a box without a parent and all below it.</summary>
    internal void LayOut()
    {
        for (int axis = 0; axis < 2; axis++)
        {
            Settle(axis, ScreenLength(axis));
            Arrange(axis);
        }
    }

    // Stale from birth; only its ancestors have to hear of it.
    protected override void Wake() => Invalidate();

    protected override void OnEnable()
    {
        if (Up == null && _staleWidth) Layout.Add(this);
    }

    void Arrange(int axis)
    {
        ref bool stale = ref axis == 0 ? ref _staleWidth : ref _staleHeight;
        if (!stale) return;
        stale = false;
        var (start, room) = Inside(axis);
        var row = Arrangement;
        row?.Arrange(axis, start, room);
        foreach (var node in Node.ChildSpan)
        {
            if (node.Box is not { } child) continue;
            if (row == null || !child.StandsInRow) child.Settle(axis, room);
            child.Arrange(axis);
        }
    }

    /// <summary>Finds size and place by the box's own rules, in a parent that offers this much room.</summary>
    void Settle(int axis, float room)
    {
        Resize(axis, Stretch(axis) is { } margins ? room - margins.Sum : Want(axis));
        float home = HomeOn(axis) + _shift[axis];
        if (_pinned) _offset[axis] = Point[axis] - home;
        if (axis == 1) _pinned = false;
        MoveTo(axis, home + _offset[axis]);
    }

    /// <summary>Size and place that the row gives it, from the left or upper edge of the parent.</summary>
    internal void Put(int axis, float start, float size)
    {
        Resize(axis, size);
        var up = Up!.Area;
        float point = axis == 0 ? up.X + start + Pivot.X * size : up.Top - start - (1 - Pivot.Y) * size;
        _offset[axis] = point - HomeOn(axis);
        _pinned = false;
        MoveTo(axis, point + _shift[axis]);
    }

    void Resize(int axis, float size)
    {
        if (_size[axis] == size) return;
        _size[axis] = size;
        if (axis == 1) { _staleHeight = true; return; }
        _staleWidth = true;
        // Heights may follow from widths, up to the root.
        for (var box = this; box != null; box = box.Up)
        {
            box._staleHeight = true;
            box._wantedHeight = float.NaN;
        }
    }

    /// <summary>The size that it has by itself.</summary>
    internal float Want(int axis)
    {
        ref float known = ref axis == 0 ? ref _wantedWidth : ref _wantedHeight;
        if (float.IsNaN(known)) known = Measure(axis);
        return known;
    }

    /// <summary>The same with its margins.</summary>
    internal float Outer(int axis) => Want(axis) + (Stretch(axis)?.Sum ?? 0);

    /// <summary>The margins of a box that is stretched on this axis.</summary>
    internal Length? Stretch(int axis)
    {
        var rule = Rule(axis);
        if (rule.IsFill) return rule;
        if (rule != Length.Own || Loose || Node == null || Arrangement != null || Shown(0) != null) return null;
        // In the battle there is no screen to fill.
        return Up == null && Node.GetAbove<WorldCanvas>() != null ? null : Length.Fill();
    }

    /// <summary>It gives way when its row is too narrow.</summary>
    internal bool GivesWay => WidthRule == Length.Own && Shown(0, onlyText: true) != null;

    float Measure(int axis)
    {
        var rule = Rule(axis);
        if (rule.IsFixed) return rule.Value;
        if (rule.IsHug) return Math.Min(Content(axis), rule.Value);
        return Arrangement != null ? Content(axis) : Shown(axis, onlyText: rule.IsFill) ?? 0;
    }

    /// <summary>What the text or the children need.</summary>
    float Content(int axis)
    {
        float needed = 0;
        if (Arrangement is { } row) needed = row.Needs(axis);
        else if (Shown(axis, onlyText: true) is { } text) return text;
        else
            foreach (var node in Node.ChildSpan)
                if (node.Box is { StandsInRow: true } child) needed = Math.Max(needed, child.Outer(axis));
        return needed + (axis == 0 ? Pad.Wide : Pad.High);
    }

    /// <summary>What the picture or the text on the node asks for; null when there is none.</summary>
    float? Shown(int axis, bool onlyText = false)
    {
        foreach (var component in Node.ComponentSpan)
            if (component is IContentSize content && (content.Flows || !onlyText)
                && (axis == 0 ? content.WidthFor(HeightRule.IsFixed ? HeightRule.Value : null) : content.HeightFor(_size.X)) is { } size)
                return size;
        return null;
    }

    /// <summary>How much longer the children in the row are than the room that they have.</summary>
    internal float Excess(int axis)
    {
        float low = float.PositiveInfinity, high = float.NegativeInfinity;
        foreach (var node in Node.ChildSpan)
            if (node.Box is { StandsInRow: true } child)
            {
                float start = child.Point[axis] - child.Pivot[axis] * child._size[axis];
                (low, high) = (Math.Min(low, start), Math.Max(high, start + child._size[axis]));
            }
        return high - low - Inside(axis).Room;
    }

    /// <summary>Where the parent's inner area begins, from its left or upper edge, and how long it is.</summary>
    (float Start, float Room) Inside(int axis) => axis == 0 ? (Pad.Left, _size.X - Pad.Wide) : (Pad.Top, _size.Y - Pad.High);

    Vector2 Home => new(HomeOn(0), HomeOn(1));

    /// <summary>Where the pivot lies in the parent's space before any offset.</summary>
    float HomeOn(int axis)
    {
        var stretch = Stretch(axis);
        float low, room;
        if (Up is { } up) (low, room) = (up.Inner.Min[axis], up.Inner.Size[axis]);
        else if (stretch != null) (low, room) = (0, ScreenLength(axis));
        else return 0;
        if (stretch is not { } margins) return low + Anchor[axis] * room + (Hold is { } hold ? (Pivot[axis] - hold[axis]) * _size[axis] : 0);
        return low + (axis == 0 ? margins.Value : margins.Behind) + Pivot[axis] * (room - margins.Sum);
    }

    static float ScreenLength(int axis) => axis == 0 ? Screen.Width : Screen.Height;

    /// <summary>Where the pivot lies in the parent's space.</summary>
    internal Vector2 Point => new(Node.LocalPosition.X, Node.LocalPosition.Y);

    void MoveTo(int axis, float value)
    {
        var point = Point;
        point[axis] = value;
        MoveTo(point);
    }

    void MoveTo(Vector2 point) => Node.Place(new(point, Node.LocalPosition.Z));

    /// <summary>Code placed the node itself: the offset follows.</summary>
    internal void MovedTo(Vector3 place)
    {
        _offset = new Vector2(place.X, place.Y) - Home - _shift;
        _pinned = Up is { _staleWidth: true } or { _staleHeight: true };
    }
}

namespace Brimwold.Engine;

/// <summary>
/// What is to be seen of the battle, or of a part of it, from the undermost up: by order, then by height, then from the far side
/// to the near one. Of equals the first in the tree comes first.
/// </summary>
sealed class DrawList
{
    readonly record struct Item(Drawable Drawable, Place Place);

    /// <summary>Compares as two plain numbers; the lowest bits are the item's index.</summary>
    readonly record struct Key(ulong High, ulong Low) : IComparable<Key>
    {
        public int CompareTo(Key other) => High != other.High ? High.CompareTo(other.High) : Low.CompareTo(other.Low);
    }

    readonly List<Item> _items = [];
    readonly List<Key> _keys = [];

    public void Clear()
    {
        _items.Clear();
        _keys.Clear();
    }

    /// <summary>Takes what is on a node and below it and reaches into the view.</summary>
    public void Add(Node node, in Rect view, float alpha = 1)
    {
        if (!node.ActiveInTree) return;
        foreach (var component in node.ComponentSpan)
            if (component is Canvas) return;
            else if (component is Group { IsOn: true } group) alpha *= group.Alpha;
        if (alpha <= 0) return;

        bool done = false;
        foreach (var component in node.ComponentSpan)
        {
            if (component is not Drawable { IsOn: true } drawable) continue;
            Add(drawable, view, alpha);
            done |= drawable.DrawsBelow;
        }
        if (!done) AddBelow(node, view, alpha);
    }

    public void AddBelow(Node node, in Rect view, float alpha = 1)
    {
        foreach (var child in node.ChildSpan) Add(child, view, alpha);
    }

    public void Draw(Painter painter)
    {
        _keys.Sort();
        foreach (var key in _keys)
        {
            var (drawable, place) = _items[(int)(uint)key.Low];
            try { drawable.Draw(painter, place); }
            catch (Exception e) { Log.Exception(e, drawable.ToString()); }
        }
    }

    void Add(Drawable drawable, in Rect view, float alpha)
    {
        var m = drawable.Node.World;
        var place = new Place(drawable.Node.GroundWorld, alpha);
        float reach = drawable.Reach;
        if (reach < float.MaxValue)
        {
            reach *= MathF.Sqrt(Math.Max(m.M11 * m.M11 + m.M13 * m.M13, m.M31 * m.M31 + m.M33 * m.M33));
            if (!view.Grow(reach).Contains(new(m.M41, m.M43))) return;
        }
        ulong order = (uint)drawable.Order ^ 0x80000000u;
        _keys.Add(new Key(order << 32 | Rising(m.M42), (ulong)~Rising(m.M43) << 32 | (uint)_items.Count));
        _items.Add(new Item(drawable, place));
    }

    /// <summary>A number that grows as the value does.</summary>
    static uint Rising(float value)
    {
        // Adding 0 makes one zero of the two.
        uint bits = BitConverter.SingleToUInt32Bits(value + 0f);
        return (bits & 0x80000000u) != 0 ? ~bits : bits | 0x80000000u;
    }
}

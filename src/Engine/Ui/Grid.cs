/*
 * Places children in rows of equal cells, one axis at a time. Arrange for axis 0 settles the
 * column count in _columns, from which Lines gets the number of rows for axis 1. So the horizontal
 * Arrange must run before Needs or Arrange is called for the vertical axis.
 */
using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Children in lines of equal cells. A child stands in the middle of its cell, or fills it.</summary>
public class Grid : Arrangement
{
    int _columns = 1;

    /// <summary>Cells in a line; 0 = as many as fit.</summary>
    public int Columns { get; set { field = value; Changed(); } }

    /// <summary>Size of a cell; 0 = as large as the largest child.</summary>
    public Vector2 Cell { get; set { field = value; Changed(); } }

    internal override float Needs(int axis)
    {
        var members = Members();
        if (members.Count == 0) return 0;
        if (axis == 0) return Length(axis, Columns > 0 ? Math.Min(Columns, members.Count) : members.Count, CellSize(axis, members));
        return Length(axis, Lines(members.Count), CellSize(axis, members));
    }

    internal override void Arrange(int axis, float start, float room)
    {
        var members = Members();
        float size = CellSize(axis, members), step = size + Gap[axis];
        // One gap is added because n cells have only n - 1: room 320, cell 100 and gap 10 give
        // 330.01 / 110, so 3. The .01 keeps rounding from costing a column that just fits.
        if (axis == 0) _columns = Columns > 0 ? Columns : Math.Max(1, (int)((room + Gap.X + .01f) / Math.Max(1, step)));
        for (int i = 0; i < members.Count; i++)
        {
            // The last line may be shorter and is aligned by itself: 5 children in 3 columns leave
            // 5 - 3 = 2.
            int line = i / _columns, inLine = Math.Min(_columns, members.Count - line * _columns);
            float at = start + (room - Length(axis, axis == 0 ? inLine : Lines(members.Count), size)) * Before(axis) + (axis == 0 ? i % _columns : line) * step;
            if (members[i].Stretch(axis) is { } margins) members[i].Put(axis, at + margins.Value, size - margins.Sum);
            else members[i].Put(axis, at + (size - members[i].Want(axis)) / 2, members[i].Want(axis));
        }
    }

    /// <summary>
    /// Rounds up: 7 children in 3 columns give 9 / 3 = 3.
    /// </summary>
    int Lines(int count) => (count + _columns - 1) / _columns;

    float Length(int axis, int cells, float size) => cells * size + (cells - 1) * Gap[axis];

    float CellSize(int axis, List<Box> members)
    {
        if (Cell[axis] > 0) return Cell[axis];
        float most = 0;
        foreach (var box in members) most = Math.Max(most, box.Want(axis));
        return most;
    }
}

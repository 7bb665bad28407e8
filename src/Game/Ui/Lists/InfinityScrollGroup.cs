using System.Numerics;

namespace Qev.UI;

/// <summary>
/// Shows a list of any length in a scroll view by a few cells that take turns. The grid on the content tells how large the cells are, how
/// far apart, and how many stand in a line. There must be enough cells to fill the view and one line more.
/// </summary>
public sealed class InfinityScrollGroup : Component
{
    internal readonly List<(Delegate Callback, Action<int, Node> Fill)> _callbacks = [];
    // Item n has its turn in cell n % count.
    readonly List<Cell> _cells = [];
    internal int _itemCount;
    int _firstLine;

    /// <summary>The pattern of the cells.</summary>
    public Node copyItemChild = null!;
    public ScrollView scrollRect = null!;

    /// <summary>The list is never shorter.</summary>
    public float MinScrollLength;

    /// <summary>The list may have another length.</summary>
    public event Action? onSizeChange;

    /// <summary>On which it scrolls: 0 to the side, 1 down.</summary>
    public int Axis => scrollRect.Vertical ? 1 : 0;

    public float Length => Math.Max(Lines * MathF.Abs(PlaceOf(PerLine)[Axis]) - Grid.Gap[Axis] + (Axis == 1 ? Content.Pad.High : Content.Pad.Wide), MinScrollLength);

    Box Content => scrollRect.Content!;
    Grid Grid => Content.Node.Get<Grid>()!;
    int PerLine => Math.Max(Grid.Columns, 1);
    int Lines => (_itemCount + PerLine - 1) / PerLine;

    /// <summary>Makes the cells anew, from another pattern if there is one.</summary>
    public void Init(int displayCount, int itemCount, Node? copyItem = null)
    {
        copyItemChild = copyItem ?? copyItemChild;
        foreach (var cell in _cells) cell.Node.Destroy();
        _cells.Clear();
        _itemCount = itemCount;
        onSizeChange?.Invoke();
        SetDisplayCount(displayCount);
    }

    public void SetDisplayCount(int displayCount)
    {
        while (_cells.Count < displayCount) _cells.Add(new(MakeCell()));
        for (; _cells.Count > displayCount; _cells.RemoveAt(displayCount)) _cells[displayCount].Node.Destroy();
        RefreshAll();
    }

    public void SetItemCount(int itemCount)
    {
        _itemCount = itemCount;
        onSizeChange?.Invoke();
        Show();
    }

    /// <summary>The items themselves have changed.</summary>
    public void RefreshAll()
    {
        foreach (var cell in _cells) cell.Item = -1;
        Show();
    }

    /// <summary>The callback fills a component of a cell whenever that gets another item.</summary>
    public void RegUpdateCallback<T>(Action<int, T> callback) where T : Component => _callbacks.Add((callback, (item, cell) =>
    {
        if (cell.Get<T>() is { } component) callback(item, component);
    }));

    protected override void Wake() => scrollRect.Scrolled += Scroll;

    void Scroll(Vector2 position)
    {
        int line = (int)(-Content.AnchoredPosition[Axis] / PlaceOf(PerLine)[Axis]);
        line = Math.Clamp(line, 0, Math.Max(Lines - 1, 0));
        if (line == _firstLine) return;
        _firstLine = line;
        Show();
    }

    void Show()
    {
        int first = _firstLine * PerLine;
        for (int item = first; item < first + _cells.Count; item++)
        {
            var cell = _cells[item % _cells.Count];
            bool isNew = cell.Item != item;
            cell.Item = item < _itemCount ? item : -1;
            cell.Node.Active = cell.Item >= 0;
            if (!isNew || !cell.Node.Active) continue;
            cell.Node.Box!.AnchoredPosition = PlaceOf(item);
            foreach (var (_, fill) in _callbacks) fill(item, cell.Node);
        }
    }

    /// <summary>From the upper left corner of the content.</summary>
    internal Vector2 PlaceOf(int item)
    {
        var (line, inLine) = Math.DivRem(item, PerLine);
        var place = Axis == 1 ? new Vector2(inLine, -line) : new(line, -inLine);
        return place * (Grid.Cell + Grid.Gap);
    }

    Node MakeCell()
    {
        var cell = copyItemChild.Copy(Content.Node);
        cell.GetOrAdd<Box>().At(Align.TopLeft).Size = Grid.Cell;
        return cell;
    }

    sealed class Cell(Node node)
    {
        public readonly Node Node = node;

        /// <summary>What it shows; -1 = nothing.</summary>
        public int Item = -1;
    }
}

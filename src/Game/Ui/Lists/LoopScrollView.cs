using System.Numerics;

namespace Brimwold.UI;

/// <summary>
/// A long list in a scroll view, line by line from the top. It has only as many cells as can be seen at once: what leaves the view at
/// one end comes back at the other with the next records. <see cref="ClearScrollView"/>, then <see cref="Init"/> shows
/// other records. A row, column or grid on the content tells the margins and gaps.
/// </summary>
public partial class LoopScrollView : Component
{
    /// <summary>The pattern of the cells, with an <see cref="ItemRender"/>.</summary>
    public Node? CopyItem;
    public float TopPadding, BottomPadding, LeftPadding, RightPadding;

    /// <summary>That of the pattern, if there is one.</summary>
    public Vector2 ItemSize;

    /// <summary>Only a vertical list has cells.</summary>
    public SCROLL_TYPE ScrollType;

    /// <summary>Seconds before each of the first cells; at 0 they are made at once.</summary>
    public float m_itemCreateInterval;

    /// <summary>Cells are also told to show what is worn.</summary>
    public bool bUpdateWear;

    /// <summary>Spreads the columns over the whole width.</summary>
    public bool AutoHorizontalLayout;
    public float Horizontal_Space, Vertical_Space;

    readonly List<object> _dataList = [];
    ScrollView? _scroll;
    Box _content = null!;
    Vector2 _viewSize;
    int _columnCount;
    Action<object>? _onClick, _onClickUse;
    Routine? _createRoutine;

    /// <summary>Adds records and makes the first cells.</summary>
    /// <param name="onFinish">Called when they are made.</param>
    public virtual void Init(object[] data, Action<object>? onClick, Action<object>? onClickUse = null, Action? onFinish = null)
    {
        _dataList.AddRange(data);
        (_onClick, _onClickUse) = (onClick, onClickUse);
        _createRoutine?.Stop();
        if (m_itemCreateInterval > 0) _createRoutine = StartRoutine(BuildItems(paced: true, onFinish));
        else BuildItems(paced: false, onFinish).MoveNext();
    }

    public void ClearScrollView()
    {
        _createRoutine?.Stop();
        foreach (var cell in _cells)
        {
            cell.Active = false;
            _spare.Push(cell);
        }
        _cells.Clear();
        _dataList.Clear();
        _first = _columnCount = 0;
        UpdateViewSize();
        _scroll?.Stop();
        PlaceContent(_viewSize.Y);
    }

    /// <summary>The same records, as they are called now.</summary>
    public void Refresh()
    {
        foreach (var cell in _cells)
            if (cell.Get<ItemRender>() is { Data: { } record } render) render.UpdateData(record);
    }

    /// <summary>Brings the line of a record to the upper end of the view, or as near as the list goes.</summary>
    public void JumpTo(int record)
    {
        if (_columnCount == 0) return;
        _scroll?.Stop();
        _content.AnchoredPosition = new(0, Math.Clamp(record / _columnCount * LineHeight, 0, _content.Height - _viewSize.Y));
        ShowSeen();
    }

    public Box GetContent() => _content;

    /// <summary>A cell, counted from the first one that is shown.</summary>
    public Node? GetItem(int i) => i >= 0 && i < _cells.Count ? _cells[(_first + i) % _cells.Count] : null;

    protected virtual Node? InstantiateItem() => CopyItem?.Copy(_content.Node);

    protected virtual void UpdateViewSize()
    {
        Node.Box!.RebuildNow();
        _viewSize = Node.Box.Size;
    }

    protected override void Wake()
    {
        _scroll = Get<ScrollView>();
        if (_scroll?.Content is not { } content) return;
        _content = content;
        _scroll.Horizontal = ScrollType == SCROLL_TYPE.SCROLL_TYPE_Horizontal;
        _scroll.Vertical = ScrollType == SCROLL_TYPE.SCROLL_TYPE_Vertical;
        _scroll.Scrolled += OnScrollValueChanged;
        UpdateViewSize();
        if (CopyItem?.Box is { } pattern) ItemSize = pattern.Size;
        if (content.Node.Get<Arrangement>() is { } arrangement) TakeOver(arrangement);
    }

    protected override void OnDestroy()
    {
        if (_scroll != null) _scroll.Scrolled -= OnScrollValueChanged;
    }

    /// <summary>From now on the cells stand where this list puts them, with the same margins and gaps.</summary>
    void TakeOver(Arrangement arrangement)
    {
        arrangement.Enabled = false;
        (Horizontal_Space, Vertical_Space) = (arrangement.Gap.X, arrangement.Gap.Y);
        int columns = arrangement is Grid { Columns: > 0 } grid ? grid.Columns : 1;
        var pad = _content.Pad;
        float free = _viewSize.X - pad.Wide - columns * (ItemSize.X + Horizontal_Space) + Horizontal_Space;
        float before = Math.Max(free, 0) * arrangement.Align.Point().X;
        (TopPadding, BottomPadding) = (pad.Top, pad.Bottom);
        (LeftPadding, RightPadding) = (pad.Left + before, pad.Right + Math.Max(free, 0) - before);
    }

    IEnumerator<Wait> BuildItems(bool paced, Action? onFinish)
    {
        if (paced) yield return Wait.FixedStep;
        UpdateViewSize();
        if (ScrollType == SCROLL_TYPE.SCROLL_TYPE_Vertical)
        {
            CountColumns();
            for (int i = 0; i < CellsNeeded; i++)
            {
                if (paced) yield return Wait.Seconds(m_itemCreateInterval);
                CreateItem(i);
            }
            PlaceContent(Length);
        }
        onFinish?.Invoke();
    }

    void CountColumns()
    {
        float room = _viewSize.X - LeftPadding - RightPadding;
        if (AutoHorizontalLayout)
        {
            int fitting = (int)(room / ItemSize.X);
            if (fitting < 1) GLog.LogError("水平空间不足");
            Horizontal_Space = fitting > 1 ? (room - ItemSize.X * fitting) / (fitting - 1) : 0;
        }
        // The spaces that were just computed fill the room exactly, but for the last digit.
        _columnCount = Math.Max(1, (int)((room + Horizontal_Space) / (Horizontal_Space + ItemSize.X) + .001f));
    }

    void PlaceContent(float height)
    {
        _content.Size = new(_viewSize.X, height);
        _content.AnchoredPosition = default;
    }

    void CreateItem(int record)
    {
        if ((_spare.TryPop(out var spare) ? spare : InstantiateItem()) is not { } cell)
        {
            GLog.LogError("{0} : item == null", nameof(LoopScrollView));
            return;
        }
        _cells.Add(cell);
        cell.GetOrAdd<Box>().At(Align.TopLeft);
        cell.LocalScale = Vector3.One;
        Place(cell, record);
        cell.Active = true;
        var render = cell.Get<ItemRender>()!;
        render.Init(record, _dataList[record], _onClick, _onClickUse);
        if (bUpdateWear) render.UpdateWearUI();
    }

    /// <summary>Its place counts from the corner of the content, a box from the margins.</summary>
    void Place(Node cell, int record)
    {
        var (row, column) = Math.DivRem(record, _columnCount);
        cell.Box!.AnchoredPosition = new(
            LeftPadding + (ItemSize.X + Horizontal_Space) * column - _content.Pad.Left,
            _content.Pad.Top - TopPadding - LineHeight * row);
    }

    float LineHeight => ItemSize.Y + Vertical_Space;

    /// <summary>Of all lines; never less than the view.</summary>
    float Length
    {
        get
        {
            int rows = (_dataList.Count + _columnCount - 1) / _columnCount;
            return Math.Max(_viewSize.Y, TopPadding + BottomPadding + rows * LineHeight - (rows > 0 ? Vertical_Space : 0));
        }
    }
}

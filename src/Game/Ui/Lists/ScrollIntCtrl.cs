namespace Brimwold;

/// <summary>
/// Cells side by side, of which one always comes to rest in the middle, larger than the others and in front of them. Only those near
/// the middle exist. Set the pattern, the holder and the callbacks, then call <see cref="Init"/>; <see cref="DeInit"/> when the window closes.
/// </summary>
public abstract partial class ScrollIntCtrl<T> : ScrollRectBase where T : Component
{
    /// <summary>The pattern of the cells.</summary>
    public Node copyItem = null!;

    /// <summary>Holds the cells; lies over the whole content.</summary>
    public Node mScrollChild = null!;

    /// <summary>How much faster it glides than it was let go.</summary>
    public float Speed = 3;

    /// <summary>One swipe leads to the next item in its direction, however fast it was.</summary>
    public bool OneByOne;

    /// <summary>Fills a cell that was just given to an item.</summary>
    public Action<int, T>? OnUpdateOne;

    /// <summary>Told the item in the middle after every move, and when it comes to rest.</summary>
    public Action<int, T>? OnUpdateSize, OnScrollEnd;
    public Action? OnBeginDragEvent;

    /// <summary>Items farther from the middle have no cell.</summary>
    public float ShowWidth = GameUtils.UI.GetUISize().X;
    public float maxScale = 1.5f, minScale = 1;

    /// <summary>Cells that are made at the start.</summary>
    public int showCount = 10;

    readonly List<ScrollData<T>> _list = [];
    LocalEngineObjctPool? _objPool;
    float _itemWidth, _allWidth, _offsetx;
    int _currentIndex;

    public void SetShowWidthScale(float scale) => ShowWidth = GameUtils.UI.GetUISize().X * scale;
    public void SetScale(float min, float max) => (minScale, maxScale) = (min, max);

    /// <summary>Shows so many items, the first one in the middle.</summary>
    public void Init(int count)
    {
        SetUp();
        EndMotions();
        _objPool!.Collect<T>();
        _list.Clear();
        _currentIndex = 0;
        _allWidth = _itemWidth * Math.Max(count - 1, 0);
        Content!.Width = _allWidth + 2 * _offsetx;
        PlaceAt(0);
        for (int i = 0; i < count; i++)
        {
            _list.Add(count > 1 ? new(i, i / (count - 1f), _itemWidth / _allWidth, minScale, maxScale) : new(i, 0, 0, minScale, maxScale));
            if (i < showCount) GiveCell(_list[i]);
        }
        UpdateSize();
        TellEnd();
    }

    /// <summary>Brings an item to the middle; one that does not exist changes nothing.</summary>
    public void GotoInt(int index, bool playanimation)
    {
        if (index < 0 || index >= _list.Count) return;
        EndMotions();
        if (playanimation)
        {
            PlaceAt(_currentIndex);
            _going = Content!.MoveXTo(-_list[index].normalize * _allWidth, .5f).OnStep(UpdateSize).OnComplete(() => Arrive(index));
            return;
        }
        PlaceAt(index);
        UpdateSize();
        Arrive(index);
    }

    public void DeInit()
    {
        EndMotions();
        _objPool?.Collect<T>();
        foreach (var data in _list) data.one = null;
    }

    void SetUp()
    {
        if (_objPool != null) return;
        Node.Box!.RebuildNow();
        _offsetx = Node.Box.Width / 2;
        _itemWidth = copyItem.Box!.Width;
        _objPool = LocalEngineObjctPool.Create(Node);
        _objPool.CreateCache<T>(copyItem);
    }

    void PlaceAt(int index)
    {
        Stop();
        float place = index < _list.Count ? -_list[index].normalize * _allWidth : 0;
        Content!.AnchoredPosition = Content.AnchoredPosition with { X = place };
    }

    void Arrive(int index)
    {
        _currentIndex = index;
        TellEnd();
    }

    void TellEnd()
    {
        if (_currentIndex < _list.Count && _list[_currentIndex].one is { } cell) OnScrollEnd?.Invoke(_currentIndex, cell);
    }

    void GiveCell(ScrollData<T> data)
    {
        var cell = data.one = _objPool!.DeQueue<T>();
        cell.Node.SetParent(mScrollChild);
        cell.Node.ResetPlace();
        var box = cell.Node.Box!;
        (box.Anchor, box.Pivot, box.Loose) = (new(0, .5f), new(.5f, .5f), true);
        box.AnchoredPosition = new(_itemWidth * data.index + _offsetx, 0);
        OnUpdateOne?.Invoke(data.index, cell);
    }

    /// <summary>Gives cells to the items that have come near, takes them from the others, and finds the one in the middle.</summary>
    void UpdateSize()
    {
        float pos = _allWidth > 0 ? Math.Clamp(Math.Abs(Content!.AnchoredPosition.X / _allWidth), 0, 1) : 0, best = 0;
        foreach (var data in _list)
        {
            bool near = Math.Abs(pos - data.normalize) * _allWidth <= ShowWidth;
            if (near && data.one == null) GiveCell(data);
            else if (!near && data.one != null)
            {
                _objPool!.EnQueue<T>(data.one.Node);
                data.one = null;
            }
            float scale = data.UpdateScale(pos);
            if (scale > best) (_currentIndex, best) = (data.index, scale);
        }
        if (_currentIndex >= _list.Count || _list[_currentIndex].one is not { } cell) return;
        _list[_currentIndex].SetFront();
        OnUpdateSize?.Invoke(_currentIndex, cell);
    }
}

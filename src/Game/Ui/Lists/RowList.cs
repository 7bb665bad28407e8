using System.Numerics;

namespace Brimwold.UI;

/// <summary>
/// A list of any length whose rows may all differ in height and kind. It stands on a scroll view, in whose content lie the hidden patterns; only
/// the rows that are seen exist, and take turns. A column, or a row for a list that runs to the right, tells gap, margins and where the rows stand.
/// </summary>
public sealed class RowList : Component
{
    readonly List<Row> _shown = [], _free = [];
    ScrollView _view = null!;
    Box _content = null!;
    Align _align;
    float _gap;

    // Where each row begins from the first margin on, and the end of the last.
    float[] _starts = [0];
    Func<int, float> _height = static _ => 0;
    Func<int, Node>? _pattern;
    Action<int, Node> _fill = static (_, _) => { };
    Node? _onlyPattern, _measured;

    public int Count { get; private set; }

    /// <summary>
    /// Shows other rows, each as long as its pattern. Where that follows what the row shows, as a column or a text does, all rows are filled once to
    /// learn it: for thousands of them tell the length instead.
    /// </summary>
    /// <param name="fill">Called whenever a node becomes another row.</param>
    public void Show(int count, Action<int, Node> fill, bool keepPlace = false) => Show(count, null, Measure, fill, keepPlace);

    /// <summary>Shows other rows, from the first one on or where the list stands.</summary>
    /// <param name="fill">Called whenever a node becomes another row.</param>
    public void Show(int count, Func<int, float> height, Action<int, Node> fill, bool keepPlace = false) => Show(count, null, height, fill, keepPlace);

    /// <param name="pattern">Which one the row is a copy of; without it, the first hidden node.</param>
    public void Show(int count, Func<int, Node>? pattern, Func<int, float> height, Action<int, Node> fill, bool keepPlace = false)
    {
        (Count, _pattern, _height, _fill) = (count, pattern, height, fill);
        Reload(keepPlace);
    }

    /// <summary>The same rows with other heights or kinds.</summary>
    /// <param name="keepPlace">Do not go back to the first one.</param>
    public void Reload(bool keepPlace)
    {
        Prepare();
        if (_starts.Length <= Count) _starts = new float[Math.Max(Count + 1, _starts.Length * 2)];
        for (int row = 0; row < Count; row++) _starts[row + 1] = _starts[row] + _height(row) + _gap;
        _measured?.Active = false;
        while (_shown.Count > 0) Release(_shown.Count - 1);

        var place = keepPlace ? _view.Place : default;
        float length = Math.Max(0, _starts[Count] - _gap) + (Axis == 1 ? _content.Pad.High : _content.Pad.Wide);
        if (Axis == 1) _content.Height = length;
        else _content.Width = length;
        // A view that is as long as its rows has grown with them.
        if (Rule(Node.Box!).IsHug) Node.Box!.RebuildNow();
        if (!keepPlace) _view.Stop();
        _view.Place = Vector2.Clamp(place, Vector2.Zero, _view.Reach);
        ShowSeen();
    }

    /// <summary>Fills the rows that are seen anew.</summary>
    public void RefreshVisible()
    {
        foreach (var row in _shown) _fill(row.Index, row.Node);
    }

    /// <summary>Brings a row to the upper end of the view, or as near as the list goes.</summary>
    public void JumpTo(int row, bool smooth = false)
    {
        if (Count == 0) return;
        var place = _view.Place.WithElement(Axis, _starts[Math.Clamp(row, 0, Count - 1)]);
        if (smooth)
        {
            _view.GlideTo(place);
            return;
        }
        _view.Stop();
        _view.Place = Vector2.Clamp(place, Vector2.Zero, _view.Reach);
        ShowSeen();
    }

    /// <summary>Null while it is out of sight.</summary>
    public Node? RowView(int row)
    {
        foreach (var shown in _shown)
            if (shown.Index == row) return shown.Node;
        return null;
    }

    protected override void OnDestroy()
    {
        if (_view != null) _view.Scrolled -= OnScrolled;
    }

    int Axis => _view.Vertical ? 1 : 0;
    Length Rule(Box box) => Axis == 1 ? box.HeightRule : box.WidthRule;

    /// <summary>The view may have another size than last time; all else is taken over once.</summary>
    void Prepare()
    {
        Node.Box!.RebuildNow();
        if (_view != null) return;
        _view = Get<ScrollView>()!;
        _content = _view.Content!;
        _onlyPattern = _content.Node.Children.FirstOrDefault(node => !node.Active);
        if (_content.Node.Get<Arrangement>() is { } line)
        {
            line.Enabled = false;
            (_gap, _align) = (line.Gap[Axis], line.Align);
        }
        _view.Scrolled += OnScrolled;
    }

    /// <summary>How long the only pattern gets with what the row shows.</summary>
    float Measure(int row)
    {
        var pattern = _onlyPattern!.Box!;
        if (Rule(pattern).IsFixed) return pattern.Size[Axis];
        _measured ??= _onlyPattern!.Copy(_content.Node);
        _measured.Active = true;
        _fill(row, _measured);
        _measured.Box!.RebuildNow();
        return _measured.Box.Size[Axis];
    }

    void OnScrolled(Vector2 position) => ShowSeen();

    void ShowSeen()
    {
        float from = _view.Place[Axis] - (Axis == 1 ? _content.Pad.Top : _content.Pad.Left), to = from + Node.Box!.Size[Axis];
        int first = RowAt(from), end = first;
        while (end < Count && _starts[end] < to) end++;
        for (int i = _shown.Count - 1; i >= 0; i--)
            if (_shown[i].Index < first || _shown[i].Index >= end) Release(i);

        // Shown anew, each row finds the node that it had: a finger may be on it.
        int known = _shown.Count > 0 ? _shown[0].Index : first;
        for (int row = known - 1; row >= first; row--) Take(row, 0);
        for (int row = first + _shown.Count; row < end; row++) Take(row, _shown.Count);
        // Those that are needed again at once never went to sleep.
        foreach (var row in _free) row.Node.Active = false;
    }

    /// <summary>The last row that begins before this place; the first for all places above it.</summary>
    int RowAt(float place)
    {
        int found = Array.BinarySearch(_starts, 0, Count, place);
        return Math.Max(0, found >= 0 ? found : ~found - 1);
    }

    void Release(int i)
    {
        _free.Add(_shown[i]);
        _shown.RemoveAt(i);
    }

    void Take(int index, int at)
    {
        var pattern = _pattern?.Invoke(index) ?? _onlyPattern!;
        var row = TakeFree(pattern) ?? new(pattern, pattern.Copy(_content.Node));
        row.Index = index;
        // Later rows lie over earlier ones, as in every list.
        if (at == _shown.Count) row.Node.MoveLast();
        else
        {
            int next = _shown[at].Node.SiblingIndex;
            // The next one moves up when this one leaves its place before it.
            row.Node.SiblingIndex = row.Node.SiblingIndex < next ? next - 1 : next;
        }
        _shown.Insert(at, row);
        Place(row.Node.Box!, index);
        row.Node.Active = true;
        _fill(index, row.Node);
    }

    Row? TakeFree(Node pattern)
    {
        for (int i = _free.Count - 1; i >= 0; i--)
            if (_free[i] is var row && row.Pattern == pattern)
            {
                _free.RemoveAt(i);
                return row;
            }
        return null;
    }

    void Place(Box box, int index)
    {
        float start = _starts[index], length = _starts[index + 1] - _gap - start;
        if (Axis == 1) box.Height = length;
        else box.Width = length;
        var corner = _align.Point().WithElement(Axis, Axis);
        if (box.Anchor != corner) box.Anchor = corner;
        if (box.Hold != corner) box.Hold = corner;
        box.AnchoredPosition = Axis == 1 ? new(0, -start) : new(start, 0);
    }

    sealed class Row(Node pattern, Node node)
    {
        public readonly Node Pattern = pattern, Node = node;
        public int Index;
    }
}

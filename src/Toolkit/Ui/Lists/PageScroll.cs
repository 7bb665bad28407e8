/*
 * Makes a scroll view settle on whole pages once SetWhole has given their size and count. A
 * release picks a page in ChoosePage, while SetPage names one directly; both hand it to Aim, which
 * turns it into a scroll position. Update then moves toward that position frame by frame until
 * _arrived is set. SetWhole has to come before SetPage, because Aim divides by the width stored
 * there.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>A scroll view that stops at whole pages only, from the moment at which it is told how large they are.</summary>
public sealed class PageScroll : ScrollRectBase
{
    public bool UseWhole;

    /// <summary>Way of the finger in one event from which its release turns the page.</summary>
    public float SpeedCritical = 20;

    /// <summary>Told which page a drag has led to.</summary>
    public Action<int>? EndDragItem;

    float _wholePerOne, _allWidth, _lastDragDeltaX, _targetNormalized;
    int _wholeCount, _page;
    bool _dragging, _arrived;
    bool[]? _locks;
    /// <summary>
    /// Stays set after its call, so settling after a later drag calls it again until SetPage
    /// replaces it.
    /// </summary>
    Action? _onArrive;

    /// <summary>The pages are as large as the cells.</summary>
    public void SetWhole(Grid grid, int count)
    {
        UseWhole = true;
        _wholePerOne = Horizontal ? grid.Cell.X : grid.Cell.Y;
        _wholeCount = count;
        // The way from the first page to the last: 5 pages of 300 give 1200, not 1500.
        _allWidth = _wholePerOne * (count - 1);
        Content!.Size = Node.Box!.Size + (Horizontal ? new Vector2(_allWidth, 0) : new Vector2(0, _allWidth));
    }

    /// <param name="onArrive">Called when a smooth way ends.</param>
    public void SetPage(int page, bool smooth, Action? onArrive = null)
    {
        _onArrive = onArrive;
        Aim(page);
        if (smooth) _arrived = false;
        else Position = OnScrollingAxes(Position, _ => _targetNormalized);
    }

    /// <summary>True for each page at which it must not stop.</summary>
    public void SetLocks(bool[]? locks) => _locks = locks;

    public override void OnWheel(Pointer pointer, float notches)
    {
        if (!UseWhole) base.OnWheel(pointer, notches);
    }

    public override void OnEndDrag(Pointer pointer)
    {
        base.OnEndDrag(pointer);
        _dragging = false;
    }

    protected override void OnBeginDragInternal(Pointer pointer)
    {
        (_dragging, _arrived) = (true, false);
        base.OnBeginDragInternal(pointer);
    }

    protected override void OnDragInternal(Pointer pointer)
    {
        _lastDragDeltaX = pointer.Delta.X;
        base.OnDragInternal(pointer);
    }

    protected override void OnEndDragInternal(Pointer pointer)
    {
        if (UseWhole) ChoosePage();
        base.OnEndDragInternal(pointer);
    }

    protected override void Update()
    {
        // A finger that is down holds the steps back only while UseDrag is on.
        if (UseWhole && !_arrived && !(_dragging && UseDrag)) StepToPage();
        base.Update();
    }

    void Aim(int page)
    {
        _page = page;
        // With 5 pages of 300, page 2 aims at 600 / 1200 = 0.5; a single page gets 0 instead of 0
        // / 0.
        _targetNormalized = _allWidth > 0 ? _wholePerOne * page / _allWidth : 0;
    }

    void ChoosePage()
    {
        Aim(Within(Math.Abs(_lastDragDeltaX) < SpeedCritical ? PageInView() : NextPage(_lastDragDeltaX > 0 ? -1 : 1)));
        // Left as it is, it could make a later release without a move count as a fast one.
        _lastDragDeltaX = 0;
        EndDragItem?.Invoke(_page);
    }

    int PageInView()
    {
        // With 5 pages, position 0.5 gives 2, and position 1 gives 5, which Within lowers to 4.
        int page = Within((int)(Position.X * _wholeCount));
        return _locks != null && (page >= _locks.Length || _locks[page]) ? _page : page;
    }

    /// <summary>
    /// Steps over locked pages and stays on the current one if none is free that way. Without locks
    /// the result may lie outside the range, and ChoosePage clamps it.
    /// </summary>
    int NextPage(int step)
    {
        int page = _page + step;
        if (_locks == null) return page;
        while (page >= 0 && page < _locks.Length && _locks[page]) page += step;
        return page >= 0 && page < _locks.Length ? page : _page;
    }

    int Within(int page) => Math.Max(0, Math.Min(page, _wholeCount - 1));

    void StepToPage()
    {
        bool reached = false;
        Position = OnScrollingAxes(Position, now =>
        {
            float next = float.Lerp(now, _targetNormalized, Math.Min(Time.Delta * 7, 1));
            // Lerp only nears its target, so the last stretch of less than 2 units is jumped.
            if (Math.Abs(next - _targetNormalized) * _allWidth >= 2) return next;
            reached = true;
            return _targetNormalized;
        });
        if (!reached) return;
        // Set before the callback, so that a smooth SetPage made inside it can start a new way.
        _arrived = true;
        _onArrive?.Invoke();
    }

    Vector2 OnScrollingAxes(Vector2 position, Func<float, float> change) =>
        new(Horizontal ? change(position.X) : position.X, Vertical ? change(position.Y) : position.Y);
}

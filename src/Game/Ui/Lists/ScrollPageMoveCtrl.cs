using System.Numerics;

namespace Brimwold;

/// <summary>
/// A horizontal scroll view that stops at whole pages: where a drag ends, its way and its direction tell to which one it glides.
/// It goes on while the game is paused.
/// </summary>
public sealed class ScrollPageMoveCtrl : ScrollView
{
    public Vector2 ContentCellSize, ContentSpacing;

    /// <summary>Seconds for the way of one page.</summary>
    public float MoveHalfPageTime = .25f;

    /// <summary>Part of a page that a drag must cover to turn it.</summary>
    public float NextPageScale = .25f;

    /// <summary>Told of the page before and the page now.</summary>
    public Action<int, int>? OnChangePage;

    int _targetPageIndex = -1;
    bool _dragged;
    Tween? _moveTween;

    // A spring at the ends would pull against the glide.
    public ScrollPageMoveCtrl() => Elastic = false;

    /// <summary>-1 until the first one is shown; on the way to another one it stays the old one.</summary>
    public int CurrentPageIndex { get; private set; } = -1;
    public int PageCount { get; private set; }
    public bool IfAutoMoving => _moveTween is { IsOver: false };
    public bool IfFirstPage => CurrentPageIndex == 0;
    public bool IfLastPage => PageCount == CurrentPageIndex + 1;

    public void SetPageCount(int count) => PageCount = count;

    /// <summary>At once.</summary>
    public void ShowPage(int page)
    {
        UIAssistant.SetAnchorPositionX(Content!, -page * PageWidth);
        _targetPageIndex = page;
        Arrive();
    }

    public void ChangePageTo(int page, bool animate)
    {
        _moveTween?.Kill();
        if (!animate)
        {
            ShowPage(page);
            return;
        }
        _targetPageIndex = page;
        float target = -page * PageWidth, way = Math.Abs(Content!.AnchoredPosition.X - target);
        _moveTween = Content.MoveXTo(target, MoveHalfPageTime * way / PageWidth).Unscaled().OnComplete(Arrive);
    }

    /// <summary>One page on or back; false when there is none.</summary>
    public bool TryChangePageToNext(bool next)
    {
        int page = CurrentPageIndex + (next ? 1 : -1);
        if (page < 0 || page >= PageCount) return false;
        ChangePageTo(page, true);
        return true;
    }

    public override void OnDrag(Pointer pointer)
    {
        // Not when the drag begins: an outer view may still take it.
        _moveTween?.Kill();
        _dragged = true;
        base.OnDrag(pointer);
    }

    public override void OnEndDrag(Pointer pointer)
    {
        base.OnEndDrag(pointer);
        if (!_dragged) return;
        _dragged = false;
        Stop();
        ChangePageTo(Math.Max(0, Math.Min(ChoosePage(), PageCount - 1)), true);
    }

    float PageWidth => ContentCellSize.X + ContentSpacing.X;

    void Arrive()
    {
        int old = CurrentPageIndex;
        CurrentPageIndex = _targetPageIndex;
        OnChangePage?.Invoke(old, CurrentPageIndex);
    }

    int ChoosePage()
    {
        int way = (int)-Content!.AnchoredPosition.X, page = way / (int)PageWidth;
        float part = (way - page * (int)PageWidth) / PageWidth;
        bool turns = page.CompareTo(CurrentPageIndex) switch
        {
            0 => part >= NextPageScale,
            < 0 => part >= 1 - NextPageScale,
            _ => part > NextPageScale,
        };
        return turns ? page + 1 : page;
    }
}

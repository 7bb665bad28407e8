using System.Numerics;

namespace Brimwold;

public partial class ScrollRectBase
{
    public bool UseWhole;

    /// <summary>Way of the finger in one event from which its release turns the page.</summary>
    public float SpeedCritical = 20;

    /// <summary>Told which page a drag has led to.</summary>
    public Action<int>? EndDragItem;

    float Whole_PerOne, AllWidth, mLastValueX, mLastDragDeltaX, mTargetNormalized;
    int Whole_Count, mPage;
    bool mDragging, mArrived;
    bool[]? mLocks;
    Action? mOnArrive;

    /// <summary>From now on it stops at whole pages, which are as large as the cells.</summary>
    public void SetWhole(Grid grid, int count)
    {
        UseWhole = true;
        Whole_PerOne = Horizontal ? grid.Cell.X : grid.Cell.Y;
        Whole_Count = count;
        AllWidth = Whole_PerOne * (count - 1);
        Content!.Size = Node.Box!.Size + (Horizontal ? new Vector2(AllWidth, 0) : new Vector2(0, AllWidth));
    }

    /// <param name="onArrive">Called when a smooth way ends.</param>
    public void SetPage(int page, bool smooth, Action? onArrive = null)
    {
        mOnArrive = onArrive;
        Aim(page);
        if (smooth) mArrived = false;
        else Position = OnScrollingAxes(Position, _ => mTargetNormalized);
    }

    /// <summary>True for each page at which it must not stop.</summary>
    public void SetLocks(bool[]? locks) => mLocks = locks;

    void Aim(int page)
    {
        mPage = page;
        mTargetNormalized = AllWidth > 0 ? Whole_PerOne * page / AllWidth : 0;
    }

    void ChoosePage()
    {
        Aim(Within(Math.Abs(mLastDragDeltaX) < SpeedCritical ? PageInView() : NextPage(mLastDragDeltaX > 0 ? -1 : 1)));
        mDragging = false;
        mLastDragDeltaX = 0;
        EndDragItem?.Invoke(mPage);
    }

    int PageInView()
    {
        int page = Within((int)(mLastValueX * Whole_Count));
        return mLocks != null && (page >= mLocks.Length || mLocks[page]) ? mPage : page;
    }

    int NextPage(int step)
    {
        int page = mPage + step;
        if (mLocks == null) return page;
        while (page >= 0 && page < mLocks.Length && mLocks[page]) page += step;
        return page >= 0 && page < mLocks.Length ? page : mPage;
    }

    int Within(int page) => Math.Max(0, Math.Min(page, Whole_Count - 1));

    void StepToPage()
    {
        bool reached = false;
        Position = OnScrollingAxes(Position, now =>
        {
            float next = float.Lerp(now, mTargetNormalized, Math.Min(Time.Delta * 7, 1));
            if (Math.Abs(next - mTargetNormalized) * AllWidth >= 2) return next;
            reached = true;
            return mTargetNormalized;
        });
        if (!reached) return;
        mArrived = true;
        mOnArrive?.Invoke();
    }

    Vector2 OnScrollingAxes(Vector2 position, Func<float, float> change) =>
        new(Horizontal ? change(position.X) : position.X, Vertical ? change(position.Y) : position.Y);
}

namespace Brimwold.Engine;

/// <summary>Packs rectangles into a square: each goes where its far side stays lowest above those already there.</summary>
sealed class Skyline
{
    readonly record struct Step(int X, int Width, int Height);

    readonly int _size;
    readonly List<Step> _steps = [];

    public Skyline(int size)
    {
        _size = size;
        Clear();
    }

    /// <summary>Pixels below the skyline.</summary>
    public int Covered => _steps.Sum(static step => step.Width * step.Height);

    public void Clear()
    {
        _steps.Clear();
        _steps.Add(new Step(0, _size, 0));
    }

    /// <summary>Null when there is no room.</summary>
    public (int X, int Y)? Place(int width, int height)
    {
        int best = -1, lowest = _size - height + 1;
        for (int i = 0; i < _steps.Count; i++)
        {
            if (_steps[i].X + width > _size) break;
            int y = Top(i, width);
            if (y < lowest) (best, lowest) = (i, y);
        }
        if (best < 0) return null;
        int x = _steps[best].X;
        Cover(best, new Step(x, width, lowest + height));
        return (x, lowest);
    }

    /// <summary>The highest step below a rectangle that starts at this one.</summary>
    int Top(int step, int width)
    {
        int top = 0;
        for (int end = _steps[step].X + width; step < _steps.Count && _steps[step].X < end; step++) top = Math.Max(top, _steps[step].Height);
        return top;
    }

    void Cover(int at, Step cover)
    {
        int end = cover.X + cover.Width;
        while (at < _steps.Count && _steps[at].X + _steps[at].Width <= end) _steps.RemoveAt(at);
        if (at < _steps.Count && _steps[at].X < end) _steps[at] = new Step(end, _steps[at].X + _steps[at].Width - end, _steps[at].Height);
        _steps.Insert(at, cover);
    }
}

namespace Brimwold.Engine;

/// <summary>Moves by itself, once a frame, while it is on.</summary>
interface IAnimated
{
    /// <summary>Its place in the list of <see cref="Animators"/>, -1 outside.</summary>
    int Slot { get; set; }

    void Advance();
}

/// <summary>All that moves by itself: animators, figures, effects, particles.</summary>
static class Animators
{
    static readonly List<IAnimated?> All = [];
    static bool _gaps;

    public static void Add(IAnimated thing)
    {
        if (thing.Slot >= 0) return;
        thing.Slot = All.Count;
        All.Add(thing);
    }

    public static void Remove(IAnimated thing)
    {
        if (thing.Slot < 0) return;
        All[thing.Slot] = null;
        thing.Slot = -1;
        _gaps = true;
    }

    public static void Step()
    {
        // What is added on the way has its turn in the next frame.
        for (int i = 0, n = All.Count; i < n && i < All.Count; i++)
            if (All[i] is { } thing) Guard.Call(thing, static t => t.Advance());
        if (_gaps) Close();
    }

    public static void Clear()
    {
        foreach (var thing in All)
            if (thing != null) thing.Slot = -1;
        All.Clear();
    }

    /// <summary>The seconds of this frame for something that moves: the interface goes on while the game is paused.</summary>
    public static float Delta(bool unscaled) => unscaled ? Time.UnscaledDelta : Time.Delta;

    static void Close()
    {
        _gaps = false;
        int to = 0;
        for (int i = 0; i < All.Count; i++)
        {
            if (All[i] is not { } thing) continue;
            thing.Slot = to;
            All[to++] = thing;
        }
        All.RemoveRange(to, All.Count - to);
    }
}

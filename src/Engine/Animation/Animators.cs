namespace Brimwold.Engine;

/// <summary>Moves by itself, once a frame, while it is on.</summary>
interface IAnimated
{
    /// <summary>For the list of <see cref="Animators"/>; -1 outside.</summary>
    ref int Slot { get; }

    void Advance();
}

/// <summary>All that moves by itself: animators, figures, effects, particles.</summary>
static class Animators
{
    static readonly CallList<IAnimated> All = new(static thing => ref thing.Slot, static thing => Guard.Call(thing, static t => t.Advance()));
    static bool _watches;

    public static void Add(IAnimated thing)
    {
        All.Add(thing);
        if (_watches) return;
        _watches = true;
        Assets.Changed += Refresh;
    }

    public static void Remove(IAnimated thing) => All.Remove(thing);

    public static void Step() => All.Call();

    public static void Clear()
    {
        All.Clear();
        FigurePictures.Clear();
        Assets.Changed -= Refresh;
        _watches = false;
    }

    /// <summary>The seconds of this frame for something that moves: the interface goes on while the game is paused.</summary>
    public static float Delta(bool unscaled) => unscaled ? Time.UnscaledDelta : Time.Delta;

    /// <summary>A content file was edited.</summary>
    static void Refresh(string file)
    {
        foreach (var rig in Scene.All<Rig>(inactive: true)) rig.Refresh(file);
    }
}

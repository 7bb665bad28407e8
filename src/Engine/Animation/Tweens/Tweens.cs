namespace Brimwold.Engine;

/// <summary>All running tweens and sequences. They start by themselves, with the next step after they were made.</summary>
public static class Tweens
{
    static readonly List<Motion> All = [];

    /// <summary>Ends everything with this id where it stands, without any of its callbacks.</summary>
    public static void Kill(string id) => Kill(m => m.Id == id);

    /// <summary>Ends everything that belongs to this object where it stands, without any of its callbacks; also inside sequences of others.</summary>
    public static void Kill(object target) => Kill(m => m.Target == target);

    static void Kill(Predicate<Motion> match)
    {
        foreach (var motion in All) motion.Kill(match);
    }

    internal static void Add(Motion motion) => All.Add(motion);

    internal static void Step()
    {
        // What a callback starts has its turn in the next step.
        for (int i = 0, n = All.Count; i < n; i++) All[i].Step();
        All.RemoveAll(static m => m.IsOver || m.IsPart);
    }

    internal static void Clear() => All.Clear();
}

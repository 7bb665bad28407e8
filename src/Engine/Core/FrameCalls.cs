using System.Reflection;

namespace Brimwold.Engine;

/// <summary>Who is called each frame: only components whose class overrides the callback, in the order in which they were enabled.</summary>
static class FrameCalls
{
    [Flags]
    enum Wants { None = 0, Update = 1, Late = 2, Fixed = 4 }

    static readonly Dictionary<Type, Wants> Known = [];
    static readonly List<Component?> Updates = [], Lates = [], Fixeds = [];
    static bool _gaps;

    public static void Add(Component c)
    {
        var wants = WantsOf(c.GetType());
        // Start has to come even to a component without any update.
        if ((wants & Wants.Update) != 0) Add(Updates, c, ref c.UpdateSlot);
        if ((wants & Wants.Late) != 0) Add(Lates, c, ref c.LateSlot);
        if ((wants & Wants.Fixed) != 0) Add(Fixeds, c, ref c.FixedSlot);
    }

    public static void Remove(Component c)
    {
        Remove(Updates, ref c.UpdateSlot);
        Remove(Lates, ref c.LateSlot);
        Remove(Fixeds, ref c.FixedSlot);
    }

    public static void Update() => Walk(Updates, static c => c.CallUpdate());
    public static void LateUpdate() => Walk(Lates, static c => c.CallLateUpdate());
    public static void FixedUpdate() => Walk(Fixeds, static c => c.CallFixedUpdate());

    public static void Clear()
    {
        Updates.Clear();
        Lates.Clear();
        Fixeds.Clear();
    }

    static void Add(List<Component?> list, Component c, ref int slot)
    {
        if (slot >= 0) return;
        slot = list.Count;
        list.Add(c);
    }

    static void Remove(List<Component?> list, ref int slot)
    {
        if (slot < 0) return;
        list[slot] = null;
        slot = -1;
        _gaps = true;
    }

    static void Walk(List<Component?> list, Action<Component> call)
    {
        // What is added on the way has its turn in the next frame.
        for (int i = 0, n = list.Count; i < n; i++)
            if (list[i] is { } c) call(c);
        if (_gaps) Close();
    }

    static void Close()
    {
        _gaps = false;
        Close(Updates, static (c, i) => c.UpdateSlot = i);
        Close(Lates, static (c, i) => c.LateSlot = i);
        Close(Fixeds, static (c, i) => c.FixedSlot = i);
    }

    static void Close(List<Component?> list, Action<Component, int> move)
    {
        int to = 0;
        for (int i = 0; i < list.Count; i++)
        {
            if (list[i] is not { } c) continue;
            if (to != i) { list[to] = c; move(c, to); }
            to++;
        }
        list.RemoveRange(to, list.Count - to);
    }

    static Wants WantsOf(Type type)
    {
        if (Known.TryGetValue(type, out var wants)) return wants;
        if (Overrides(type, "Update") || Overrides(type, "Start")) wants |= Wants.Update;
        if (Overrides(type, "LateUpdate")) wants |= Wants.Late;
        if (Overrides(type, "FixedUpdate")) wants |= Wants.Fixed;
        return Known[type] = wants;
    }

    static bool Overrides(Type type, string name) =>
        type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!.DeclaringType != typeof(Component);
}

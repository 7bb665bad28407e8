/*
 * Keeps the switched-on components in three lists, one for each frame callback, and runs a list
 * when its method is called. Component.Switch adds a component just before OnEnable and removes it
 * just before OnDisable. Reflection on the class decides which lists it enters, and the answer is
 * cached by type.
 */
using System.Reflection;

namespace Brimwold.Engine;

/// <summary>Who is called each frame: only components whose class overrides the callback, in the order in which they were enabled.</summary>
static class FrameCalls
{
    [Flags]
    enum Wants { None = 0, Update = 1, Late = 2, Fixed = 4 }

    static readonly Dictionary<Type, Wants> Known = [];
    static readonly CallList<Component> Updates = new(static c => ref c.UpdatePlace, static c => c.CallUpdate());
    static readonly CallList<Component> Lates = new(static c => ref c.LatePlace, static c => c.CallLateUpdate());
    static readonly CallList<Component> Fixeds = new(static c => ref c.FixedPlace, static c => c.CallFixedUpdate());

    public static void Add(Component c)
    {
        var wants = WantsOf(c.GetType());
        if ((wants & Wants.Update) != 0) Updates.Add(c);
        if ((wants & Wants.Late) != 0) Lates.Add(c);
        if ((wants & Wants.Fixed) != 0) Fixeds.Add(c);
    }

    public static void Remove(Component c)
    {
        Updates.Remove(c);
        Lates.Remove(c);
        Fixeds.Remove(c);
    }

    public static void Update() => Updates.Call();
    public static void LateUpdate() => Lates.Call();
    public static void FixedUpdate() => Fixeds.Call();

    /// <summary>
    /// Known stays, since what a class overrides does not change during a run.
    /// </summary>
    public static void Clear()
    {
        Updates.Clear();
        Lates.Clear();
        Fixeds.Clear();
    }

    /// <summary>
    /// A class with only Start and LateUpdate gets Update | Late, 1 + 2 = 3; CallUpdate then brings
    /// its Start.
    /// </summary>
    static Wants WantsOf(Type type)
    {
        if (Known.TryGetValue(type, out var wants)) return wants;
        // Start has to come even to a component without any update.
        if (Overrides(type, "Update") || Overrides(type, "Start")) wants |= Wants.Update;
        if (Overrides(type, "LateUpdate")) wants |= Wants.Late;
        if (Overrides(type, "FixedUpdate")) wants |= Wants.Fixed;
        return Known[type] = wants;
    }

    /// <summary>
    /// GetMethod finds the most derived version, so the declaring type is Component only while no
    /// class has overridden it.
    /// </summary>
    static bool Overrides(Type type, string name) =>
        type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!.DeclaringType != typeof(Component);
}

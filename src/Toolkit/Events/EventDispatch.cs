namespace Quarn.Event;

/// <summary>
/// Events that are chosen by their very type. Each receiver belongs to an owner, and whatever an owner asked for ends with one call.
/// It keeps owners and receivers alive until then.
/// </summary>
public sealed class EventDispatch
{
    internal const string Tag = "DownLoad";

    static readonly Lazy<EventDispatch> sEventdp = new(static () => new());

    readonly Dictionary<Type, EventGroup> mReceiver = [];
    Dictionary<object, ObjectGroupList> objParentlists = new(ReferenceEqualityComparer.Instance);

    EventDispatch() { }

    public static EventDispatch Eventdp => sEventdp.Value;

    internal int OwnerCount => objParentlists.Count;

    public static void Reg(object pTarget, Type pType, Action<object?>? pReceiver)
    {
        if (pReceiver == null) return;
        if (!Eventdp.mReceiver.TryGetValue(pType, out var group)) Eventdp.mReceiver[pType] = group = new(pType);
        group.Add(pTarget, pReceiver);
        if (!Eventdp.objParentlists.TryGetValue(pTarget, out var groups)) Eventdp.objParentlists[pTarget] = groups = new(pTarget);
        groups.Add(group);
    }

    public static void UnReg(object? pTarget, Type pType)
    {
        if (pTarget != null && Eventdp.objParentlists.TryGetValue(pTarget, out var groups) && groups.Remove(pType) == 0) Eventdp.objParentlists.Remove(pTarget);
    }

    public static void UnRegAllEvent(object? pTarget)
    {
        if (pTarget != null && Eventdp.objParentlists.Remove(pTarget, out var groups)) groups.Clear();
    }

    /// <summary>Gives back the room of owners that have gone.</summary>
    public static void Refresh() => Eventdp.objParentlists = new(Eventdp.objParentlists, ReferenceEqualityComparer.Instance);

    public static void Send(Type keyType, object? pData)
    {
        if (Eventdp.mReceiver.TryGetValue(keyType, out var group)) group.Call(pData);
    }
}

namespace Quarn.Event;

/// <summary>
/// Events that are chosen by their very type. Each receiver belongs to an owner, and whatever an owner asked for ends with one call.
/// It keeps owners and receivers alive until then.
/// </summary>
public sealed class EventDispatch
{
    internal const string Tag = "DownLoad";

    static readonly Lazy<EventDispatch> sEventdp = new(static () => new());

    readonly Dictionary<Type, EventGroup> _mReceiver = [];
    Dictionary<object, ObjectGroupList> _objParentlists = new(ReferenceEqualityComparer.Instance);

    EventDispatch() { }

    public static EventDispatch Eventdp => sEventdp.Value;

    internal int OwnerCount => _objParentlists.Count;

    public static void Reg(object pTarget, Type pType, Action<object?>? pReceiver)
    {
        if (pReceiver == null) return;
        if (!Eventdp._mReceiver.TryGetValue(pType, out var group)) Eventdp._mReceiver[pType] = group = new(pType);
        group.Add(pTarget, pReceiver);
        if (!Eventdp._objParentlists.TryGetValue(pTarget, out var groups)) Eventdp._objParentlists[pTarget] = groups = new(pTarget);
        groups.Add(group);
    }

    public static void UnReg(object? pTarget, Type pType)
    {
        if (pTarget != null && Eventdp._objParentlists.TryGetValue(pTarget, out var groups) && groups.Remove(pType) == 0) Eventdp._objParentlists.Remove(pTarget);
    }

    public static void UnRegAllEvent(object? pTarget)
    {
        if (pTarget != null && Eventdp._objParentlists.Remove(pTarget, out var groups)) groups.Clear();
    }

    /// <summary>Gives back the room of owners that have gone.</summary>
    public static void Refresh() => Eventdp._objParentlists = new(Eventdp._objParentlists, ReferenceEqualityComparer.Instance);

    public static void Send(Type keyType, object? pData)
    {
        if (Eventdp._mReceiver.TryGetValue(keyType, out var group)) group.Call(pData);
    }
}

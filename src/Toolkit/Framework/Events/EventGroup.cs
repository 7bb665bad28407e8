namespace Quarn.Event;

/// <summary>Who wants to hear of one type of event: each owner once, in the order in which they came.</summary>
public sealed class EventGroup(Type key)
{
    public Type Key { get; } = key;
    public OrderedDictionary<object, EventObject> Delgates { get; } = new(ReferenceEqualityComparer.Instance);

    /// <summary>The first receiver of an owner stays.</summary>
    public void Add(object target, Action<object?> _delgate) => Delgates.TryAdd(target, new(target, _delgate));

    public void Remove(object target) => Delgates.Remove(target);

    /// <summary>The last one first. Who is taken out by another receiver meanwhile is not called any more.</summary>
    public void Call(object? pObj)
    {
        object[] owners = [.. Delgates.Keys];
        foreach (object owner in owners.Reverse())
        {
            if (!Delgates.TryGetValue(owner, out var receiver)) continue;
            if (receiver.IsLife) receiver.Call(pObj);
            else Remove(owner);
        }
    }
}

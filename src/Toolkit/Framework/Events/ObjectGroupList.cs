namespace Quarn.Event;

/// <summary>The groups in which one owner has a receiver.</summary>
public sealed class ObjectGroupList(object target)
{
    public readonly Dictionary<Type, EventGroup> groups = [];
    public readonly object target = target;

    public int Count => groups.Count;

    public void Add(EventGroup pGroup) => groups.TryAdd(pGroup.Key, pGroup);

    /// <summary>Returns how many are left.</summary>
    public int Remove(Type pKey)
    {
        if (groups.Remove(pKey, out var group)) group.Remove(target);
        return Count;
    }

    public void Clear()
    {
        foreach (var group in groups.Values) group.Remove(target);
        groups.Clear();
    }
}

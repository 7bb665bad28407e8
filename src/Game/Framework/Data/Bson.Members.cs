using System.Reflection;

namespace Qev;

public static partial class Bson
{
    /// <param name="Set">Null when it is only read.</param>
    sealed record Member(Type Type, Func<object, object?> Get, Action<object, object?>? Set);

    const BindingFlags Visible = BindingFlags.Public | BindingFlags.Instance;

    static readonly Dictionary<Type, OrderedDictionary<string, Member>> _members = [];

    /// <summary>Properties before fields, own ones before inherited ones, in the order in which they are declared.</summary>
    static OrderedDictionary<string, Member> MembersOf(Type type)
    {
        if (_members.TryGetValue(type, out var members)) return members;
        members = [];
        foreach (var inherited in type.GetProperties(Visible))
        {
            if (inherited.GetIndexParameters().Length > 0) continue;
            // Only the class that declares it knows its private setter.
            var p = inherited.DeclaringType == type ? inherited : inherited.DeclaringType!.GetProperty(inherited.Name, Visible)!;
            if (p.CanRead) members.TryAdd(p.Name, new(p.PropertyType, p.GetValue, p.CanWrite ? p.SetValue : null));
        }
        foreach (var f in type.GetFields(Visible)) members.TryAdd(f.Name, new(f.FieldType, f.GetValue, f.SetValue));
        _members.Add(type, members);
        return members;
    }
}

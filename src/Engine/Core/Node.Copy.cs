/*
 * Copies a subtree in three steps whose order matters. CopyTree first builds sleeping twins of the
 * nodes and components and notes each pair in a dictionary. KeptValues then fills the fields,
 * which needs every twin to exist, as a reference may point anywhere in the subtree. Release comes
 * last, so that Wake and OnEnable find the values in place.
 */
using System.Collections;
using System.Reflection;

namespace Brimwold.Engine;

/// <summary>Something loaded that many may share; copies refer to the same one.</summary>
public interface IResource;

public sealed partial class Node
{
    /// <summary>
    /// A copy of the whole subtree with the kept values of its components; references inside the subtree point into the copy.
    /// It wakes inside this call, unless its own active flag is off.
    /// </summary>
    public Node Copy(Node? parent = null)
    {
        // Pairs go by identity, so a component class with its own Equals cannot mix up two twins.
        var twins = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = CopyTree(twins);
        foreach (var (from, to) in twins)
            if (from is Component source) KeptValues.Copy(source, (Component)to, twins);
        return copy.Release(parent);
    }

    Node CopyTree(Dictionary<object, object> twins)
    {
        var copy = new Node(Name, asleep: true)
        {
            _active = _active, Layer = Layer, Persistent = Persistent,
            _position = _position, _rotation = _rotation, _scale = _scale,
        };
        twins[this] = copy;
        foreach (var c in _components) twins[c] = copy.Add(c.GetType());
        // Releasing a child below a sleeping copy wakes nothing, but clears its asleep flag;
        // Switch would otherwise pass it over when the top is released.
        foreach (var child in _children) child.CopyTree(twins).Release(copy);
        return copy;
    }
}

/// <summary>The values of a component that copies carry, by the rule of <see cref="KeptAttribute"/>.</summary>
static class KeptValues
{
    static readonly Dictionary<Type, FieldInfo[]> Known = [];

    /// <summary>
    /// Writes the fields directly, so no property setter runs: a copied _enabled causes no Refresh
    /// here.
    /// </summary>
    public static void Copy(Component from, Component to, Dictionary<object, object> twins)
    {
        foreach (var field in Fields(from.GetType())) field.SetValue(to, Twin(field.GetValue(from), twins));
    }

    public static FieldInfo[] Fields(Type type)
    {
        lock (Known)
        {
            if (Known.TryGetValue(type, out var fields)) return fields;
            var all = new List<FieldInfo>();
            // Private fields of a base class show up only when asked of that class itself, hence
            // the climb; DeclaredOnly keeps inherited ones from coming twice.
            for (var t = type; t != null && t != typeof(object); t = t.BaseType)
                foreach (var f in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    if (IsKept(f, t) && CanKeep(f.FieldType)) all.Add(f);
            return Known[type] = [.. all];
        }
    }

    static bool IsKept(FieldInfo field, Type owner)
    {
        if (field.IsInitOnly) return false;
        if (field.Name[0] != '<') return !field.IsDefined(typeof(NotKeptAttribute)) && (field.IsPublic || field.IsDefined(typeof(KeptAttribute)));
        // The hidden field of a property stands for it.
        var name = field.Name[1..field.Name.IndexOf('>')];
        var property = owner.GetProperty(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly);
        if (property == null || property.IsDefined(typeof(NotKeptAttribute))) return false;
        // The attribute is enough whatever the accessors; without it both must be public, so
        // IsDestroyed with its private setter starts fresh.
        return property.IsDefined(typeof(KeptAttribute)) || property.GetMethod is { IsPublic: true } && property.SetMethod is { IsPublic: true };
    }

    /// <summary>
    /// A field of another type, such as a delegate or a dictionary, keeps what the new component's
    /// constructor gave it.
    /// </summary>
    static bool CanKeep(Type type)
    {
        if (type.IsArray) return CanKeep(type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) return CanKeep(type.GenericTypeArguments[0]);
        return type.IsValueType || type == typeof(string) || type == typeof(Node)
            || typeof(Component).IsAssignableFrom(type) || typeof(IResource).IsAssignableFrom(type);
    }

    static object? Twin(object? value, Dictionary<object, object> twins)
    {
        switch (value)
        {
            case null or string or ValueType: return value;
            // Has to stand before IList, which arrays implement too. With A inside the subtree and
            // X outside, [A, X, null] becomes [twin of A, X, null].
            case Array array:
                var newArray = Array.CreateInstance(array.GetType().GetElementType()!, array.Length);
                for (int i = 0; i < array.Length; i++) newArray.SetValue(Twin(array.GetValue(i), twins), i);
                return newArray;
            case IList list:
                var newList = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list) newList.Add(Twin(item, twins));
                return newList;
            // Resources and whatever lies outside the subtree have no twin, so the copy shares
            // them with the source.
            default: return twins.GetValueOrDefault(value, value);
        }
    }
}

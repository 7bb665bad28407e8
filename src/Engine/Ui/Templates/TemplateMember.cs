using System.Reflection;

namespace Brimwold.Engine;

/// <summary>A field or property of a component that templates may fill.</summary>
sealed class TemplateMember
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Dictionary<Type, TemplateMember[]> Known = [];

    readonly FieldInfo? _field;
    readonly PropertyInfo? _property;

    TemplateMember(FieldInfo field)
    {
        _field = field;
        Name = field.Name;
        Type = field.FieldType;
        // The hidden field of a property stands for it.
        if (Name[0] != '<') return;
        Name = Name[1..Name.IndexOf('>')];
        _property = field.DeclaringType!.GetProperty(Name, Any);
    }

    TemplateMember(PropertyInfo property) => (_property, Name, Type) = (property, property.Name, property.PropertyType);

    public string Name { get; }
    public Type Type { get; }

    /// <summary>What a list holds; otherwise the type itself.</summary>
    public Type Item => TemplateValues.ItemOf(Type) ?? Type;
    public bool IsList => Item != Type;

    /// <summary>It points to something in the tree of nodes.</summary>
    public bool IsReference => Item == typeof(Node) || typeof(Component).IsAssignableFrom(Item);

    /// <summary>Its type has no "?": the component cannot do without it.</summary>
    public bool IsNeeded
    {
        get
        {
            var context = new NullabilityInfoContext();
            return (_property != null ? context.Create(_property) : context.Create(_field!)).WriteState == NullabilityState.NotNull;
        }
    }

    /// <summary>All that copies of the component carry.</summary>
    public static TemplateMember[] Of(Type component)
    {
        lock (Known)
            return Known.TryGetValue(component, out var members) ? members : Known[component] = [.. KeptValues.Fields(component).Select(f => new TemplateMember(f))];
    }

    public static TemplateMember? Find(Type component, string name) =>
        Array.Find(Of(component), m => m.Name == name) ?? (component.GetProperty(name) is { SetMethod.IsPublic: true } property ? new(property) : null);

    public bool IsEmpty(Component component) => Get(component) is null or System.Collections.ICollection { Count: 0 };

    public void Set(Component component, object? value)
    {
        if (_property?.SetMethod != null) _property.SetValue(component, value);
        else _field!.SetValue(component, value);
    }

    object? Get(Component component) => _field != null ? _field.GetValue(component) : _property!.GetValue(component);
}

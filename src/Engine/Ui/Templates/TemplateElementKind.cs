namespace Brimwold.Engine;

/// <summary>An element of the templates: the component that it puts on its node, and the attributes that belong to it alone.</summary>
class TemplateElementKind(Type? component = null)
{
    /// <summary>Sets a value; what is wrong with the text, if anything.</summary>
    protected delegate string? Setter(Component component, string text);

    protected Dictionary<string, Setter?> Attributes { get; } = [];

    /// <summary>The engine's own class; another one may stand for it.</summary>
    public Type? Component { get; } = component;

    /// <summary>Attributes at which the reader of templates looks itself.</summary>
    public TemplateElementKind Knows(params string[] attributes)
    {
        foreach (var name in attributes) Attributes[name] = null;
        return this;
    }

    public bool Has(string attribute) => Attributes.ContainsKey(attribute);

    public string? Set(Component component, string attribute, string text) => Attributes.GetValueOrDefault(attribute)?.Invoke(component, text);
}

sealed class TemplateElementKind<T>() : TemplateElementKind(typeof(T)) where T : Component
{
    public TemplateElementKind<T> With<TValue>(string attribute, Action<T, TValue> set) => Checked(attribute, (T target, TValue value) =>
    {
        set(target, value);
        return null;
    });

    /// <summary>For values that may be wrong although they can be read.</summary>
    public TemplateElementKind<T> Checked<TValue>(string attribute, Func<T, TValue, string?> set)
    {
        Attributes[attribute] = (component, text) => TemplateValues.TryParse(text, out TValue value) ? set((T)component, value) : $"{attribute}=\"{text}\" cannot be read";
        return this;
    }
}

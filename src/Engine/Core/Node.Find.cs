namespace Brimwold.Engine;

/// <summary>Components and look-ups. A type finds derived ones too, and interfaces.</summary>
public sealed partial class Node
{
    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Adds a component; on an active node it wakes inside this call.</summary>
    public T Add<T>(T component) where T : Component
    {
        if (component.Node != null) throw new InvalidOperationException($"{component.GetType().Name} already has a node");
        component.Node = this;
        _components.Add(component);
        if (component is Box box) Box = box;
        component.Refresh();
        return component;
    }

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!);

    public T? Get<T>() where T : class
    {
        foreach (var c in _components)
            if (c is T found) return found;
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (var c in _components)
            if (type.IsInstanceOfType(c)) return c;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first one on this node or on the nearest ancestor that has one.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The first one on this node or below it, depth first.</summary>
    public T? GetBelow<T>(bool inactive = false) where T : class
    {
        if (!inactive && !ActiveInTree) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in _children)
            if (child.GetBelow<T>(inactive) is { } found) return found;
        return null;
    }

    /// <summary>All on this node and below it, depth first.</summary>
    public List<T> AllBelow<T>(bool inactive = false) where T : class
    {
        var all = new List<T>();
        AllBelow(all, inactive);
        return all;
    }

    public void AllBelow<T>(List<T> into, bool inactive = false) where T : class
    {
        if (!inactive && !ActiveInTree) return;
        foreach (var c in _components)
            if (c is T found) into.Add(found);
        foreach (var child in _children) child.AllBelow(into, inactive);
    }

    /// <summary>A descendant by its path of names, "A/B/C".</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var name in path.Split('/'))
        {
            node = node._children.Find(c => c.Name == name);
            if (node == null) return null;
        }
        return node;
    }

    /// <summary>The first node of that name below this one, depth first.</summary>
    public Node? FindBelow(string name)
    {
        foreach (var child in _children)
            if (child.Name == name) return child;
            else if (child.FindBelow(name) is { } found) return found;
        return null;
    }

    internal void Detach(Component component)
    {
        _components.Remove(component);
        if (component == Box) Box = null;
    }
}

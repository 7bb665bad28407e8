namespace Brimwold.Engine;

/// <summary>
/// Fills the fields of components from the nodes of the same name: their own node or one below it, in file order, first from those
/// that stand in no other component.
/// </summary>
sealed class TemplateFields(Action<Problem> report)
{
    /// <summary>A node with a name, or a component with a name of its own.</summary>
    readonly record struct Named(string Name, Node Node, Component? Component);

    readonly List<Named> _named = [];
    readonly List<(TemplateElement Element, List<Component> Components, bool IsWhole)> _filled = [];
    readonly HashSet<Node> _walls = [];

    /// <summary>Names come in file order.</summary>
    public void AddName(string name, Node node, Component? component = null) => _named.Add(new(name, node, component));

    /// <summary>What stands in this node belongs to its components.</summary>
    public void AddWall(Node node) => _walls.Add(node);

    /// <param name="isWhole">All classes that the element names are there.</param>
    public void AddComponents(TemplateElement element, List<Component> components, bool isWhole) => _filled.Add((element, components, isWhole));

    public void Fill()
    {
        foreach (var (element, components, isWhole) in _filled)
        {
            foreach (var (name, value) in element.Attributes)
                if (name.StartsWith("set.", StringComparison.Ordinal) && !SetField(element, components, name[4..], value) && isWhole)
                    report(element.Wrong($"there is no field {name[4..]} to set"));
            foreach (var component in components)
                foreach (var member in TemplateMember.Of(component.GetType()))
                {
                    if (!member.IsReference || !member.IsEmpty(component)) continue;
                    FillByName(component, member);
                    if (!member.IsList && member.IsEmpty(component) && member.IsNeeded)
                        report(element.Wrong($"{component.GetType().Name} finds no {member.Type.Name} {member.Name}"));
                }
        }
    }

    void FillByName(Component component, TemplateMember member)
    {
        if (!member.IsList)
        {
            if (FindInside(component.Node, member.Name, member.Type) is { } found) member.Set(component, found);
            return;
        }
        var values = new List<object?>();
        while (FindInside(component.Node, member.Name + values.Count, member.Item) is { } found) values.Add(found);
        if (values.Count > 0) member.Set(component, TemplateValues.MakeList(member.Type, member.Item, values));
    }

    bool SetField(TemplateElement element, List<Component> components, string name, string text)
    {
        foreach (var component in components)
        {
            if (TemplateMember.Find(component.GetType(), name) is not { } member) continue;
            object? value;
            if (!member.IsReference)
            {
                if (TemplateValues.TryParse(member.Type, text, out value)) member.Set(component, value);
                else report(element.Wrong($"set.{name}=\"{text}\" is no {member.Type.Name}"));
                return true;
            }
            var values = new List<object?>();
            foreach (var word in TemplateAttributes.Words(text))
            {
                var found = _named.Where(n => n.Name == word).Select(n => As(member.Item, n)).FirstOrDefault(v => v != null);
                if (found == null) report(element.Wrong($"set.{name}: there is no {member.Item.Name} {word}"));
                values.Add(found);
            }
            member.Set(component, member.IsList ? TemplateValues.MakeList(member.Type, member.Item, values) : values.FirstOrDefault());
            return true;
        }
        return false;
    }

    /// <summary>The first of that name and type that no other component holds, or else the first of all.</summary>
    object? FindInside(Node node, string name, Type type)
    {
        object? walled = null;
        foreach (var named in _named)
        {
            if (named.Name != name || WallsBetween(node, named) is not { } walls) continue;
            if (As(type, named) is not { } found) continue;
            if (walls == 0) return found;
            walled ??= found;
        }
        return walled;
    }

    /// <summary>Components in which it stands, up to this node; null when it does not lie below the node.</summary>
    int? WallsBetween(Node node, in Named named)
    {
        if (named.Node == node) return 0;
        int walls = 0;
        for (var up = named.Component != null ? named.Node : named.Node.Parent; up != null; up = up.Parent)
        {
            if (up == node) return walls;
            if (_walls.Contains(up)) walls++;
        }
        return null;
    }

    static object? As(Type type, in Named named)
    {
        if (named.Component != null) return type.IsInstanceOfType(named.Component) ? named.Component : null;
        if (type == typeof(Node)) return named.Node;
        // Every node can be made transparent.
        return type == typeof(Group) ? named.Node.GetOrAdd<Group>() : named.Node.Get(type);
    }
}

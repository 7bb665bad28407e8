namespace Brimwold.Engine;

/// <summary>
/// Puts styles and nested templates into an element. What is written on it wins over its styles, a later style over an earlier
/// one, all of them over the root of the nested template. Inner elements are finished before outer ones change them.
/// </summary>
sealed class TemplateResolver(IReadOnlyDictionary<string, TemplateElement> styles, Action<Problem> report)
{
    // Files that are being put in, so that none contains itself.
    readonly Stack<string> _open = new();

    /// <summary>The finished tree of a file; null when there is no such file.</summary>
    public TemplateElement? Resolve(string path)
    {
        if (Assets.Load<TemplateFile>(path) is not { } file) return null;
        _open.Push(path);
        var root = Resolve(file.Root);
        _open.Pop();
        return root;
    }

    TemplateElement Resolve(TemplateElement written)
    {
        var (attributes, children) = Styled(written.Attributes, written);
        children.AddRange(written.Children);
        for (int i = 0; i < children.Count; i++) children[i] = Resolve(children[i]);

        var element = TemplateElements.Find(written.Tag) != null ? written.Like(written.Tag) : Nested(written, attributes);
        element.Attributes = TemplateAttributes.Merge(element.Attributes, attributes);
        element.Children.AddRange(children);
        element.Text += written.Text;
        ChangeInside(element, written);
        CheckNames(element, element.Attributes.Keys, written);
        return element;
    }

    void CheckNames(TemplateElement element, IEnumerable<string> attributes, TemplateElement where)
    {
        foreach (var name in attributes)
            if (!TemplateElements.Allows(element.Tag, name)) report(where.Wrong($"{element.Tag} has no attribute {name}"));
    }

    /// <summary>The root of the template that an element names.</summary>
    TemplateElement Nested(TemplateElement written, OrderedDictionary<string, string> attributes)
    {
        var path = written.Tag == "Use" ? attributes.GetValueOrDefault("template", "") : "UI/Common/" + written.Tag;
        attributes.Remove("template");
        TemplateElement? root = null;
        if (_open.Contains(path)) report(written.Wrong($"{path} contains itself"));
        else if ((root = Resolve(path)) == null) report(written.Wrong($"no template {path}"));
        root ??= written.Placeholder();
        var element = written.Like(root.Tag);
        element.Attributes = root.Attributes;
        element.Children.AddRange(root.Children);
        element.Text = root.Text;
        return element;
    }

    /// <summary>Attributes with those of the styles, and the children that the styles bring.</summary>
    (OrderedDictionary<string, string>, List<TemplateElement>) Styled(OrderedDictionary<string, string> attributes, TemplateElement where)
    {
        var all = new OrderedDictionary<string, string>();
        var children = new List<TemplateElement>();
        foreach (var name in TemplateAttributes.Words(attributes.GetValueOrDefault("style", "")))
        {
            if (!styles.TryGetValue(name, out var style))
            {
                report(where.Wrong($"no style {name}"));
                continue;
            }
            var (more, inner) = Styled(style.Attributes, style);
            more.Remove("name");
            all = TemplateAttributes.Merge(all, more);
            children.AddRange(inner);
            children.AddRange(style.Children);
        }
        return (TemplateAttributes.Merge(all, TemplateAttributes.Split(attributes.Where(a => a.Key != "style"))), children);
    }

    /// <summary>Attributes like "Title.px" go to the elements inside that they name; a new name comes last.</summary>
    void ChangeInside(TemplateElement element, TemplateElement where)
    {
        var changes = element.Attributes.Where(a => a.Key.Contains('.') && !a.Key.StartsWith("set.", StringComparison.Ordinal)).ToArray();
        foreach (var (key, value) in changes.OrderBy(c => c.Key.EndsWith(".name", StringComparison.Ordinal)))
        {
            element.Attributes.Remove(key);
            var names = key.Split('.');
            int depth = names.Length - 1;
            if (names[depth - 1] == "set") depth--;
            TemplateElement? inner = element;
            for (int i = 0; i < depth && inner != null; i++) inner = inner.Find(names[i]);
            var attribute = string.Join('.', names[depth..]);
            if (inner == null)
            {
                report(where.Wrong($"nothing is called {string.Join('.', names[..depth])} inside"));
                continue;
            }
            var (more, children) = Styled(new([new(attribute, value)]), where);
            inner.Attributes = TemplateAttributes.Merge(inner.Attributes, more);
            inner.Children.AddRange(children.Select(Resolve));
            ChangeInside(inner, where);
            CheckNames(inner, more.Keys.Where(inner.Attributes.ContainsKey), where);
        }
    }
}

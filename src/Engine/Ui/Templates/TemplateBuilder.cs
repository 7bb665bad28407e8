using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Makes the nodes of a finished tree of elements.</summary>
sealed class TemplateBuilder(Samples samples, Action<Problem> report)
{
    readonly TemplateFields _fields = new(report);

    /// <summary>Then all stands as the file says: without components of its own and without animators, which may begin with something hidden.</summary>
    bool IsPreview => samples != Samples.None;

    /// <summary>Components that the template names and nobody has written.</summary>
    public HashSet<string> Missing { get; } = [];

    /// <summary>Told of every node and the element that it stands for.</summary>
    public Action<Node, TemplateElement>? Made { get; init; }

    /// <summary>The nodes sleep: they are a model for copies.</summary>
    public Node Build(TemplateElement root)
    {
        var node = Node.Asleep();
        Make(node, root, SampleAttributes.Choose(root.Attributes, samples, 0), 0);
        _fields.Fill();
        node.Box!.RebuildNow();
        return node;
    }

    void MakeChildren(TemplateElement element, Node parent, int index)
    {
        foreach (var child in element.Children)
            if (child.Tag == "Animator") AddAnimator(child, parent);
            else if (child.Tag != "Sample") MakeCopies(child, parent, index);
            else if (IsPreview) MakeChildren(child, parent, index);
    }

    /// <summary>An element stands for several nodes when it has a count, in previews also when the code copies it.</summary>
    void MakeCopies(TemplateElement element, Node parent, int index)
    {
        bool isCopied = IsPreview && element["sample-count"] != null, isCounted = element["count"] != null;
        if (isCopied && samples == Samples.Empty) return;
        int count = CountOf(element, isCopied ? "sample-count" : "count");
        for (int i = 0; i < count; i++)
        {
            int own = isCopied || isCounted ? i : index;
            var attributes = SampleAttributes.Choose(element.Attributes, samples, own);
            if (isCounted && attributes.TryGetValue("name", out var name)) attributes["name"] = name + i;
            Make(new Node("", parent), element, attributes, own);
        }
    }

    int CountOf(TemplateElement element, string attribute)
    {
        if (element[attribute] is not { } text) return 1;
        if (TemplateValues.TryParse(text, out int count) && count is >= 0 and < 1000) return count;
        report(element.Wrong($"{attribute}=\"{text}\" is no number of nodes"));
        return 1;
    }

    void Make(Node node, TemplateElement element, OrderedDictionary<string, string> attributes, int index)
    {
        var name = attributes.GetValueOrDefault("name");
        // Without a name no search must find it by accident.
        node.Name = name ?? $"<{element.Tag}>";
        if (name != null) _fields.AddName(name, node);
        Made?.Invoke(node, element);

        var box = node.Add<Box>();
        var kind = TemplateElements.Find(element.Tag)!;
        var main = AddComponents(node, element, attributes, kind.Component);
        if (main is Image image) image.Plain = false;
        // The pivot may differ from the point by which the node is placed, so it comes behind it.
        foreach (var (attribute, text) in attributes.OrderBy(a => a.Key == "pivot"))
            if ((main != null && kind.Has(attribute) ? kind.Set(main, attribute, text) : TemplateElements.Common.Set(box, attribute, text)) is { } wrong)
                report(element.Wrong(wrong));
        MakeChildren(element, node, index);
        Settle(box, main);
    }

    /// <summary>Adds the component of the element, which it gives back, and those that it names.</summary>
    Component? AddComponents(Node node, TemplateElement element, OrderedDictionary<string, string> attributes, Type? type)
    {
        var names = TemplateAttributes.Words($"{attributes.GetValueOrDefault("component")} {attributes.GetValueOrDefault("controller")}");
        if (names.Length > 0) _fields.AddWall(node);
        var classes = new List<Type>();
        bool isWhole = !IsPreview;
        foreach (var name in names)
            if (TemplateTypes.Find(name) is not { } found)
            {
                Missing.Add(name);
                isWhole = false;
            }
            else if (!IsPreview) classes.Add(found);

        var components = new List<Component>();
        if (type != null)
        {
            // A component that derives from that of the element takes its place.
            int own = classes.FindIndex(type.IsAssignableFrom);
            components.Add(node.Add(own < 0 ? TemplateTypes.StandIn(type) : classes[own]));
            if (own >= 0) classes.RemoveAt(own);
        }
        foreach (var c in classes) components.Add(node.Add(c));
        _fields.AddComponents(element, components, isWhole);
        return type == null ? null : components[0];
    }

    /// <summary>What some elements need beyond their attributes.</summary>
    static void Settle(Box box, Component? main)
    {
        // An offset moves only where the box is not stretched.
        box.AnchoredPosition *= new Vector2(box.WidthRule.IsFill ? 0 : 1, box.HeightRule.IsFill ? 0 : 1);
        var placed = box.Pivot;
        if (main is Button) box.Pivot = new(.5f, .5f);
        // So the place of the content is the same from its anchor and in the space of the view: 0 at the start.
        if (main is ScrollView) box.Pivot = new(0, 1);
        if (placed != box.Pivot) box.Hold = placed;
        if (main is ScrollView scroll) HoldContent(scroll);
        // A figure stands on a point.
        if (main is Rig && box.WidthRule == Length.Own) box.WidthRule = 0;
        if (main is Rig && box.HeightRule == Length.Own) box.HeightRule = 0;
    }

    /// <summary>The content begins at the upper left corner; across the way that it scrolls it fills the view.</summary>
    static void HoldContent(ScrollView scroll)
    {
        if (scroll.Node.Children.FirstOrDefault(c => c.Box is { Loose: false })?.Box is not { } content) return;
        scroll.Content = content;
        content.Anchor = content.Pivot = new(0, 1);
        if (!scroll.Horizontal && !content.WidthRule.IsFill) content.WidthRule = Length.Fill();
        if (!scroll.Vertical && !content.HeightRule.IsFill) content.HeightRule = Length.Fill();
    }

    void AddAnimator(TemplateElement element, Node parent)
    {
        if (IsPreview) return;
        var animator = parent.Add<Animator>();
        animator.Clips = Clips.Read(element.Text, element.File, element.Line, tell: report);
        if (element["name"] is { } name) _fields.AddName(name, parent, animator);
    }
}

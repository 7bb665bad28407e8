using Brimwold.Engine;

namespace Brimwold.Content;

/// <summary>Templates name only what there is, and what they show has room.</summary>
static class TemplateChecks
{
    /// <summary>Styles, nested templates, pictures, attributes, values and the nodes of fields and animators exist.</summary>
    public static IEnumerable<Problem> Names()
    {
        var found = new OrderedDictionary<Problem, bool>();
        var unwritten = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var file in Files())
            try
            {
                var written = TemplateFile.Read(file)!.Root;
                if (!Templates.IsStyles(file))
                {
                    var missing = Build(file, problem => found[problem] = true);
                    if (!ReleaseFiles.IsTool(file)) unwritten.UnionWith(missing);
                }
                else foreach (var style in written.Children.GroupBy(s => s["name"]).SelectMany(same => same.Skip(1)))
                    found[style.Wrong($"there are two styles {style["name"]}")] = true;
            }
            catch (ContentException e) { found[e.Problem] = true; }
        if (unwritten.Count > 0) Log.Warning($"{unwritten.Count} components of templates have no class yet: {string.Join(' ', unwritten)}");
        return found.Keys;
    }

    /// <summary>With the examples of previews, rows hold their children and boxes their texts.</summary>
    public static IEnumerable<Problem> Room()
    {
        TableTexts.Open(Assets.Files!);
        Texts.Find = LanguageTexts.Instance.Find;
        var elements = new Dictionary<Node, TemplateElement>();
        var roots = new List<Node>();
        foreach (var file in Files())
            if (!Templates.IsStyles(file) && new TemplateResolver(Templates.Styles, _ => { }).Resolve(file) is { } tree)
                roots.Add(new TemplateBuilder(Samples.Full, _ => { }) { Made = elements.Add }.Build(tree));

        var found = new OrderedDictionary<TemplateElement, Problem>();
        foreach (var language in LanguageManager.LanguageInfos.Values.Select(static info => info.Column).Where(Fonts.Has))
        {
            Texts.Language = language;
            foreach (var (node, _) in elements)
                if (node.Get<Text>() is { Key: not null }) node.Box!.Invalidate();
            foreach (var root in roots)
            {
                root.Box!.RebuildNow();
                Look(root, language);
            }
        }
        return found.Values;

        void Look(Node node, string language)
        {
            if (!node.Active) return;
            if (Complaint(node) is { } text) found.TryAdd(elements[node], elements[node].Wrong($"{node.Name}: {text} ({language})"));
            foreach (var child in node.Children) Look(child, language);
        }
    }

    /// <summary>Builds a template for previews and as the game does; gives the names of classes that nobody has written.</summary>
    static HashSet<string> Build(string file, Action<Problem> report)
    {
        var tree = new TemplateResolver(Templates.Styles, report).Resolve(file)!;
        if (tree.Tag == "Window" && tree.Children.Count(c => c.Tag is not ("Sample" or "Animator")) != 1) report(tree.Wrong("a Window has exactly one child"));
        new TemplateBuilder(Samples.Full, report).Build(tree);
        var builder = new TemplateBuilder(Samples.None, report);
        foreach (var animator in builder.Build(tree).AllBelow<Animator>(inactive: true))
            foreach (var name in animator.Clips?.Targets ?? [])
                if (name != "." && animator.Node.FindBelow(name) == null) report(tree.Wrong($"there is no \"{name}\" for the animator on {animator.Node} to move"));
        return builder.Missing;
    }

    static string? Complaint(Node node)
    {
        if (node.Get<Text>() is { Layout: { Fits: false } layout })
            return $"the text takes {layout.Width:0} × {layout.Height:0} in {layout.Room.X:0} × {layout.Room.Y:0} at size {layout.Px:0}";
        int axis = node.Get<Arrangement>() switch { null => -1, Row => 0, _ => 1 };
        return axis >= 0 && node.Box!.Excess(axis) is > 1 and var excess ? $"the content is {excess:0} too {(axis == 0 ? "wide" : "high")}" : null;
    }

    static IEnumerable<string> Files() => ContentFiles.Of("ui", ".xml").Select(file => file[..^4]);
}

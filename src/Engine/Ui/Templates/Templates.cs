namespace Brimwold.Engine;

/// <summary>What all templates share: the styles, and the notice that a file was edited while the program runs.</summary>
public static class Templates
{
    static readonly HashSet<string> Told = [];
    static Lazy<Dictionary<string, TemplateElement>> _styles = new(ReadStyles);

    /// <summary>A template or style was edited; whatever is created from now on looks like it.</summary>
    public static event Action? Edited;

    internal static IReadOnlyDictionary<string, TemplateElement> Styles => _styles.Value;

    /// <summary>Grows with every edit: what was made from an older one is out of date.</summary>
    internal static int Edition { get; private set; }

    public static bool IsStyles(string file) => file.StartsWith("ui/styles", StringComparison.Ordinal);

    internal static void Open() => Assets.Changed += OnChanged;

    internal static void Close()
    {
        Edited = null;
        Renew();
    }

    /// <summary>With the first place only: what a broken style does to a hundred windows is one fault. The check of the content names all places.</summary>
    internal static void Tell(Problem problem)
    {
        lock (Told)
            if (!Told.Add(problem.Text)) return;
        Log.Error(problem.ToString());
    }

    static void Renew()
    {
        lock (Told) Told.Clear();
        Edition++;
        _styles = new(ReadStyles);
    }

    static void OnChanged(string file)
    {
        if (!file.StartsWith("ui/", StringComparison.Ordinal) || !file.EndsWith(".xml", StringComparison.Ordinal)) return;
        Renew();
        Guard.Tell(Edited);
    }

    /// <summary>From ui/styles.xml and ui/styles.*.xml; a later file wins.</summary>
    static Dictionary<string, TemplateElement> ReadStyles()
    {
        var all = new Dictionary<string, TemplateElement>();
        foreach (var file in (Assets.Files?.List("ui") ?? []).Where(IsStyles).OrderBy(f => f != "ui/styles.xml"))
            foreach (var style in Assets.Load<TemplateFile>(Path.ChangeExtension(file, null))?.Root.Children ?? [])
                all[style["name"] ?? ""] = style;
        return all;
    }
}

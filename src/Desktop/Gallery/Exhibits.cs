using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>All that the content has to show.</summary>
static class Exhibits
{
    /// <summary>In which a window comes to rest.</summary>
    const float Settling = .5f;

    public static IEnumerable<Exhibit> All(IFileSource content) => Templates(content).Concat(Figures(content)).Concat(Kinds(content)).Concat(Effects(content));

    static IEnumerable<Exhibit> Templates(IFileSource content) =>
        from file in content.List("ui")
        where file.EndsWith(".xml") && !Engine.Templates.IsStyles(file)
        let path = file[..^4]
        select new Exhibit(path, () => Preview.Open("UI/" + path[3..]).Content, Settling);

    static IEnumerable<Exhibit> Figures(IFileSource content) =>
        from file in content.List("rigs")
        where file.EndsWith(".svg")
        select new Exhibit(file[..^4], () => Film.Figure(file[5..^4]), Film.Seconds);

    /// <summary>All monsters of a kind side by side: no two of them may be taken for one another.</summary>
    static IEnumerable<Exhibit> Kinds(IFileSource content) =>
        from file in content.List("rigs")
        where file.EndsWith(".svg") && file[5] == 'm' && char.IsAsciiDigit(file[6])
        group file[5..^4] by file[6] into kind
        select new Exhibit($"monsters/{kind.Key}", () => Film.Figures([.. kind]), Film.Seconds);

    static IEnumerable<Exhibit> Effects(IFileSource content) =>
        from row in Csv.Parse(content.ReadText(EffectSeries.Table)!).Rows
        select new Exhibit($"art/{row["folder"]}/{row["name"]}", () => Film.Effect(row["name"]), Film.Seconds);
}

using Brimwold.Engine;
using static Brimwold.Content.TableSources;

namespace Brimwold.Content;

/// <summary>What nobody asks for goes.</summary>
static class UseChecks
{
    public static IEnumerable<Problem> Names()
    {
        // Content that lies alone cannot tell what the game asks for.
        if (FindCode() is not { } code) yield break;
        var asked = new AskedNames(code);
        foreach (var (kind, folder, extension) in ContentFiles.Kinds)
            foreach (var path in ContentFiles.Of(folder, extension))
                if (!Templates.IsStyles(path) && !asked.Has(Path.GetFileNameWithoutExtension(path))) yield return new(path, 0, 0, $"nobody asks for this {kind}");
        foreach (var (name, style) in Templates.Styles)
            if (!asked.Has(name)) yield return style.Wrong($"nobody asks for style {name}");
        foreach (var path in ContentFiles.Of("rigs", ".svg"))
            if (Skeleton.Get(Path.GetFileNameWithoutExtension(path)) is { } figure)
                foreach (var name in figure.Skins.Concat(figure.Clips.All.Select(static clip => clip.Name)))
                    if (!asked.Has(name)) yield return new(path, 0, 0, $"nobody asks for {name}");
        foreach (var text in Rows("Language"))
            if (!asked.Has(text.Cells[0]) && !asked.Has(text.Cells[1])) yield return Wrong(text, "id", $"nobody asks for text {text.Cells[0]} {text.Cells[1]}".Trim());
    }

    static string? FindCode()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Path.Combine(folder.FullName, "src") is var code && Directory.Exists(Path.Combine(code, "Game"))) return code;
        return null;
    }
}

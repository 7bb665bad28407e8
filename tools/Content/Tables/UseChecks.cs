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
        foreach (var path in ContentFiles.Of("art", ".svg"))
            if (!asked.Has(Path.GetFileNameWithoutExtension(path))) yield return new(path, 0, 0, "nobody asks for this picture");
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

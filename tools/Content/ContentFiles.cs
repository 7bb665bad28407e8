using Brimwold.Engine;

namespace Brimwold.Content;

/// <summary>Finds what the checks look at.</summary>
static class ContentFiles
{
    /// <summary>What is authored, and where it lies.</summary>
    public static readonly (string Name, string Folder, string Extension)[] Kinds =
        [("picture", "art", ".svg"), ("figure", "rigs", ".svg"), ("sound", "sounds", ".ogg"), ("template", "ui", ".xml")];

    /// <param name="extension">With its dot.</param>
    public static IEnumerable<string> Of(string folder, string extension) => Assets.Files!.List(folder).Where(path => path.EndsWith(extension, StringComparison.Ordinal));

    /// <summary>Of all templates, as they are written; those that cannot be read have none.</summary>
    public static IEnumerable<TemplateElement> TemplateElements() =>
        Of("ui", ".xml").SelectMany(path => Assets.Load<TemplateFile>(path[..^4])?.Root.WithAllBelow() ?? []);
}

/*
 * Writes one text file with the licences of the packages to which the given paths belong. Each
 * path is followed upwards to the folder of its package, whose .nuspec tells title, authors and
 * licence. A package gives its own licence files or, lacking these, a standard text embedded in
 * this assembly. Texts that are equal to the letter are printed once, under the titles of all
 * packages that share them. The file is written last, so a missing licence throws before anything
 * is put there.
 */
using System.Reflection;
using System.Text;
using System.Xml.Linq;

namespace Brimwold.Content;

/// <summary>The licences of all that a release brings along, put together from what the packages bring or name.</summary>
static class Licences
{
    /// <summary>What a package keeps to itself: the licence of the library inside it, and where the source of that lies.</summary>
    static readonly Dictionary<string, (string Licence, string Source)> Inside = new()
    {
        ["MonoGame.Library.OpenAL"] = ("LGPL-2.0", "OpenAL Soft, https://github.com/kcat/openal-soft"),
    };

    /// <param name="shipped">Files or folders of packages.</param>
    /// <exception cref="InvalidDataException">Something would be shipped without its licence.</exception>
    public static void Write(string target, IEnumerable<string> shipped)
    {
        // Many shipped files lead to the same folder, so doubles go before packages are read;
        // sorting makes the result independent of the order in the list.
        var packages = shipped.Select(FindPackage).Distinct().Order().Select(static folder => new Package(folder)).ToList();
        var text = new StringBuilder("Brimwold brings along the work of others. These are their licences.\n");
        foreach (var same in packages.SelectMany(static package => package.Texts().Select(text => (package.Title, Text: text))).GroupBy(static pair => pair.Text))
            text.Append($"\n{new string('=', 80)}\n{string.Join('\n', same.Select(static pair => pair.Title))}\n{new string('-', 80)}\n{same.Key}\n");
        File.WriteAllText(target, text.ToString());
    }

    /// <summary>
    /// Climbs from the path itself, which may already be the folder, until a folder holds a
    /// .nuspec; above the root the parent is null and the search fails.
    /// </summary>
    static string FindPackage(string path)
    {
        for (string? folder = path; folder != null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(folder) && Directory.EnumerateFiles(folder, "*.nuspec").Any()) return folder;
        throw new InvalidDataException($"{path} belongs to no package, so nobody knows its licence");
    }

    /// <summary>
    /// The name of the licence is also the name of the embedded resource.
    /// </summary>
    static string Standard(string licence)
    {
        using var text = Assembly.GetExecutingAssembly().GetManifestResourceStream(licence) ?? throw new InvalidDataException($"the text of the licence {licence} is missing in tools/Content/Licences");
        return new StreamReader(text).ReadToEnd().Trim();
    }

    sealed class Package
    {
        readonly string _folder;
        readonly Dictionary<string, string> _about;

        public Package(string folder)
        {
            _folder = folder;
            // The first element below the root holds the facts. They are kept by local name, as
            // the XML namespace would otherwise be part of each key.
            var about = XDocument.Load(Directory.EnumerateFiles(folder, "*.nuspec").First()).Root!.Elements().First();
            _about = about.Elements().ToDictionary(static element => element.Name.LocalName, static element => element.Value.Trim());
        }

        public string Title => $"{_about["id"]} {_about["version"]}";

        string Copyright => _about.GetValueOrDefault("copyright") is { Length: > 0 } told ? told : $"Copyright (c) {_about["authors"]}";

        /// <summary>
        /// Line ends and outer blanks are evened out, or equal licences would not fall into one
        /// group. A library listed in Inside adds its text to that of the package and does not
        /// replace it.
        /// </summary>
        public IEnumerable<string> Texts()
        {
            var files = Directory.EnumerateFiles(_folder).Where(static file => Path.GetFileName(file).ToUpperInvariant() is var name
                && (name.StartsWith("LICENSE", StringComparison.Ordinal) || name.StartsWith("THIRD-PARTY", StringComparison.Ordinal))).Order().ToList();
            foreach (var file in files) yield return File.ReadAllText(file).ReplaceLineEndings("\n").Trim();
            if (files.Count == 0) yield return Standard(_about["license"]).Replace("{copyright}", Copyright);
            if (Inside.TryGetValue(_about["id"], out var inside)) yield return $"{inside.Source}\n\n{Standard(inside.Licence)}";
        }
    }
}

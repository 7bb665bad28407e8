using System.Text;
using Brimwold.Engine;

namespace Brimwold.Content;

/// <summary>The content as releases carry it: tables in the form that the game reads, in place of their sources, and no tools of developers.</summary>
sealed class ReleaseFiles(IFileSource files) : IFileSource
{
    static readonly string[] Sources = ["tables/", "text/"];

    readonly TableTexts _tables = new(files);

    public event Action<string>? Changed { add { } remove { } }

    public IEnumerable<string> List(string folder) =>
        [.. files.List(folder).Where(path => !Sources.Any(source => path.StartsWith(source, StringComparison.Ordinal)) && !IsTool(path)), .. TableList.All.Select(table => $"{BasicCsv.Folder}{table.Name}.bytes")];

    public long Stamp(string path) => files.Stamp(path);

    public Stream? Open(string path) => path.StartsWith(BasicCsv.Folder, StringComparison.Ordinal)
        ? new MemoryStream(Encoding.UTF8.GetBytes(TextCipher.Encrypt(_tables.Read(Path.ChangeExtension(path, null))!)))
        : files.Open(path);

    /// <summary>They say so in their names.</summary>
    public static bool IsTool(string path) => path.StartsWith("ui/", StringComparison.Ordinal) && Path.GetFileName(path).Contains("debug", StringComparison.OrdinalIgnoreCase);
}

/*
 * Lays changed cells over another file source without touching its files. Open rewrites a table
 * with edits in memory; listings, stamps and the other files come from the source beneath.
 */
using Brimwold.Engine;

namespace Brimwold.Content.Tests;

/// <summary>A cell of a table with another value.</summary>
sealed record Edit(string File, string Key, string Column, string Value);

/// <summary>The game's own content with a few cells changed.</summary>
sealed class EditedFiles(IFileSource files, params Edit[] edits) : IFileSource
{
    public event Action<string>? Changed { add { } remove { } }

    public IEnumerable<string> List(string folder) => files.List(folder);
    public long Stamp(string path) => files.Stamp(path);

    public Stream? Open(string path)
    {
        var mine = edits.Where(edit => edit.File == path).ToList();
        if (mine.Count == 0) return files.Open(path);
        var table = Csv.Parse(files.ReadText(path)!);
        var text = new StringWriter { NewLine = "\n" };
        text.WriteLine(Write(table.Columns));
        // The key is compared with the first cell as the source has it, so even an id can be
        // edited. An empty value counts as an edit, and an edit that meets no cell is ignored.
        foreach (var row in table.Rows)
            text.WriteLine(Write(table.Columns.Select(column => mine.Find(edit => edit.Key == row.Cells[0] && edit.Column == column)?.Value ?? row[column])));
        return new MemoryStream(System.Text.Encoding.UTF8.GetBytes(text.ToString()));
    }

    /// <summary>
    /// Quoting keeps a value such as 2,75|5 in one cell; quotes inside are doubled.
    /// </summary>
    static string Write(IEnumerable<string> cells) => string.Join(',', cells.Select(cell => $"\"{cell.Replace("\"", "\"\"")}\""));
}

/*
 * Reads the table descriptions from the resources embedded in this assembly, once and on first
 * use, and serves them by name.
 */
using System.Reflection;

namespace Brimwold;

/// <summary>The descriptions of all tables.</summary>
public static class TableList
{
    static readonly Lazy<Dictionary<string, TableDescription>> Tables = new(() =>
    {
        var data = Assembly.GetExecutingAssembly();
        // Ordinal order keeps the sequence of the pages the same under any culture. A table name
        // that occurs twice throws.
        return data.GetManifestResourceNames().Order(StringComparer.Ordinal).SelectMany(page =>
        {
            using var reader = new StreamReader(data.GetManifestResourceStream(page)!);
            return TableDescription.Read(reader.ReadToEnd());
        }).ToDictionary(table => table.Name);
    });

    public static IReadOnlyCollection<TableDescription> All => Tables.Value.Values;
    public static TableDescription? Find(string name) => Tables.Value.GetValueOrDefault(name);
}

using System.Globalization;

namespace Brimwold;

/// <summary>What all tables have in common: rows by the text of their first cell, and in the order of the file.</summary>
public abstract class CsvTable<TRow> : BasicCsv where TRow : class
{
    readonly Dictionary<string, TRow> _dict = [];
    readonly List<TRow> _all = [];
    readonly int _columns;

    protected CsvTable(string name, int columns)
    {
        Path = $"{Folder}{name}.bytes";
        _columns = columns;
    }

    public override void AnalysisCsv(List<string> lines, Action? callback)
    {
        foreach (var line in lines)
        {
            var cells = PackedTable.ReadRow(line);
            if (cells.Length < _columns) throw new FormatException($"{Path}: {cells.Length} cells instead of {_columns}: {line}");
            CustomerRowHandler(cells[0], Read(cells));
        }
        callback?.Invoke();
    }

    /// <summary>Files a row; a key that is already there throws.</summary>
    public virtual void CustomerRowHandler(string key, TRow row)
    {
        _dict.Add(key.Trim(), row);
        _all.Add(row);
    }

    public override bool Has(string key) => _dict.ContainsKey(key);

    public TRow? GetRowByKey(string key) => _dict.GetValueOrDefault(key);

    public TRow? GetRowByKey(int id)
    {
        Span<char> text = stackalloc char[11];
        id.TryFormat(text, out int length, default, CultureInfo.InvariantCulture);
        return _dict.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text[..length], out var row) ? row : null;
    }

    public TRow? GetRowByKey(params object[] uniKeys) => GetRowByKey(string.Join("&&", uniKeys));

    /// <summary>All rows in the order of the file, to be read only.</summary>
    public List<TRow> GetTable() => _all;

    protected abstract TRow Read(string[] cells);
}

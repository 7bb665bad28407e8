using System.Globalization;

namespace Brimwold;

/// <summary>What all tables have in common: rows by the text of their first cell, and in the order of the file.</summary>
public abstract class CsvTable<TRow> : BasicCsv where TRow : class
{
    readonly Dictionary<string, TRow> _dict = [];
    readonly List<TRow> _all = [];
    readonly int _columns;
    int _row;

    protected CsvTable(string name, int columns)
    {
        Path = $"{Folder}{name}.bytes";
        _columns = columns;
    }

    public override void AnalysisCsv(List<string> lines, Action? callback)
    {
        DataLog.Place = () => PlaceOf(Path.Split('.')[0], _row);
        try { for (_row = 0; _row < lines.Count; _row++) Add(PackedTable.ReadRow(lines[_row])); }
        finally { DataLog.Place = null; }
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

    void Add(string[] cells)
    {
        if (cells.Length < _columns) DataLog.Error($"{cells.Length} cells instead of {_columns}. The row is left out");
        else if (Has(cells[0])) DataLog.Error($"The key {cells[0]} stands there twice. The second row is left out");
        else
            try { CustomerRowHandler(cells[0], ReadWhatCanBeRead(cells)); }
            // A second key of an extended table.
            catch (ArgumentException e) { DataLog.Error(e.Message); }
    }

    /// <summary>A cell that cannot be read counts as empty.</summary>
    TRow ReadWhatCanBeRead(string[] cells)
    {
        try { return Read(cells); }
        catch (Exception) { }
        for (int i = 0; i < _columns; i++)
        {
            var alone = new string[cells.Length];
            Array.Fill(alone, "");
            alone[i] = cells[i];
            try { Read(alone); }
            catch (Exception e)
            {
                DataLog.Error($"{TableList.Find(typeof(TRow).Name[..^"Row".Length])?.Columns[i].Name} cannot be read and counts as empty: {e.Message}");
                cells[i] = "";
            }
        }
        return Read(cells);
    }
}

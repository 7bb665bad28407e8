using Pellack.Framework.Utility.Readers;

namespace Brimwold;

/// <summary>A table of the game's data. It is loaded once and then only read.</summary>
public abstract class BasicCsv
{
    /// <summary>Where packaged tables lie.</summary>
    public const string Folder = "CsvData/DynamicCsv/";

    /// <summary>Resource path, with extension.</summary>
    public virtual string Path { get; set; } = "";

    /// <summary>Tells people where a row was written, counted from 0.</summary>
    private protected Func<string, int, string> PlaceOf { get; private set; } = CsvReader.PackedPlace;

    /// <summary>Fills the table. What cannot be read of it is left out, and told in a line: the game goes on without it.</summary>
    /// <param name="source">Null for that of the game.</param>
    public void InitCsv(Action? action, TableSource? source = null)
    {
        bool isDownloaded = false;
        bool Accept(string text) => isDownloaded = IsWhole(text);
        try
        {
            CsvReader.ReadCsv(Path, text =>
            {
                if (!isDownloaded) PlaceOf = CsvReader.PlaceOf;
                Load(text, action);
            }, Accept, source);
        }
        catch (Exception e) when (e is FileNotFoundException or FormatException) { DataLog.Error(e.Message); }
    }

    /// <summary>Adds the rows of these lines, then calls back.</summary>
    public abstract void AnalysisCsv(List<string> lines, Action? callback);

    /// <summary>Whether there is a row with this key.</summary>
    public abstract bool Has(string key);

    void Load(string text, Action? action)
    {
        var lines = CsvReader.ToListWithDeleteFirstLines(text, PackedTable.HeaderLines) ?? throw new FormatException($"{Path} has no header");
        AnalysisCsv(lines, action);
    }

    /// <summary>Whether the text would load without a complaint.</summary>
    bool IsWhole(string text)
    {
        int errors = DataLog.Errors;
        try { ((BasicCsv)Activator.CreateInstance(GetType())!).Load(text, null); }
        catch (Exception e) { DataLog.Error($"{Path}: {e.Message}"); }
        return DataLog.Errors == errors;
    }
}

using Pellack.Framework.Utility.Readers;

namespace Brimwold;

/// <summary>A table of the game's data. It is loaded once and then only read.</summary>
public abstract class BasicCsv
{
    /// <summary>Where packaged tables lie.</summary>
    public const string Folder = "CsvData/DynamicCsv/";

    /// <summary>Resource path, with extension.</summary>
    public virtual string Path { get; set; } = "";

    /// <summary>Fills the table; a text that is damaged throws.</summary>
    public void InitCsv(Action? action) => CsvReader.ReadCsv(Path, text => Load(text, action), IsWhole);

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

namespace Brimwold;

/// <summary>The tables in use, by the name of their class. Before they are loaded they are there, but empty.</summary>
public static class CsvFunctions
{
    static readonly Dictionary<string, BasicCsv> _csvBasics = [];

    static CsvFunctions() => Renew();

    public static void RegisterCsv(string key, BasicCsv basicCsv) => _csvBasics.TryAdd(key, basicCsv);

    public static T GetCsv<T>(string name) where T : BasicCsv => (T)_csvBasics[name];

    /// <summary>Puts new, empty tables in the place of those that are there.</summary>
    internal static IEnumerable<BasicCsv> Renew()
    {
        _csvBasics.Clear();
        foreach (var (name, table) in CsvAssistant.CreateAll()) RegisterCsv(name, table);
        return _csvBasics.Values;
    }
}

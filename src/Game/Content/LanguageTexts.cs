using System.Reflection;

namespace Brimwold;

/// <summary>The texts of the game by their key or number, in the language that the engine speaks. What there is none of is null.</summary>
public sealed class LanguageTexts : CInstance<LanguageTexts>
{
    readonly Dictionary<string, PropertyInfo?> _columns = [];

    /// <summary>The first windows speak before the tables are loaded.</summary>
    TableSet? _early = new(TableSource.Packaged);

    LanguageCsvPlus Rows => Table<LanguageCsvPlus>(CsvAssistant.GetLanguageCsv);
    LanguageCNCsvPlus Replacements => Table<LanguageCNCsvPlus>(CsvAssistant.GetLanguageCNCsv);

    /// <summary>Reads them in the background, since the first label would wait for all.</summary>
    public void Prepare() => Task.Run(() => (Rows, Replacements));

    /// <summary>For labels, which know a text by either.</summary>
    public string? Find(string key)
    {
        _ = int.TryParse(key, out int id);
        return FindReplacement(key) ?? FindReplacement(id) ?? FindText(key) ?? FindText(id);
    }

    public string? FindText(string key) => Read(Rows.GetLanguageRowByKey(key));
    public string? FindText(int id) => Read(Rows.GetLanguageRowByID(id));

    // These take the place of the others, and are the same in every language.
    public string? FindReplacement(string key) => Replacements.GetLanguageRowByKey(key)?.CN_s;
    public string? FindReplacement(int id) => Replacements.GetLanguageRowByID(id)?.CN_s;

    string? Read(LanguageRow? row)
    {
        if (row == null) return null;
        if (!_columns.TryGetValue(Texts.Language, out var column)) _columns[Texts.Language] = column = typeof(LanguageRow).GetProperty(Texts.Language);
        return (string?)column?.GetValue(row);
    }

    T Table<T>(Func<BasicCsv> loaded) where T : BasicCsv, new()
    {
        if (CsvAssistant.IsLoaded) _early = null;
        return _early?.Get<T>() ?? (T)loaded();
    }
}

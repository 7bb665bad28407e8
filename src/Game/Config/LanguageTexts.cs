using System.Reflection;

namespace Brimwold;

/// <summary>The texts of the game by their key or number, in the language that the engine speaks.</summary>
public sealed class LanguageTexts
{
    readonly Dictionary<string, PropertyInfo?> _columns = [];

    /// <summary>The first windows speak before the tables are loaded.</summary>
    TableSet? _early = new();

    /// <summary>Null when there is no such text.</summary>
    public string? Find(string key)
    {
        if (CsvAssistant.IsLoaded) _early = null;
        var table = _early?.Get<LanguageCsvPlus>() ?? CsvAssistant.AsPlus<LanguageCsvPlus>(CsvAssistant.GetLanguageCsv())!;
        return (table.GetLanguageRowByKey(key) ?? table.GetRowByKey(key)) is { } row ? (string?)Column(Texts.Language)?.GetValue(row) : null;
    }

    PropertyInfo? Column(string language)
    {
        if (!_columns.TryGetValue(language, out var column)) _columns[language] = column = typeof(LanguageRow).GetProperty(language);
        return column;
    }
}

/*
 * Passes lookups by key or number to LanguageManager, and turns a JSON object of attributes into
 * lines, where each property name is both the key of the attribute's row and that of its text.
 */
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>Texts by their key or number.</summary>
public static class MultiLanguageAssistant
{
    public static string GetLanguage(string key, params object?[] args) => LanguageManager.Instance.GetLanguageByTID(key, args);
    public static string GetLanguage(int id, params object?[] args) => LanguageManager.Instance.GetLanguageByID(id, args);

    /// <summary>Empty for 0.</summary>
    public static string GetMultiLanguageById(int id) => id == 0 ? "" : GetLanguage(id);

    public static string GetAttributeMultiLanguageString(TalentRow row) => GetAttributeMultiLanguageString(row.Value);

    /// <summary>A line for each attribute with its value.</summary>
    public static string GetAttributeMultiLanguageString(JsonObject? attributes) => string.Join("\n", (attributes ?? []).Select(attribute =>
    {
        var row = CsvAssistant.GetAttributeCsv().GetRowByKey(attribute.Key);
        // An attribute without a row still gets its line, with type 0 and not as a percentage.
        return GetLanguage(attribute.Key, TalentCsvPlus.ToObjectString(row?.Type ?? 0, row?.ShowPercent ?? false, attribute.Value!));
    }));
}

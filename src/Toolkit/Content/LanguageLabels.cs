namespace Brimwold;

/// <summary>Labels and texts by number or key.</summary>
public static class LanguageLabels
{
    extension(LanguageManager)
    {
        /// <summary>What a row says in a language; empty in one that the game does not speak.</summary>
        public static string GetRowText(LanguageRow row, LanguageType language) =>
            LanguageManager.LanguageInfos.TryGetValue(language, out var info) ? (string)typeof(LanguageRow).GetProperty(info.Column)!.GetValue(row)! : "";
    }

    extension(MultiLanguageAssistant)
    {
        // A label keeps up with the language; without a text it is empty.
        public static void SetMultiLanguageById(Text label, int id) => MultiLanguageAssistant.SetMultiLanguageByKey(label, id == 0 ? null : $"{id}");

        public static void SetMultiLanguageByKey(Text label, string? key)
        {
            if (string.IsNullOrEmpty(key)) label.Value = "";
            else label.Key = key;
        }

        public static string GetMultiLanguageString(string key, params object?[] args) => MultiLanguageAssistant.GetLanguage(key, args);
        public static string GetMultiLanguageString(int id, params object?[] args) => MultiLanguageAssistant.GetLanguage(id, args);
    }
}

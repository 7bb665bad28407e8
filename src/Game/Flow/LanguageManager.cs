namespace Brimwold;

/// <summary>The language in which the game speaks, and its texts.</summary>
public sealed partial class LanguageManager : SingleClass<LanguageManager>
{
    public LanguageType CurrentLanguage { get; private set; } = LanguageType.ChineseSimplified;

    /// <summary>The text of a key in the current language, with the arguments in their places; empty when there is none.</summary>
    public string GetLanguageByTID(string tid, params object?[] args)
    {
        if (Texts.Find?.Invoke(tid) is { } text) return string.Format(text, args);
        GLog.LogError($"GetLanguageByTID TID:[{tid}] is not invalid.");
        return "";
    }

    /// <summary>The same by the number of the text.</summary>
    public string GetLanguageByID(int id, params object?[] args) => GetLanguageByTID(id.ToString(), args);
}

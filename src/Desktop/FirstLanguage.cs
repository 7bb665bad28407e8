using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>The game greets everybody in Chinese until a language is stored; here the first start stores the player's own.</summary>
public static class FirstLanguage
{
    /// <param name="column">What the command line asks for, in place of the system's.</param>
    public static void Store(string? column)
    {
        var stored = PlayerPrefsManager.Instance.Language;
        if (stored.Value >= 0) return;
        var asked = LanguageManager.LanguageInfos.FirstOrDefault(info => info.Value.Column == column);
        stored.SetValue((int)(asked.Value != null ? asked.Key : Of(Device.Language)));
    }

    /// <summary>English for whoever speaks none of ours.</summary>
    /// <param name="locale">As "de-AT" or "zh-Hant-HK".</param>
    public static LanguageType Of(string locale)
    {
        var parts = locale.Split('-');
        if (parts[0] == "zh") return parts.Any(part => part is "Hant" or "TW" or "HK" or "MO") ? LanguageType.ChineseTraditional : LanguageType.ChineseSimplified;
        return LanguageManager.LanguageInfos.FirstOrDefault(info => info.Value.Code == parts[0], new(LanguageType.English, null!)).Key;
    }
}

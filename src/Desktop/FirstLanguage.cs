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
        stored.SetValue((int)(asked.Value != null ? asked.Key : LanguageManager.SystemLanguage));
    }
}

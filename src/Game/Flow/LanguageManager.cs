namespace Brimwold;

/// <summary>The language in which the game speaks, and its texts.</summary>
public sealed partial class LanguageManager : SingleClass<LanguageManager>
{
    /// <summary>By their numbers: the column of the texts, and the code by which others know the language.</summary>
    static readonly (string Column, string Code)[] Languages =
    [
        ("EN", "en"), ("ESP", "es"), ("CN_s", "zh-CN"), ("CN_t", "zh-TW"), ("JPN", "ja"), ("FRA", "fr"), ("GER", "de"), ("ITA", "it"), ("RUS", "ru"),
        ("KSA", "ar"), ("KOR", "ko"), ("VIE", "vi"), ("INA", "id"), ("POR", "pt"), ("THA", "th"), ("TUR", "tr"),
    ];

    /// <summary>That of this run; <see cref="SetLanguage"/> also keeps it.</summary>
    public LanguageType CurrentLanguage
    {
        get => (LanguageType)Array.FindIndex(Languages, l => l.Column == Texts.Language);
        private set => Texts.Language = Languages[(int)value].Column;
    }

    public override void Awake()
    {
        int stored = PlayerPrefsManager.Instance.Language.Value;
        SetLanguage(stored < 0 ? LanguageType.ChineseSimplified : (LanguageType)stored);
    }

    public void SetLanguage(LanguageType language)
    {
        if (!Enum.IsDefined(language)) return;
        CurrentLanguage = language;
        PlayerPrefsManager.Instance.Language.SetValue((int)language);
        QevGame.Event.PushEvent(EventType.Global_LanguageUpdate);
    }

    public string GetLanguageCode() => Languages[(int)CurrentLanguage].Code;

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

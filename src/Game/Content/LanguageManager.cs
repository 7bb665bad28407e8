namespace Brimwold;

/// <summary>The language in which the game speaks, and its texts.</summary>
public sealed partial class LanguageManager : SingleClass<LanguageManager>
{
    /// <summary>All languages, in the order in which the player sees them.</summary>
    public static readonly OrderedDictionary<LanguageType, LanguageInfo> LanguageInfos = new()
    {
        [LanguageType.English] = new("EN", "en", "English"),
        [LanguageType.ChineseSimplified] = new("CN_s", "zh-CN", "简体中文"),
        [LanguageType.ChineseTraditional] = new("CN_t", "zh-TW", "繁體中文"),
        [LanguageType.Korean] = new("KOR", "ko", "한국어"),
        [LanguageType.Japanese] = new("JPN", "ja", "日本語"),
        [LanguageType.French] = new("FRA", "fr", "Français"),
        [LanguageType.German] = new("GER", "de", "Deutsch"),
        [LanguageType.Spanish] = new("ESP", "es", "Español"),
        [LanguageType.Portuguese] = new("POR", "pt", "Português"),
        [LanguageType.Indonesian] = new("INA", "id", "Bahasa Indonesia"),
        [LanguageType.Russian] = new("RUS", "ru", "русский"),
        [LanguageType.Arabic] = new("KSA", "ar", "العربية"),
        [LanguageType.Thai] = new("THA", "th", "ไทย"),
        [LanguageType.Vietnamese] = new("VIE", "vi", "Tiếng việt"),
        [LanguageType.Italian] = new("ITA", "it", "Italiano"),
        [LanguageType.Turkish] = new("TUR", "tr", "Türkçe"),
    };

    /// <summary>Of the device.</summary>
    public static LanguageType SystemLanguage => Of(Device.Language);

    /// <summary>That of this run; <see cref="SetLanguage"/> also keeps it.</summary>
    public LanguageType CurrentLanguage => LanguageInfos.First(info => info.Value.Column == Texts.Language).Key;

    /// <summary>The side at which the lines of a longer text begin.</summary>
    public Align LineStart => CurrentLanguage == LanguageType.Arabic ? Align.Right : Align.Left;

    public override void Awake()
    {
        int stored = PlayerPrefsManager.Instance.Language.Value;
        SetLanguage(stored < 0 ? LanguageType.ChineseSimplified : (LanguageType)stored);
    }

    /// <summary>All that stands on the screen speaks it when this returns.</summary>
    public void SetLanguage(LanguageType language)
    {
        if (!LanguageInfos.TryGetValue(language, out var info)) return;
        Texts.Language = info.Column;
        PlayerPrefsManager.Instance.Language.SetValue((int)language);
        QevGame.Event.PushEvent(EventType.Global_LanguageUpdate);
    }

    /// <summary>English for whoever speaks none of ours.</summary>
    /// <param name="locale">As "de-AT" or "zh-Hant-HK".</param>
    public static LanguageType Of(string locale)
    {
        var parts = locale.Split('-');
        if (parts[0] == "zh") return parts.Any(part => part is "Hant" or "TW" or "HK" or "MO") ? LanguageType.ChineseTraditional : LanguageType.ChineseSimplified;
        return LanguageInfos.FirstOrDefault(info => info.Value.Code == parts[0], new(LanguageType.English, null!)).Key;
    }

    public string GetLanguageCode() => LanguageInfos[CurrentLanguage].Code;
    public string GetLanguageName(LanguageType language) => LanguageInfos[language].Name;
    public string GetCurrentLanguageName() => GetLanguageName(CurrentLanguage);
}

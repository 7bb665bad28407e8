namespace Brimwold.Engine;

/// <summary>The language in which the program speaks, and where texts by key come from.</summary>
public static class Texts
{
    /// <summary>The language of a first start.</summary>
    const string FirstLanguage = "CN_s";

    static string _language = FirstLanguage;

    /// <summary>Name of the column that holds the texts. Changing it refreshes all that stands on the screen.</summary>
    public static string Language
    {
        get => _language;
        set
        {
            if (_language == value) return;
            _language = value;
            if (!App.Headless) Fonts.Prepare(value);
            Refresh();
        }
    }

    /// <summary>Looks up a text by its key in the current language; null when there is none.</summary>
    public static Func<string, string?>? Find { get; set { field = value; Refresh(); } }

    /// <summary>Grows whenever texts by key may read differently.</summary>
    internal static int Edition { get; private set; }

    /// <summary>The text of a key. Arguments for {0}, {1}… may follow it: "Mission(3, 12)". A key without a text shows itself.</summary>
    public static string Get(string key)
    {
        int open = key.IndexOf('(');
        var name = open < 0 ? key : key[..open];
        if (Find?.Invoke(name) is not { } text)
        {
            if (Find != null) Log.Warning($"No text {name} in {Language}");
            return name;
        }
        if (open < 0) return text;
        var arguments = key[(open + 1)..].TrimEnd(')').Split(',');
        for (int i = 0; i < arguments.Length; i++) text = text.Replace($"{{{i}}}", arguments[i].Trim());
        return text;
    }

    /// <summary>Finds the letters of a text that may soon be shown, in the background: those of other scripts take their time.</summary>
    public static void Prepare(string text)
    {
        if (!App.Headless) Fonts.Prepare(text.EnumerateRunes(), _language);
    }

    /// <summary>The texts themselves have changed: all that show one by key look it up anew.</summary>
    public static void Refresh()
    {
        Edition++;
        foreach (var text in Scene.All<Text>(inactive: true)) text.Renew();
    }

    internal static void Open()
    {
        if (!App.Headless) Fonts.Prepare(_language);
    }

    internal static void Close()
    {
        Find = null;
        _language = FirstLanguage;
        Fonts.Clear();
        GlyphPictures.Clear();
    }
}

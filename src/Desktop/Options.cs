/*
 * Turns the words of the command line into one Options object, or throws an ArgumentException
 * whose message is meant for the user. One table drives both the parser and the help page: each
 * row holds a name, the placeholder of its value, the help text and the action that stores the
 * value. Parse runs those actions word by word and checks afterwards what concerns several options
 * together. The setters are private, so callers only read the result.
 */
namespace Brimwold.Desktop;

/// <summary>What the command line asks for.</summary>
public sealed record Options
{
    public string? Window { get; private set; }
    public string? Gallery { get; private set; }
    public string? Tour { get; private set; }
    public bool Watch { get; private set; }
    public bool Sound { get; private set; }
    public string? Data { get; private set; }
    public string? Content { get; private set; }
    public string? Language { get; private set; }
    public string? Link { get; private set; }
    /// <summary>
    /// Null when not asked for, so that each way of running can choose its own size.
    /// </summary>
    public (int Width, int Height)? Size { get; private set; }
    internal IReadOnlyList<Trouble> Troubles { get; private set; } = [];
    public bool Help { get; private set; }

    /// <summary>
    /// A null Value marks a switch that takes no word; any other Value is the placeholder shown in
    /// the help, and makes Parse take the next word. A new option needs only a row here and a
    /// property.
    /// </summary>
    static readonly (string Name, string? Value, string Text, Action<Options, string> Set)[] All =
    [
        ("--window", "NAME", "show one window or widget alone, like SettingUIPanel; it follows changes of its files", (o, v) => o.Window = v),
        ("--gallery", "DIR", "write a picture of every window, widget, figure and effect, and one sheet for each group", (o, v) => o.Gallery = v),
        ("--tour", "FILE", "play a script of taps, drags, waits and pictures without a window (tests/Play/README.md)", (o, v) => o.Tour = v),
        ("--watch", null, "play the tour in a window, as fast as one plays; where it ends you go on", (o, _) => o.Watch = true),
        ("--sound", null, "also write what the tour sounds like, and tell how loud it is", (o, _) => o.Sound = true),
        ("--size", "WxH", "size of the window or of the pictures, 540x960 and the like", (o, v) => o.Size = ParseSize(v)),
        ("--lang", "NAME", "language of this start, by its column in content/text: EN, CN_s, JPN …", (o, v) => o.Language = FindLanguage(v)),
        ("--link", "URL", "open the place in the game that an address names, like brimwold://game/link/shopPanel", (o, v) => o.Link = v),
        ("--data", "DIR", "keep the player's data there, not in the system's folder for user data", (o, v) => o.Data = v),
        ("--content", "DIR", "take the content from this folder or pack", (o, v) => o.Content = v),
        ("--trouble", "LIST", "try a bad server: offline, online, lose ANSWERS, delay SECONDS, refuse CODE, login CODE, age YEARS, notify CODE, disk, clock HOURS; as \"delay 2, refuse 104 at 30\", from second 30 on", (o, v) => o.Troubles = Trouble.Parse(v)),
        ("--help", null, "this page", (o, _) => o.Help = true),
    ];

    public static string HelpText => "Brimwold. Without options the game starts.\n\n" +
        string.Concat(All.Select(o => $"  {o.Name + " " + o.Value,-16} {o.Text}\n"));

    /// <exception cref="ArgumentException">Tells in plain words what is wrong.</exception>
    public static Options Parse(string[] words)
    {
        // An option given twice keeps its last value, since each action overwrites the property.
        var options = new Options();
        for (int i = 0; i < words.Length; i++)
        {
            var option = Array.Find(All, o => o.Name == words[i]);
            // Array.Find gives a default tuple when no row matches, and only that one has a null
            // Name.
            if (option.Name == null) throw new ArgumentException($"There is no option {words[i]}; --help lists them.");
            if (option.Value != null && i + 1 == words.Length) throw new ArgumentException($"{option.Name} needs {option.Value} behind it.");
            // The next word is taken as it is, even if it starts with dashes; ++i keeps the loop
            // from reading it as an option.
            option.Set(options, option.Value == null ? "" : words[++i]);
        }
        // Checked after the loop, so that --watch may stand before its --tour.
        if (options.Tour == null && (options.Watch || options.Sound)) throw new ArgumentException($"{(options.Watch ? "--watch" : "--sound")} belongs to a --tour.");
        if (options.Data == "") throw new ArgumentException("--data needs the name of a folder.");
        // Tours and pictures speak the language of those who read them.
        if (options.Tour != null || options.Gallery != null) options.Language ??= "EN";
        return options;
    }

    /// <summary>
    /// Ignores case but returns the column in the table's own spelling, so en becomes EN.
    /// </summary>
    static string FindLanguage(string name)
    {
        var columns = LanguageManager.LanguageInfos.Values.Select(static info => info.Column);
        return columns.FirstOrDefault(column => column.Equals(name, StringComparison.OrdinalIgnoreCase))
            ?? throw new ArgumentException($"There is no language {name}. There are: {string.Join(", ", columns)}.");
    }

    /// <summary>
    /// 540x960 splits at the small x into 540 and 960; 540X960 stays in one part and is refused, as
    /// are 0x960 and 8193x960.
    /// </summary>
    static (int, int) ParseSize(string text)
    {
        var sides = text.Split('x');
        if (sides.Length == 2 && int.TryParse(sides[0], out int w) && int.TryParse(sides[1], out int h) && w is > 0 and <= 8192 && h is > 0 and <= 8192) return (w, h);
        throw new ArgumentException($"--size takes something like 540x960, not {text}.");
    }
}

using System.Xml;
using System.Xml.Linq;
using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>What all ways of running the game have in common: content, texts and the first scene.</summary>
sealed class GameStart
{
    /// <summary>Without these the game could not even say what it lacks, or would show nothing but a black page. Releases carry the texts in another file.</summary>
    static readonly string[][] Least =
    [
        ["paths.csv"], ["fonts/BrimwoldDisplay.ttf"], ["text/start.csv", $"{BasicCsv.Folder}Language.bytes"], ["ui/Common/StartProgress.xml"], ["ui/Sdk/Note.xml"],
        ["ui/Window/MainUIPanel.xml"],
    ];

    const UnixFileMode Shared = UnixFileMode.GroupWrite | UnixFileMode.OtherWrite;

    readonly string? _window;
    readonly IReadOnlyList<Trouble> _troubles;

    /// <exception cref="ArgumentException">There is no content, or no such window.</exception>
    /// <exception cref="IOException">The content is damaged, or the player's data belong to somebody else.</exception>
    public GameStart(Options options)
    {
        var content = Content(options.Content);
        if (Array.Find(Least, files => !files.Any(file => IsThere(content, file))) is [var missing, ..])
            throw new IOException($"The content of the game is damaged: {missing} cannot be read. Please install the game again.");
        Options = new AppOptions { Content = content, DataFolder = options.Data, Link = options.Link };
        (Language, _troubles) = (options.Language, options.Troubles);
        if (options.Window != null) _window = Preview.Find(content, options.Window);
        if (options.Data != null || options is { Tour: null, Gallery: null }) CheckRights(options.Data ?? DataFolder);
    }

    /// <summary>What the game has saved while it ran with other rights is closed to the player. It would begin afresh, and write over what he can get back.</summary>
    static void CheckRights(string folder)
    {
        if (OperatingSystem.IsWindows() || !Directory.Exists(folder)) return;
        try
        {
            string records = Path.Combine(folder, "Save");
            string[] inside = Directory.Exists(records) ? Directory.GetFileSystemEntries(records, "*", SearchOption.AllDirectories) : [];
            foreach (var path in (string[])[Path.Combine(folder, "prefs.json"), .. Directory.GetFiles(folder, "server.*"), records, .. inside])
                // Only the owner may set the rights, even to what they are. Nobody owns what lies on some disks: there others may write.
                try { if (File.GetUnixFileMode(path) is var rights && (rights & Shared) == 0) File.SetUnixFileMode(path, rights); }
                // It is not there, or the game that is open already has moved it.
                catch (IOException) { }
        }
        catch (UnauthorizedAccessException e)
        {
            throw new IOException($"{e.Message} It belongs to another user: the game may once have run with sudo.\nNothing is lost. Take the folder back, then start again: sudo chown -R \"$USER\" \"{folder}\"", e);
        }
    }

    static bool IsThere(IFileSource content, string file)
    {
        using var opened = content.Open(file);
        if (opened is not { Length: > 0 }) return false;
        try { if (file.EndsWith(".xml", StringComparison.Ordinal)) XDocument.Load(opened); }
        catch (XmlException e) { throw new IOException($"The content of the game is damaged: {file}: {e.Message} Please install the game again.", e); }
        return true;
    }

    /// <summary>The system's place for the data of the player. It may have to be made.</summary>
    public static string DataFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Brimwold");

    /// <summary>Earlier games let everybody read it.</summary>
    public static void CloseDataFolder()
    {
        try { SafeFile.Close(DataFolder); }
        catch (UnauthorizedAccessException e) { Console.Error.WriteLine(e.Message); }
    }

    /// <summary>Without a folder named by the player all his data stays in memory.</summary>
    public AppOptions Options { get; }

    /// <summary>That of the next start, by its column in content/text; null leaves it to the player.</summary>
    public string? Language { get; set; }

    /// <summary>Fills the started engine with the game.</summary>
    /// <param name="newPlayer">What a new player has besides the usual.</param>
    /// <param name="begin">What comes in place of the start panel.</param>
    public void Begin(string? newPlayer, Action? begin = null)
    {
        TableTexts.Open(Options.Content!);
        if (_window != null)
        {
            FirstLanguage.Store(null);
            LanguageManager.Instance.Awake();
        }
        else
        {
            // Other threads read what the first page shows.
            LanguageTexts.Instance.Prepare();
            Assets.LoadAsync<Template>("UI/Login");
            FirstLanguage.Store(Language);
            Services.Open(newPlayer, _troubles);
            FirstScene.Open(begin);
        }
        // Only now: the game puts the stored language in its place.
        Speak();
        if (_window != null) Preview.Open(_window);
    }

    public void Speak()
    {
        Texts.Find = LanguageTexts.Instance.Find;
        if (Language != null) Texts.Language = Language;
    }

    /// <summary>The place named by the player; else the source tree, so that edits show at once; else the pack beside the program.</summary>
    static IFileSource Content(string? named)
    {
        // A release has its own, whatever lies in the folders around it.
        var pack = Path.Combine(AppContext.BaseDirectory, "content.zip");
        if (named == null && !File.Exists(pack) && FolderFiles.Find() is { } sources) return sources;
        var place = named ?? pack;
        if (Directory.Exists(place) && new FolderFiles(place) is var folder && folder.List("ui").Any()) return folder;
        try { if (File.Exists(place)) return new PackFiles(place); }
        catch (IOException e) { throw new IOException($"The content of the game is damaged. Please install the game again.\n{e.Message}", e); }
        throw new ArgumentException($"There is no content in {place}; --content tells where it lies.");
    }
}

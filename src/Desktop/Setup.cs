using Brimwold.Arena;
using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>What all ways of running the game have in common.</summary>
static class Setup
{
    /// <summary>The content named on the command line; else the folder of the source tree, so that edits show at once; else what lies beside the program.</summary>
    public static IFileSource Content(Options options)
    {
        if (options.Content == null && FolderFiles.Find() is { } sources) return sources;
        var place = options.Content ?? Path.Combine(AppContext.BaseDirectory, "content.zip");
        if (Directory.Exists(place)) return new FolderFiles(place);
        if (File.Exists(place)) return new PackFiles(place);
        throw new ArgumentException(options.Content == null ? "The game's content is missing; --content tells where it lies." : $"There is no content in {place}.");
    }

    public static string DataFolder(Options options) => options.Data ??
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Brimwold");

    /// <summary>Gives a started engine its texts and its language.</summary>
    public static void Speak(Options options)
    {
        Texts.Find = new TextTable(Assets.Files!).Find;
        if (options.Language != null) Texts.Language = options.Language;
    }

    public static void ShowFirst(Options options)
    {
        Speak(options);
        if (options.Window is { } window) Preview.Open(window);
        else ArenaScene.Start();
    }
}

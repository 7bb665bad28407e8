using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>What all ways of running the game have in common.</summary>
static class Setup
{
    /// <exception cref="ArgumentException">There is no content.</exception>
    public static IFileSource Content(Options options) =>
        options.Content is { } place ? Open(place) : FolderFiles.Find() ?? Open(AppContext.BaseDirectory);

    /// <summary>The player's own data, in the system's folder for such.</summary>
    public static string DataFolder(Options options) => options.Data ??
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Brimwold");

    /// <summary>Texts and language, and then what is on the screen at first. The engine has just been started.</summary>
    public static void Begin(Options options)
    {
        Texts.Find = new TextTable(Assets.Files!).Find;
        if (options.Language != null) Texts.Language = options.Language;
        TemplateView.Open(options.Window ?? FirstScene);
    }

    const string FirstScene = "UI/Window/MainUIPanel";
}

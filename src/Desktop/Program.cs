/*
 * Reads the options and starts one way of running: help, gallery, tour or the game itself, asked
 * in that order, so a gallery wins over a tour. Gallery and tour turn their success into exit code
 * 0 or 1.
 */
using Brimwold.Desktop;
using Brimwold.Engine;

// Declared outside the try, so that the handler below can see how far the start came.
Options? options = null;
try
{
    options = Options.Parse(args);
    if (options.Help)
    {
        Console.Write(Options.HelpText);
        return 0;
    }
    var game = new GameStart(options);
    if (options.Gallery != null) return Gallery.Write(game, options.Gallery, options.Size ?? (1080, 1920)) ? 0 : 1;
    var look = new HostOptions { Title = "Brimwold", Icon = "art/title/AppIcon.svg", Size = options.Size };
    if (options.Tour != null) return TourRun.Play(game, options.Tour, options.Size ?? (540, 960), options.Watch ? look : null, options.Sound) ? 0 : 1;
    if (options.Data == null) GameStart.CloseDataFolder();
    return Host.Run(game.Options with { DataFolder = options.Data ?? GameStart.DataFolder }, look, () => game.Begin(null));
}
catch (Exception e) when (e is ArgumentException or TourException or IOException or UnauthorizedAccessException or PlatformNotSupportedException)
{
    // Null options do not match this pattern, so a slip on the command line goes to the console.
    if (options is { Tour: null, Gallery: null, Window: null }) return Host.Fail("Brimwold", e.Message);
    Console.Error.WriteLine(e.Message);
    return 1;
}
catch (TypeInitializationException e) when (e.GetBaseException() is DllNotFoundException)
{
    return Host.Fail("Brimwold", "Brimwold cannot draw: a library is missing. On Linux it needs libfontconfig, from the package libfontconfig1.");
}

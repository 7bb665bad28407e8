using Brimwold.Desktop;
using Brimwold.Engine;

try
{
    var options = Options.Parse(args);
    if (options.Help) Console.Write(Options.HelpText);
    else if (options.Gallery != null) return Gallery.Write(options) ? 0 : 1;
    else if (options.Tour != null) return TourRun.Play(options) ? 0 : 1;
    else return Host.Run(new AppOptions { Content = Setup.Content(options), DataFolder = Setup.DataFolder(options) }, new HostOptions { Title = "Brimwold", Icon = "art/title/AppIcon.svg", Size = options.Size }, () => Setup.ShowFirst(options));
    return 0;
}
catch (Exception e) when (e is ArgumentException or TourException or IOException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

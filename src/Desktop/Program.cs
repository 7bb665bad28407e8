using Brimwold.Desktop;

try
{
    var options = Options.Parse(args);
    if (options.Help) Console.Write(Options.HelpText);
    return 0;
}
catch (ArgumentException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

using Brimwold.Content;
using Brimwold.Engine;

const string usage = """
    Content check [FOLDER]       looks for mistakes in the content and lists them
    Content pack FILE [FOLDER]   checks it and writes it into one file, as releases carry it
    """;

switch (args)
{
    case ["check", ..]: return Check(args.ElementAtOrDefault(1)) ? 0 : 1;
    default: Console.Error.WriteLine(usage); return 2;
}

static bool Check(string? folder)
{
    using var files = folder == null ? FolderFiles.Find() : new FolderFiles(folder);
    if (files == null)
    {
        Console.Error.WriteLine("no content folder here: name it");
        return false;
    }
    var problems = Checks.Run(files);
    foreach (var problem in problems) Console.WriteLine(problem);
    Console.WriteLine(problems.Count == 0 ? "the content is sound" : $"{problems.Count} mistakes");
    return problems.Count == 0;
}

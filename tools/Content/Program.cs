/*
 * Runs the command named by the first argument and tells the outcome by its exit code: 0 for
 * success, 1 for mistakes in the content, 2 for wrong usage or no content. Licences need no
 * content and are done first. Checking and packing share the same checks, so a pack is written
 * only when these find nothing.
 */
using Brimwold;
using Brimwold.Content;
using Brimwold.Engine;

const string usage = """
    Content check [FOLDER]       looks for mistakes in the content and lists them
    Content pack FILE [FOLDER]   checks it and writes it into one file, as releases carry it
    Content licences FILE LIST   writes the licences of the packages to which the files in the list belong
    """;

if (args is ["licences", var target, var list])
{
    Licences.Write(target, File.ReadLines(list));
    return 0;
}
if (args is not (["check"] or ["check", _] or ["pack", _] or ["pack", _, _]))
{
    Console.Error.WriteLine(usage);
    return 2;
}
// The folder is second after "check" but third after "pack", where the file comes before it;
// without one it is null and gets searched for.
var folder = args.ElementAtOrDefault(args[0] == "check" ? 1 : 2);
using var files = folder == null ? FolderFiles.Find() : new FolderFiles(folder);
if (files == null)
{
    Console.Error.WriteLine("There is no content here: name its folder.");
    return 2;
}

GameTemplates.Register();
var problems = Checks.Run(files);
foreach (var problem in problems) Console.WriteLine(problem);
if (problems.Count > 0)
{
    Console.WriteLine($"{problems.Count} mistakes");
    return 1;
}
if (args[0] == "pack") PackFiles.Write(args[1], new ReleaseFiles(files));
else Console.WriteLine($"All is well: {string.Join(", ", ContentFiles.Kinds.Select(kind => $"{files.List(kind.Folder).Count(path => path.EndsWith(kind.Extension, StringComparison.Ordinal))} {kind.Name}s"))}, {files.List("tables").Count()} tables. A new screen takes texts from {TextChecks.NextBlock} on");
return 0;

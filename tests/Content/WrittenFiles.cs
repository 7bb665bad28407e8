/*
 * Writes the given texts into a new temporary folder and serves them through Files until Dispose
 * deletes it.
 */
using Brimwold.Engine;

namespace Brimwold.Content.Tests;

/// <summary>Content of a few files, in a folder that goes with it.</summary>
sealed class WrittenFiles : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("brimwold");

    public WrittenFiles(params (string Path, string Text)[] files)
    {
        foreach (var (path, text) in files)
        {
            var file = Path.Combine(_folder.FullName, path);
            // A path may name subfolders, which do not exist yet in the new folder.
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }
        Files = new(_folder.FullName);
    }

    public FolderFiles Files { get; }

    public void Dispose()
    {
        // The source is closed before its folder disappears.
        Files.Dispose();
        _folder.Delete(true);
    }
}

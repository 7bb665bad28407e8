/*
 * Serves content straight from a directory tree and reports edits to it. The first receiver of
 * Changed starts a watcher, whose events gather paths in a set and restart a timer. When the timer
 * runs out, Tell empties the set and posts the paths to the main thread, where the receivers are
 * called. Paths handed out are relative to the root, with forward slashes.
 */
namespace Brimwold.Engine;

/// <summary>The content from its source folder. What is edited while the program runs is told a moment later.</summary>
public sealed class FolderFiles : IFileSource, IDisposable
{
    readonly string _root;
    /// <summary>
    /// A set, so that a file touched several times is told once. Watcher and timer call from other
    /// threads, hence the lock on it.
    /// </summary>
    readonly HashSet<string> _changes = [];
    readonly Timer _pause;
    FileSystemWatcher? _watcher;
    Action<string>? _receivers;

    public FolderFiles(string root)
    {
        _root = Path.GetFullPath(root);
        // Without a due time the timer rests until Note sets one.
        _pause = new(_ => Tell());
    }

    /// <summary>The folder content/ in the source tree that the program was built from; null when it runs elsewhere.</summary>
    public static FolderFiles? Find()
    {
        // Climbs from the program's directory to the root of the drive; the nearest content folder
        // that holds paths.csv wins.
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (File.Exists(Path.Combine(content, "paths.csv"))) return new(content);
        }
        return null;
    }

    public event Action<string>? Changed
    {
        // The watcher outlives its receivers and ends with Dispose.
        add { _receivers += value; Watch(); }
        remove => _receivers -= value;
    }

    public Stream? Open(string path)
    {
        var file = Path.Combine(_root, path);
        // The wide sharing lets an editor write, replace or delete the file while it is being
        // read. It may also vanish after the check, which then gives null as well.
        try { return File.Exists(file) ? new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete) : null; }
        catch (IOException) { return null; }
        catch (UnauthorizedAccessException) { return null; }
    }

    public IEnumerable<string> List(string folder)
    {
        var start = Path.Combine(_root, folder);
        if (!Directory.Exists(start)) return [];
        // Relative to the root, not to the folder asked for: "ui" yields "ui/Window/Mask.xml".
        var all = Directory.EnumerateFiles(start, "*", SearchOption.AllDirectories).Select(Relative).ToArray();
        Array.Sort(all, StringComparer.Ordinal);
        return all;
    }

    public long Stamp(string path)
    {
        var file = new FileInfo(Path.Combine(_root, path));
        // Only good for comparing. Ticks 1000 and length 5 give 31005; one more byte within the
        // same tick gives 31006.
        return file.Exists ? file.LastWriteTimeUtc.Ticks * 31 + file.Length : 0;
    }

    public void Dispose()
    {
        _watcher?.Dispose();
        _pause.Dispose();
    }

    string Relative(string file) => Path.GetRelativePath(_root, file).Replace('\\', '/');

    void Watch()
    {
        if (_watcher != null || !Directory.Exists(_root)) return;
        try
        {
            _watcher = new FileSystemWatcher(_root) { IncludeSubdirectories = true };
            _watcher.Changed += (_, e) => Note(e.FullPath);
            _watcher.Created += (_, e) => Note(e.FullPath);
            _watcher.Deleted += (_, e) => Note(e.FullPath);
            // Both names count: the old path has lost its file and the new one has gained it.
            _watcher.Renamed += (_, e) => { Note(e.OldFullPath); Note(e.FullPath); };
            _watcher.EnableRaisingEvents = true;
        }
        catch (IOException e)
        {
            Log.Info($"{_root} is not watched for changes: {e.Message}");
        }
    }

    /// <summary>Editors write a file in several steps: what they touch is gathered until they rest.</summary>
    void Note(string file)
    {
        lock (_changes) _changes.Add(Relative(file));
        // Each note pushes the end back: notes at 0, 60 and 120 ms lead to one Tell at about 220
        // ms. An event may still arrive after Dispose, hence the catch.
        try { _pause.Change(100, Timeout.Infinite); }
        catch (ObjectDisposedException) { }
    }

    void Tell()
    {
        string[] changed;
        lock (_changes)
        {
            // Copied and emptied under one lock, so a later change falls into the next round and
            // none is lost.
            changed = [.. _changes.Order(StringComparer.Ordinal)];
            _changes.Clear();
        }
        App.Post(() =>
        {
            foreach (var path in changed) _receivers?.Invoke(path);
        });
    }
}

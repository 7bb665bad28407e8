using System.Collections.Concurrent;
using System.Xml;

namespace Brimwold.Engine;

/// <summary>A type that is loaded by path. Implementing this is all that <see cref="Assets"/> needs to know of it.</summary>
public interface IAsset<TSelf> : IResource where TSelf : class, IAsset<TSelf>
{
    /// <summary>
    /// Reads it from <see cref="Assets.Files"/>. The path is that of the file below content/, without extension. Null when
    /// there is none; what it throws becomes one line in the log. May run on any thread.
    /// </summary>
    static abstract TSelf? Read(string path);
}

/// <summary>
/// Everything packaged, by resource path without extension. What is missing is null, never an exception.
/// content/paths.csv tells which folder answers which paths.
/// </summary>
public static class Assets
{
    static ConcurrentDictionary<(Type Type, string Path), Lazy<object?>> _loaded = new();
    static (string Prefix, string Folder)[] _folders = [];

    public static IFileSource? Files { get; private set; }

    /// <summary>A content file was edited while the program runs; <see cref="Load"/> already reads it anew.</summary>
    public static event Action<string>? Changed;

    /// <summary>The same object each time, until it is unloaded or its file changes.</summary>
    public static T? Load<T>(string? path) where T : class, IAsset<T>
    {
        if (string.IsNullOrEmpty(path) || Files == null) return null;
        foreach (var file in Places(path))
            if (_loaded.GetOrAdd((typeof(T), file), static key => new(() => Read<T>(key.Path))).Value is T found) return found;
        return null;
    }

    /// <summary>Of whatever type.</summary>
    public static bool Exists(string path) => Places(path).Any(place => Files?.List(Path.GetDirectoryName(place) ?? "").Any(file => Path.ChangeExtension(file, null) == place) == true);

    /// <summary>Loads on a worker thread. A routine waits for <c>IsCompleted</c>; <paramref name="done"/> is told on the main thread.</summary>
    public static Task<T?> LoadAsync<T>(string? path, Action<T?>? done = null) where T : class, IAsset<T> => Task.Run(() =>
    {
        var found = Load<T>(path);
        if (done != null) App.Post(() => done(found));
        return found;
    });

    /// <summary>Forgets what was loaded from this path; whoever still uses it may go on.</summary>
    public static void Unload(string path)
    {
        foreach (var file in Places(path)) Forget(file);
    }

    internal static void Open(IFileSource? files)
    {
        Files = files;
        if (files == null) return;
        _folders = ReadFolders(files);
        files.Changed += OnChanged;
        Pictures.Open(files);
    }

    internal static void Close()
    {
        if (Files != null) Files.Changed -= OnChanged;
        Pictures.Close();
        Files = null;
        Changed = null;
        _loaded = new();
        _folders = [];
    }

    static (string, string)[] ReadFolders(IFileSource files)
    {
        const string file = "paths.csv";
        try { return [.. Csv.Parse(files.ReadText(file) ?? "", file).Rows.Select(row => (row["prefix"], row["folder"]))]; }
        catch (ContentException e)
        {
            Log.Error(e.Message);
            return [];
        }
    }

    /// <summary>Where a resource may lie, first choice first.</summary>
    static IEnumerable<string> Places(string path)
    {
        bool any = false;
        foreach (var (prefix, folder) in _folders)
        {
            if (!path.StartsWith(prefix, StringComparison.Ordinal)) continue;
            any = true;
            yield return folder + path[prefix.Length..];
        }
        if (!any) yield return path;
    }

    static T? Read<T>(string file) where T : class, IAsset<T>
    {
        try { return T.Read(file); }
        catch (ContentException e) { Log.Error(e.Message); }
        catch (XmlException e) { Log.Error(new Problem(file, e.LineNumber, e.LinePosition, e.Message).ToString()); }
        catch (Exception e) { Log.Exception(e, file); }
        return null;
    }

    static void OnChanged(string file)
    {
        Forget(Path.ChangeExtension(file, null));
        Pictures.Refresh(Files!, file);
        Guard.Tell(Changed, file);
    }

    static void Forget(string file)
    {
        foreach (var key in _loaded.Keys)
            if (key.Path == file) _loaded.TryRemove(key, out _);
    }
}

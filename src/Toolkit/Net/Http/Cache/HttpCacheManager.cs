/*
 * Keeps HTTP answers by address, in a map in memory with one file for each address behind it.
 * GetCache turns to the disk only when the map does not know the address, and remembers a miss as
 * null. AddCache changes the map before it writes the file, so an entry whose write fails can
 * still be used until the app stops.
 */
using System.Collections.Concurrent;
using Pellack.Framework.Utility.Crypto;

namespace Quarn.Tool.Http.Cache;

/// <summary>Keeps answers in a folder, a file of four lines for each address. For any thread.</summary>
public sealed class HttpCacheManager
{
    static readonly Lock _making = new();
    static HttpCacheManager? _instance;

    readonly ConcurrentDictionary<string, HttpCacheObject?> _cacheMap = [];

    HttpCacheManager()
    {
        CachePath = FileUtils.LocalPath + "/HttpCache";
        App.Stopped += static () => _instance = null;
    }

    /// <summary>Asked for on the main thread first.</summary>
    public static HttpCacheManager Instance
    {
        get { lock (_making) return _instance ??= new(); }
    }

    public string CachePath
    {
        get;
        set
        {
            field = value;
            // Made at once, since entries are written straight into this folder.
            Directory.CreateDirectory(value);
        }
    }

    public static string GetMD5(string text) => PellackCrypto.MD5Encode(text);
    public string GetFIlePathByKey(string url) => $"{CachePath}/{GetMD5(url)}.cache";

    /// <summary>Null when nothing whole is kept. The disk is asked once.</summary>
    public HttpCacheObject? GetCache(string url) => _cacheMap.GetOrAdd(url, LoadCache);

    /// <summary>Takes the place of what was kept for this address.</summary>
    public void AddCache(HttpCacheObject? entry)
    {
        // An entry without address, ETag or body is ignored, and what was kept before stays.
        if (entry is not { Url: not "", ETag: not "", responseData: not "" }) return;
        _cacheMap[entry.Url] = entry;
        // The map needs no lock of its own; this one lets only one thread at a time write files.
        lock (_cacheMap)
        {
            // Each field has to be a single line: a line break inside the body would make five
            // lines, and LoadCache would refuse the file.
            try { SafeFile.Write(GetFIlePathByKey(entry.Url), System.Text.Encoding.UTF8.GetBytes($"{entry.Url}\n{entry.ETag}\n{entry.LastModified}\n{entry.responseData}\n")); }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { QuarnLog.LogError("CacheSave", failure.Message); }
        }
    }

    public void AddSave(HttpCacheObject? entry) => AddCache(entry);
    public void SaveCache(HttpCacheObject? entry) => AddCache(entry);

    HttpCacheObject? LoadCache(string url)
    {
        string path = GetFIlePathByKey(url);
        if (!File.Exists(path)) return null;
        try
        {
            string[] lines = File.ReadAllLines(path);
            // The line break at the end adds no fifth line, and an empty LastModified still counts
            // as one.
            if (lines.Length == 4) return new(lines[0], lines[1], lines[2], lines[3]);
            QuarnLog.LogErrorFormat("CacheLoad", "load cache failed.len = {0}, url = {1}", lines.Length, url);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { QuarnLog.LogError("CacheLoad", failure.Message); }
        return null;
    }
}

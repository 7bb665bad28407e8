using System.Collections.Concurrent;
using SkiaSharp;
using Svg.Skia;

namespace Brimwold.Engine;

/// <summary>Drawn pictures kept on disk between runs: one file for a set that is used together. May be used from several threads.</summary>
public sealed class PictureCache
{
    /// <summary>Pictures drawn by other code are void.</summary>
    static readonly string Format = $"pictures 1 {typeof(SKSvg).Assembly.GetName().Version} {typeof(SKCanvas).Assembly.GetName().Version}";

    readonly string _file;
    readonly Dictionary<string, PicturePixels> _kept = [];
    readonly ConcurrentDictionary<string, PicturePixels> _used = new();
    bool _drawn;

    /// <param name="set">Its name, with everything in it that is the same for all its pictures: "ui@1.5".</param>
    public PictureCache(string set)
    {
        _file = set + ".pictures";
        using var reader = CacheFile.Read(_file, Format);
        for (int count = reader?.ReadInt32() ?? 0; count > 0; count--) _kept[reader!.ReadString()] = PicturePixels.Read(reader);
    }

    /// <summary>The picture of this key, drawn now if it is new. The key has to change with everything that is drawn.</summary>
    public PicturePixels Get(string key, Func<PicturePixels> draw)
    {
        if (!_kept.TryGetValue(key, out var pixels))
        {
            pixels = draw();
            _drawn = true;
        }
        return _used[key] = pixels;
    }

    /// <summary>Writes what is new, and drops what nobody asked for.</summary>
    public void Save()
    {
        if (!_drawn) return;
        _drawn = false;
        CacheFile.Write(_file, Format, writer =>
        {
            writer.Write(_used.Count);
            foreach (var (key, pixels) in _used)
            {
                writer.Write(key);
                pixels.Write(writer);
            }
        });
    }
}

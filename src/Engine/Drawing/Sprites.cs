using System.Collections.Concurrent;
using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>Pictures by name. The files below art/ are known from the start, whether they are ever drawn or not.</summary>
public static class Sprites
{
    const int LargestDecoded = 4096;

    static Task<ConcurrentDictionary<string, Sprite>> _all = Task.FromResult(new ConcurrentDictionary<string, Sprite>());

    /// <summary>Null when there is none, silently. Case does not matter.</summary>
    public static Sprite? Get(string? name) => name != null && _all.Result.TryGetValue(name, out var sprite) ? sprite : null;

    /// <summary>To show where there is none.</summary>
    public static Sprite Missing { get; private set; } = new("missing", PictureMeasures.Placeholder);

    /// <summary>From the bytes of a PNG or JPEG file; null when they are damaged.</summary>
    public static Sprite? Decode(ReadOnlySpan<byte> bytes, string name = "")
    {
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        if (codec == null || Math.Max(codec.Info.Width, codec.Info.Height) > LargestDecoded) return null;
        using var bitmap = new SKBitmap(codec.Info.WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Premul));
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) != SKCodecResult.Success) return null;

        var sprite = new Sprite(name, PictureMeasures.Placeholder with { Size = new(bitmap.Width, bitmap.Height) })
        {
            Photo = PicturePixels.Draw(bitmap.Width, bitmap.Height, trim: false, canvas => canvas.DrawBitmap(bitmap, 0, 0, SKSamplingOptions.Default)),
            Group = Pictures.NewGroup(),
        };
        sprite.Group?.Sprites.Add(sprite);
        return sprite;
    }

    internal static void Open(IFileSource files, PictureLoader? loader)
    {
        var missing = Missing = new("missing", PictureMeasures.Placeholder) { Group = loader?.Group("missing") };
        missing.Group?.Sprites.Add(missing);
        // Ready before the first picture is asked for: a window takes longer to open.
        _all = Task.Run(() =>
        {
            var all = new ConcurrentDictionary<string, Sprite>(StringComparer.OrdinalIgnoreCase) { [missing.Name] = missing };
            foreach (var file in PictureIndex.Read(files, keep: loader != null)) Take(all, file, loader);
            return all;
        });
    }

    internal static void Close() => _all = Task.FromResult(new ConcurrentDictionary<string, Sprite>());

    /// <summary>A file was edited, added or removed.</summary>
    internal static void Refresh(IFileSource files, PictureLoader? loader, string path)
    {
        if (!PictureIndex.IsPicture(path)) return;
        if (files.Stamp(path) == 0) _all.Result.TryRemove(NameOf(path), out _);
        else Take(_all.Result, PictureIndex.Read(files, path), loader);
    }

    /// <summary>Everybody keeps the sprite he has, whatever becomes of its file.</summary>
    static void Take(ConcurrentDictionary<string, Sprite> all, PictureFile file, PictureLoader? loader)
    {
        string name = NameOf(file.Path);
        var measures = PictureMeasures.Placeholder;
        PictureFile? sound = file;
        try { measures = PictureMeasures.Read(file.Path, file.Head); }
        catch (ContentException e)
        {
            App.Post(() => Log.Error(e.Message));
            sound = null;
        }
        if (all.TryGetValue(name, out var sprite)) sprite.Measures = measures;
        else
        {
            all[name] = sprite = new(name, measures) { Group = loader?.Group(PictureGroup.For(name, measures.Size)) };
            sprite.Group?.Sprites.Add(sprite);
        }
        sprite.File = sound;
        sprite.Group?.Outdate();
    }

    static string NameOf(string path) => path["art/".Length..^".svg".Length];
}

using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Pictures that lie on the same textures and come and go together.</summary>
sealed class PictureGroup(string name, PictureLoader loader)
{
    /// <summary>In square units. Larger ones stand alone: of a folder of backgrounds, one is seen at a time.</summary>
    const float LargeArea = 100_000;

    /// <summary>Updates after which a group that nobody draws goes, though there is room.</summary>
    const int Patience = 3600;

    Texture[] _textures = [];

    public string Name { get; } = name;
    public List<Sprite> Sprites { get; } = [];

    /// <summary>The update in which it was last drawn.</summary>
    public int LastUse { get; private set; } = -1;

    /// <summary>Pixels for each design unit at which it is on the card; 0 = not at all, or not as it is now.</summary>
    public float Scale { get; private set; }
    public long Bytes { get; private set; }

    /// <summary>The load that was asked for last.</summary>
    public PictureLoad? Load { get; set; }

    public bool IsForgotten => LastUse <= Time.Frame - Patience;

    /// <summary>The group of a picture: its atlas; of an effect the series; a large one stands alone.</summary>
    public static string For(string picture, Vector2 size)
    {
        if (picture.StartsWith("fx/", StringComparison.OrdinalIgnoreCase)) return picture.TrimEnd("0123456789".ToCharArray()).TrimEnd('_');
        return IsLarge(size) ? picture : picture[..Math.Max(picture.LastIndexOf('/'), 0)];
    }

    public static bool IsLarge(Vector2 size) => size.X * size.Y > LargeArea;

    public void Use()
    {
        LastUse = Time.Frame;
        if (Scale != loader.Scale) loader.Ask(this);
    }

    /// <summary>Loaded ahead of need, it goes again before what is on the screen if nobody comes to use it.</summary>
    public PictureLoad Prepare()
    {
        LastUse = Math.Max(LastUse, Time.Frame - 1);
        return Scale != loader.Scale ? loader.Ask(this) : Load!;
    }

    /// <summary>A picture has changed: the old one is shown until the new one is there.</summary>
    public void Outdate()
    {
        Scale = 0;
        Load = null;
    }

    public void Show(List<PicturePage> pages, float scale)
    {
        Drop();
        foreach (var page in pages) page.Publish();
        _textures = [.. pages.Select(page => page.Texture)];
        Bytes = _textures.Sum(texture => texture.Width * texture.Height * 16L / 3);
        Scale = scale;
    }

    public void Drop()
    {
        foreach (var sprite in Sprites) sprite.Cut = null;
        foreach (var texture in _textures) texture.Dispose();
        _textures = [];
        Scale = Bytes = 0;
    }
}

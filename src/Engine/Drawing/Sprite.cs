using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// Where the pixels of a picture lie now. <paramref name="Part"/> is the part of the whole picture that the region covers,
/// 0 to 1, y up: clear borders are left out. A picture with a slice is always whole.
/// </summary>
public readonly record struct Cut(Region Region, Rect Part);

/// <summary>A picture by name, "atlas/Name". Its measures are known at once, its pixels come when it is drawn or preloaded.</summary>
public sealed class Sprite : IAsset<Sprite>
{
    Cut? _cut;

    internal Sprite(string name, PictureMeasures measures) => (Name, Measures) = (name, measures);

    public string Name { get; }

    /// <summary>In design units.</summary>
    public Vector2 Size => Measures.Size;

    /// <summary>From the lower left corner, 0 to 1; it may lie outside.</summary>
    public Vector2 Pivot => Measures.Pivot;

    /// <summary>Borders that keep their size when the picture is stretched.</summary>
    public Margins? Slice => Measures.Slice;

    /// <summary>Null while the pixels are loading: asking for them is what makes them come, and stay.</summary>
    public Cut? Cut
    {
        get
        {
            Group?.Use();
            return _cut;
        }
        internal set => _cut = value;
    }

    internal PictureMeasures Measures { get; set; }

    /// <summary>What it is drawn from: a file of the content, or a photo. With neither it is the placeholder.</summary>
    internal PictureFile? File { get; set; }
    internal PicturePixels? Photo { get; init; }
    internal PictureGroup? Group { get; set; }

    /// <summary>A place in the picture by its name, the muzzle of a weapon for example: in design units from the pivot, y up.</summary>
    public Vector2? Point(string name) => Measures.Points.TryGetValue(name, out var point) ? point : null;

    static Sprite? IAsset<Sprite>.Read(string path) => path.StartsWith("art/", StringComparison.Ordinal) ? Sprites.Get(path[4..]) : null;
}

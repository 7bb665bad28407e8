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
    public required string Name { get; init; }

    /// <summary>In design units.</summary>
    public Vector2 Size { get; internal set; }

    /// <summary>From the lower left corner, 0 to 1; it may lie outside.</summary>
    public Vector2 Pivot { get; internal set; } = new(.5f, .5f);

    /// <summary>Borders that keep their size when the picture is stretched.</summary>
    public Margins? Slice { get; internal set; }

    /// <summary>Null while the pixels are loading: asking for them is what makes them come, and stay.</summary>
    public Cut? Cut => null;

    static Sprite? IAsset<Sprite>.Read(string path) => path.StartsWith("art/", StringComparison.Ordinal) ? Sprites.Get(path[4..]) : null;
}

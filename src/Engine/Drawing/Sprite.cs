using System.Numerics;

namespace Brimwold.Engine;

/// <summary>A picture by name, "atlas/Name". Its measures are known at once, its pixels come when it is drawn or preloaded.</summary>
public sealed class Sprite : IResource
{
    public required string Name { get; init; }

    /// <summary>In design units.</summary>
    public Vector2 Size { get; init; }

    /// <summary>From the lower left corner, 0 to 1.</summary>
    public Vector2 Pivot { get; init; } = new(.5f, .5f);

    /// <summary>Borders that keep their size when the picture is stretched.</summary>
    public Margins? Slice { get; init; }
}

/// <summary>Pictures by name.</summary>
public static class Sprites
{
    /// <summary>Null when there is none, silently.</summary>
    public static Sprite? Get(string? name) => null;

    /// <summary>From the bytes of a PNG or JPEG file; null when they are damaged.</summary>
    public static Sprite? Decode(ReadOnlySpan<byte> bytes, string name = "") => null;
}

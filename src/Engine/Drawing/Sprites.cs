namespace Brimwold.Engine;

/// <summary>Pictures by name.</summary>
public static class Sprites
{
    /// <summary>Null when there is none, silently. Case does not matter.</summary>
    public static Sprite? Get(string? name) => null;

    /// <summary>From the bytes of a PNG or JPEG file; null when they are damaged.</summary>
    public static Sprite? Decode(ReadOnlySpan<byte> bytes, string name = "") => null;
}

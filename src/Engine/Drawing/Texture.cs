namespace Brimwold.Engine;

/// <summary>A picture on the graphics card, premultiplied RGBA, 8 bits each. Without a graphics device it is a size only.</summary>
public sealed class Texture(int width, int height) : IResource, IDisposable
{
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Replaces a part; rows from top to bottom. Main thread only.</summary>
    public void Upload(int x, int y, int width, int height, ReadOnlySpan<byte> rgba) { }

    public void Dispose() { }
}

/// <summary>A part of a texture, in fractions of it; V0 is the upper edge.</summary>
public readonly record struct Region(Texture Texture, float U0, float V0, float U1, float V1);

using Microsoft.Xna.Framework.Graphics;

namespace Brimwold.Engine;

/// <summary>A picture on the graphics card, premultiplied RGBA, 8 bits each. Without a graphics device it is a size only.</summary>
public sealed class Texture(int width, int height) : IResource, IDisposable
{
    Texture2D? _card;
    bool _disposed;

    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Replaces a part; rows from top to bottom. Main thread only.</summary>
    public void Upload(int x, int y, int width, int height, ReadOnlySpan<byte> rgba)
    {
        if (width <= 0 || height <= 0 || OnCard() is not { } card) return;
        var pixels = rgba[..(width * height * 4)].ToArray();
        card.SetData(0, new Microsoft.Xna.Framework.Rectangle(x, y, width, height), pixels, 0, pixels.Length);
    }

    public void Dispose()
    {
        _disposed = true;
        _card?.Dispose();
        _card = null;
    }

    /// <summary>Made when it is first needed.</summary>
    internal Texture2D? OnCard() =>
        _card ?? (_disposed || Graphics.Device is not { } device ? null : _card = new Texture2D(device, Width, Height));
}

/// <summary>A part of a texture, in fractions of it; V0 is the upper edge.</summary>
public readonly record struct Region(Texture Texture, float U0, float V0, float U1, float V1);

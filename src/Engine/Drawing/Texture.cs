using System.Buffers;
using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Brimwold.Engine;

/// <summary>A picture on the graphics card, premultiplied RGBA, 8 bits each. Without a graphics device it is a size only.</summary>
/// <param name="shrinks">
/// It is also shown much smaller than it was made: smaller copies are kept with it. What lies side by side in such a texture needs
/// 4 clear pixels between, and costs a third more.
/// </param>
public sealed class Texture(int width, int height, bool shrinks = false) : IResource, IDisposable
{
    const int StripSize = 1 << 19;

    Texture2D? _card;
    bool _disposed, _copiesDue;

    public int Width { get; } = width;
    public int Height { get; } = height;
    public bool Shrinks { get; } = shrinks;

    /// <summary>It can be drawn into.</summary>
    internal bool IsTarget { get; init; } = shrinks;

    /// <summary>Replaces a part with what is kept of a picture and a clear border round it: in strips, which take little memory on their way.</summary>
    internal void Upload(int x, int y, PicturePixels pixels, int border)
    {
        int inside = pixels.Box.Width * 4, width = pixels.Box.Width + 2 * border, height = pixels.Box.Height + 2 * border;
        int most = Math.Max(StripSize / (width * 4), 1);
        var strip = ArrayPool<byte>.Shared.Rent(most * width * 4);
        using var packed = pixels.Open();
        for (int top = 0; top < height; top += most)
        {
            int rows = Math.Min(most, height - top);
            Array.Clear(strip, 0, rows * width * 4);
            for (int row = Math.Max(top, border); row < Math.Min(top + rows, height - border); row++)
                packed.ReadExactly(strip, ((row - top) * width + border) * 4, inside);
            Upload(x, y + top, width, rows, strip);
        }
        ArrayPool<byte>.Shared.Return(strip);
    }

    /// <summary>Replaces a part; rows from top to bottom. Main thread only.</summary>
    internal void Upload(int x, int y, int width, int height, byte[] rgba)
    {
        if (width <= 0 || height <= 0 || Find() is not { } card) return;
        long start = Stopwatch.GetTimestamp();
        card.SetData(0, new Rectangle(x, y, width, height), rgba, 0, width * height * 4);
        Batch.Sending += Stopwatch.GetElapsedTime(start);
        _copiesDue = Shrinks;
    }

    public void Dispose()
    {
        _disposed = true;
        if (Graphics.Device != null) _card?.Dispose();
        _card = null;
    }

    /// <summary>Brings the smaller copies up to date.</summary>
    internal void Prepare()
    {
        if (!_copiesDue) return;
        _copiesDue = false;
        // The device makes them when it leaves a target.
        var (target, viewport) = (Graphics.Target, Graphics.Device!.Viewport);
        Graphics.Target = this;
        Graphics.Target = target;
        Graphics.Device.Viewport = viewport;
    }

    /// <summary>Made when it is first needed.</summary>
    internal Texture2D? Find()
    {
        if (_disposed || Graphics.Device is not { } device) return null;
        return _card ??= IsTarget
            ? new RenderTarget2D(device, Width, Height, Shrinks, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents)
            : new Texture2D(device, Width, Height);
    }
}

/// <summary>A part of a texture, in fractions of it; V0 is the upper edge.</summary>
public readonly record struct Region(Texture Texture, float U0, float V0, float U1, float V1)
{
    /// <summary>A part of it, in pixels from its upper left corner.</summary>
    internal Region Part(int x, int y, int width, int height)
    {
        float left = U0 + (float)x / Texture.Width, top = V0 + (float)y / Texture.Height;
        return new(Texture, left, top, left + (float)width / Texture.Width, top + (float)height / Texture.Height);
    }
}

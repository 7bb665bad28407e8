using System.Numerics;

namespace Brimwold.Engine;

/// <summary>What is drawn once into a texture, to be treated as one picture.</summary>
public sealed partial class Painter
{
    Clip _outside;
    bool _gathers;

    /// <summary>
    /// What is drawn until <see cref="EndWhole"/> becomes transparent as one: its parts do not shine through each other. False inside
    /// of another whole, which sees to it.
    /// </summary>
    internal bool BeginWhole()
    {
        if (_gathers) return false;
        Flush();
        (_gathers, _outside, _clip) = (true, _clip, Clip.None);
        return true;
    }

    internal void EndWhole(float alpha)
    {
        var device = Graphics.Device!;
        var (target, viewport) = (Graphics.Target, device.Viewport);
        if (!Gathered(Vector2.One, out var corner, out var size)) return;
        Graphics.Target = target;
        device.Viewport = viewport;
        Pixels(_figure!, corner, size, new Paint(), alpha);
    }

    /// <summary>Moves what was gathered from the batch into the texture of the figure; false when nothing of it is to be seen.</summary>
    /// <param name="edge">Room round it.</param>
    bool Gathered(Vector2 edge, out Vector2 corner, out Vector2 size)
    {
        (_gathers, _clip) = (false, _outside);
        var view = Graphics.Device!.Viewport;
        var (min, max) = _batch.Bounds();
        // A figure that stands half outside still shows its rim.
        corner = Vector2.Max(Floor(min), -edge) - edge;
        max = Vector2.Min(max, new Vector2(view.Width, view.Height) + edge) + edge;
        size = Floor(max - corner) + Vector2.One;
        if (size.X <= 2 * edge.X || size.Y <= 2 * edge.Y) { _batch.Drop(); return false; }
        Open(ref _figure, size);
        _batch.Flush(corner);
        return true;
    }

    static Vector2 Floor(Vector2 v) => new(MathF.Floor(v.X), MathF.Floor(v.Y));
}

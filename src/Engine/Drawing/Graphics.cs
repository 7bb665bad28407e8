using Microsoft.Xna.Framework.Graphics;

namespace Brimwold.Engine;

/// <summary>
/// The graphics card, once there is one; headless there is none. It belongs to the thread that opened it: on every other one the
/// engine runs as if it had no card.
/// </summary>
static class Graphics
{
    [ThreadStatic]
    static GraphicsDevice? _device;
    [ThreadStatic]
    static Painter? _painter;
    [ThreadStatic]
    static Texture? _target;

    public static GraphicsDevice? Device => _device;
    public static Painter? Painter => _painter;

    public static void Open(GraphicsDevice device)
    {
        _device = device;
        _painter = new Painter(new Batch(device));
    }

    /// <summary>What is drawn into; null is the window. Whatever is left keeps its picture.</summary>
    public static Texture? Target
    {
        get => _target;
        set
        {
            _target = value;
            _device!.SetRenderTarget((RenderTarget2D?)value?.Find());
        }
    }
}

using Microsoft.Xna.Framework.Graphics;

namespace Brimwold.Engine;

/// <summary>The graphics card, once there is one; headless there is none.</summary>
static class Graphics
{
    static Texture? _target;

    public static GraphicsDevice? Device { get; private set; }
    public static Painter? Painter { get; private set; }

    public static void Open(GraphicsDevice device)
    {
        Device = device;
        Painter = new Painter(new Batch(device));
    }

    /// <summary>What is drawn into; null is the window. Whatever is left keeps its picture.</summary>
    public static Texture? Target
    {
        get => _target;
        set
        {
            _target = value;
            Device!.SetRenderTarget((RenderTarget2D?)value?.Find());
        }
    }
}

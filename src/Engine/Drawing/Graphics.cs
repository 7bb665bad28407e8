using Microsoft.Xna.Framework.Graphics;

namespace Brimwold.Engine;

/// <summary>The graphics card, once there is one; headless there is none.</summary>
static class Graphics
{
    public static GraphicsDevice? Device { get; private set; }
    public static Painter? Painter { get; private set; }

    public static void Open(GraphicsDevice device)
    {
        if (device == Device) return;
        Device = device;
        Painter = new Painter(new Batch(device));
    }

    /// <summary>Something to draw into. It keeps its picture while another one is the target.</summary>
    public static RenderTarget2D Target(int width, int height, bool shrinks = false) =>
        new(Device, width, height, shrinks, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);
}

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
}

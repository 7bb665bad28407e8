using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Brimwold.Engine;

/// <summary>MonoGame's side of the host: device, window and the call for the next picture.</summary>
sealed class HostWindow : Microsoft.Xna.Framework.Game
{
    readonly GraphicsDeviceManager _manager;
    readonly Action? _frame;

    public HostWindow(Action? frame, int width = 540, int height = 960)
    {
        _frame = frame;
        _manager = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef, PreferredBackBufferWidth = width, PreferredBackBufferHeight = height,
            PreferredDepthStencilFormat = DepthFormat.None, SynchronizeWithVerticalRetrace = true,
        };
        _manager.PreparingDeviceSettings += (_, e) => e.GraphicsDeviceInformation.PresentationParameters.RenderTargetUsage = RenderTargetUsage.PreserveContents;
        IsFixedTimeStep = false;
        IsMouseVisible = true;
    }

    protected override void Initialize()
    {
        base.Initialize();
        Graphics.Open(GraphicsDevice);
    }

    protected override void Draw(GameTime gameTime) => _frame?.Invoke();
}

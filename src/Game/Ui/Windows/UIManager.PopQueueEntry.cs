namespace Brimwold;

public sealed partial class UIManager
{
    /// <summary>A window that waits for its turn.</summary>
    /// <param name="Mode">Null: not for its turn, only until the open window of that id is closed.</param>
    public sealed record PopQueueEntry(UILayerMode? Mode, WindowID WindowId, object? Data, Action<PopQueueEntry>? OnOpen, Action<PopQueueEntry>? OnClose);
}

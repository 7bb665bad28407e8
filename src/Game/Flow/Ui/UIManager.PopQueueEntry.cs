namespace Brimwold;

public sealed partial class UIManager
{
    /// <summary>A window that waits for its turn.</summary>
    public sealed record PopQueueEntry(UILayerMode Mode, WindowID WindowId, object? Data, Action<PopQueueEntry>? OnOpen, Action<PopQueueEntry>? OnClose);
}

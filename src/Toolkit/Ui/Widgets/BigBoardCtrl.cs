using BoardType = Brimwold.UI.NotificationBoardManager.BoardType;

namespace Brimwold.UI;

/// <summary>The place for notices that are too long for a <see cref="SmallBoardCtrl"/>; the server has none yet.</summary>
public sealed class BigBoardCtrl : Component
{
    public void Init(BoardType kind, string? msg) { }
}

using BoardType = Brimwold.UI.NotificationBoardManager.BoardType;

namespace Brimwold.UI;

/// <summary>A notice of the server, over all other windows.</summary>
public sealed class NotificationBoardPanelCtrl : UIBase
{
    public SmallBoardCtrl SmallBoard = null!;

    public static bool IsShown => QevGame.UI.GetOpenIds().Contains(WindowID.NotificationBoard);

    /// <param name="Msg">What the server says about it; each kind reads it in its own way.</param>
    public sealed record NotificationBoardParam(BoardType Kind, string? Msg);

    public override void OnInit()
    {
        var param = TransferData as NotificationBoardParam;
        SmallBoard.Node.Active = param != null && param.Kind != BoardType.eNewVersionContent;
        if (SmallBoard.Node.Active) SmallBoard.Init(param!.Kind, param.Msg, CloseSelf);
    }
}

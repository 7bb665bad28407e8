using Brimwold.UI;
using Proto.Common;
using Proto.User;
using BoardType = Brimwold.UI.NotificationBoardManager.BoardType;

namespace Brimwold;

// What the player sees of errors.
public sealed partial class HttpNetManager
{
    /// <summary>These tell the player themselves what is the matter.</summary>
    static readonly HashSet<int> Notices =
    [
        Const.ErrorCode.UpdateWarn, Const.ErrorCode.ServerMaintain, Const.ErrorCode.AcountBaned, Const.ErrorCode.ServerRequestTooOften,
        Const.ErrorCode.RewardCheat, Const.ErrorCode.BattleCheat, Const.ErrorCode.LoginOnOtherDevice,
    ];

    /// <summary>Notices that are about the player or the whole game, not about his request.</summary>
    static void DealWithErrorMsg(ErrorMsg errorMsg, IMessageExtention message)
    {
        switch (errorMsg.Code)
        {
            case Const.ErrorCode.UpdateWarn:
                ShowBoard(BoardType.eForceUpdate, errorMsg.Msg);
                break;
            case Const.ErrorCode.ServerMaintain:
                ShowBoard(BoardType.eServerOff, errorMsg.Msg);
                break;
            case Const.ErrorCode.AcountBaned:
                QevGame.Sdk.Analytics?.Track_Cheat(nameof(Const.ErrorCode.AcountBaned), errorMsg.Msg);
                ShowBoard(BoardType.eBaned, errorMsg.Msg);
                break;
            // A login that is refused would only lead to the next one.
            case Const.ErrorCode.LoginFail when message is not UserLoginRequest:
                NetworkManager.TryLogin();
                break;
            case Const.ErrorCode.ServerRequestTooOften:
                QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_RequestTooOften);
                break;
            case Const.ErrorCode.RewardCheat or Const.ErrorCode.BattleCheat:
                string source = errorMsg.Code == Const.ErrorCode.RewardCheat ? nameof(Const.ErrorCode.RewardCheat) : nameof(Const.ErrorCode.BattleCheat);
                QevGame.Sdk.Analytics?.Track_Cheat(source, errorMsg.Msg);
                ShowBoard(BoardType.eCheat, errorMsg.Msg);
                break;
            case Const.ErrorCode.LoginOnOtherDevice:
                ShowBoard(BoardType.eLoginOnOtherDevice, null);
                break;
        }
    }

    static void ShowBoard(BoardType kind, string? text) =>
        QevGame.UI.OpenUI(WindowID.NotificationBoard, new NotificationBoardPanelCtrl.NotificationBoardParam(kind, text));

    /// <summary>Tells the player why he does not get what he waited for.</summary>
    void DealWithErrorCode(IMessageExtention message, IAnswer answer)
    {
        int code = answer.Code;
        if (code == 0) return;
        if (code == DefaultErrorCode && _waitsForDisk && NetworkManager.IsNetConnect) code = Const.ErrorCode.ServerDisk;
        if (Const.ErrorCode.NotEnoughCodeSet.Contains(code)) GameUtils.User.DoRequestUserGetInfo(_ => GLog.Log("RequestUserGetInfo Success"));
        if (code == Const.ErrorCode.AccessTokenError && message is not UserLoginRequest)
        {
            QevGame.Event.PushEvent(EventType.Network_TryLogin);
            GLog.LogError("Network == Error AccessToken try login again");
        }
        if (code == DefaultErrorCode && !NetworkManager.IsNetConnect) QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_NetError);
        else if (answer is not ErrorMsg || !Notices.Contains(code)) GameUtils.NetError.HandleError(message.GetMessageId(), code, null);
        GLog.LogError("NetworkManager == SendCode:[{0}] errorCode:[{1}]", message.GetMessageId(), code);
    }
}

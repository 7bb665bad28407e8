using Brimwold.UI;
using Proto.Common;
using Proto.User;
using BoardType = Brimwold.UI.NotificationBoardManager.BoardType;

namespace Brimwold;

// What the player sees of errors.
public sealed partial class HttpNetManager
{
    /// <summary>How the player hears of what is about him or the whole game, not about his request. Each gets the text of the server.</summary>
    static readonly Dictionary<int, Action<string>> Notices = new()
    {
        [Const.ErrorCode.UpdateWarn] = static text => ShowBoard(BoardType.eForceUpdate, text),
        [Const.ErrorCode.ServerMaintain] = static text => ShowBoard(BoardType.eServerOff, text),
        [Const.ErrorCode.AcountBaned] = static text => ShowCheat(nameof(Const.ErrorCode.AcountBaned), BoardType.eBaned, text),
        [Const.ErrorCode.ServerRequestTooOften] = static _ => QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_RequestTooOften),
        [Const.ErrorCode.RewardCheat] = static text => ShowCheat(nameof(Const.ErrorCode.RewardCheat), BoardType.eCheat, text),
        [Const.ErrorCode.BattleCheat] = static text => ShowCheat(nameof(Const.ErrorCode.BattleCheat), BoardType.eCheat, text),
        [Const.ErrorCode.LoginOnOtherDevice] = static _ => ShowBoard(BoardType.eLoginOnOtherDevice, null),
    };

    static void DealWithErrorMsg(ErrorMsg errorMsg, IMessageExtention message)
    {
        if (Notices.TryGetValue(errorMsg.Code, out var tell)) tell(errorMsg.Msg);
        // A login that is refused would only lead to the next one.
        else if (errorMsg.Code == Const.ErrorCode.LoginFail && message is not UserLoginRequest) NetworkManager.TryLogin();
    }

    static void ShowCheat(string kind, BoardType board, string text)
    {
        QevGame.Sdk.Analytics?.Track_Cheat(kind, text);
        ShowBoard(board, text);
    }

    /// <summary>The server has said that it is closed, or the like, and would say so again.</summary>
    public static bool ShowsBoard => NotificationBoardPanelCtrl.IsShown;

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
        else if (answer is not ErrorMsg || !Notices.ContainsKey(code)) GameUtils.NetError.HandleError(message.GetMessageId(), code, null);
        GLog.LogError("NetworkManager == SendCode:[{0}] errorCode:[{1}]", message.GetMessageId(), code);
    }
}

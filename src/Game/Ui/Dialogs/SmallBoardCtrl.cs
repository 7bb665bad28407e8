using System.Globalization;
using BoardType = Brimwold.UI.NotificationBoardManager.BoardType;

namespace Brimwold.UI;

/// <summary>A notice with one thing to do about it. Those that may be put off have a button for that, too.</summary>
public sealed class SmallBoardCtrl : Component
{
    /// <summary>The hours between the world's time and that of the server.</summary>
    const int ServerZone = 8;

    static readonly Dictionary<BoardType, Board> Boards = new()
    {
        [BoardType.eServerOff] = new("Notification_ServerOff_Title", "Notification_ServerOff_Content", Quit) { Detail = EndOfMaintenance },
        [BoardType.eBaned] = new("Notification_Baned_Title", "Notification_Baned_Content", Quit) { NamesPlayer = true },
        [BoardType.eForceUpdate] = new("Notification_Update_Title", "Notification_Update_Content", OpenLink) { Confirm = "Notification_Update_ConfirmBtn" },
        [BoardType.eRecommendUpdate] = new("Notification_Update_Title", "Notification_Update_Content", OpenLink)
        {
            Confirm = "Notification_Update_ConfirmBtn", CanWait = true, PutOff = static () => MainUIPopSequence.DecrementPopCounter(UpdatePop),
        },
        [BoardType.eCheat] = new("Notification_Cheat_Title", "Notification_Cheat_Content", static board => board._close()) { NamesPlayer = true },
        [BoardType.eForceUpdateCN] = new("更新公告", "新的游戏版本已发布，请下载更新", OpenLink) { Confirm = "前往下载", IsText = true },
        [BoardType.eRecommendedUpdateCN] = new("更新公告", "检查到有新版本可以下载，为了获得最佳的游戏体验，请尽快下载更新", OpenLink) { Confirm = "前往下载", IsText = true, CanWait = true },
        [BoardType.eLoginOnOtherDevice] = new("Notification_LoginOnOtherDevice_Title", "Notification_LoginOnOtherDevice_Content", Quit) { NamesPlayer = true },
    };

    /// <summary>No calendar goes further.</summary>
    const long LastTime = 253_402_000_000;

    /// <summary>What waits on the main screen for the player's answer about an update.</summary>
    const int UpdatePop = 7;

    public QevText TitleText = null!, ContentText = null!, ConfirmBtnText = null!;
    public ButtonCtrl CloseBtn = null!, ConfirmBtn = null!;

    string? _msg;
    Action _close = static () => { };

    public void Init(BoardType kind, string? msg, Action close)
    {
        (_msg, _close) = (msg, close);
        var board = Boards[kind];
        TitleText.Value = board.Text(board.Title);
        ConfirmBtnText.Value = board.Text(board.Confirm);
        if (board.Detail == null) ContentText.Value = board.Text(board.Content);
        else if (board.Detail(msg) is { } detail) ContentText.Value = board.Text(board.Content, detail);
        // Nobody has a number before his first login.
        if (board.NamesPlayer && QevGame.User?.Account.UserId is > 0 and var id) ContentText.Value += $"\n{board.Text("SettingPanel_PlayerID")} {id}";
        ConfirmBtn.onClick = () => board.OnConfirm(this);
        CloseBtn.Node.Active = board.CanWait;
        CloseBtn.onClick = () =>
        {
            _close();
            board.PutOff?.Invoke();
        };
    }

    /// <summary>Null when the server has not told it.</summary>
    static string? EndOfMaintenance(string? msg)
    {
        if (long.TryParse(msg, CultureInfo.InvariantCulture, out long time) && time is >= 0 and < LastTime)
            return string.Create(CultureInfo.InvariantCulture, $"{Utils.TimeStamp2DateTime(time, ServerZone):g} (UTC+{ServerZone})");
        GLog.LogError("Notification_BoardCtrl_NotReceiveEndTimeMsg");
        return null;
    }

    static void Quit(SmallBoardCtrl board) => App.Quit();

    static void OpenLink(SmallBoardCtrl board) => Device.OpenLink(board._msg ?? "");

    /// <param name="OnConfirm">What the player can do about it.</param>
    sealed record Board(string Title, string Content, Action<SmallBoardCtrl> OnConfirm)
    {
        public string Confirm { get; init; } = "Mail_Confirm_Text_Normal";

        /// <summary>These are texts, the same for all languages, not their keys.</summary>
        public bool IsText { get; init; }

        /// <summary>What stands in the content: told by the server's message, or null.</summary>
        public Func<string?, string?>? Detail { get; init; }

        /// <summary>Whoever asks for help will be asked who he is.</summary>
        public bool NamesPlayer { get; init; }
        public bool CanWait { get; init; }
        public Action? PutOff { get; init; }

        public string Text(string text, params object?[] args) => IsText ? text : MultiLanguageAssistant.GetLanguage(text, args);
    }
}

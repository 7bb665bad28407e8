/*
 * Opens the notices and the waiting window as the server's messages would, and checks their words
 * and what their buttons do. The constructor loads texts, templates and tables first, since the
 * windows are built from them. Each notice is then confirmed, and its row says whether the app
 * quits, the window closes or it stays.
 */
using Brimwold.UI;
using static Brimwold.UI.NotificationBoardManager;

namespace Brimwold.Game.Tests;

/// <summary>The real windows with which the server interrupts the player.</summary>
[Collection("Game")]
public sealed class BoardTests : ContentTest
{
    public BoardTests()
    {
        Texts.Find = LanguageTexts.Instance.Find;
        GameTemplates.Register();
        DataCenter.Instance.LoadAll();
        QevGame.UI.LoadPanelTable();
        // The notices about the account print this number, and the rows look for it in their text.
        QevGame.User!.Account.UserId = 4711;
        Logged = [];
    }

    static bool IsOpen(WindowID id) => QevGame.UI.TryGetUI(id, out _);

    [Theory]
    [InlineData(BoardType.eServerOff, "1798840800", "全镇熄灯", "01/02/2027 06:00 (UTC+8)", "quits")]
    [InlineData(BoardType.eServerOff, "soon", "全镇熄灯", "晚点再来吧。", "quits")]
    [InlineData(BoardType.eServerOff, "99999999999999", "全镇熄灯", "晚点再来吧。", "quits")]
    [InlineData(BoardType.eServerOff, null, "全镇熄灯", "晚点再来吧。", "quits")]
    [InlineData(BoardType.eBaned, "why", "账号停用", "4711", "quits")]
    [InlineData(BoardType.eLoginOnOtherDevice, null, "你在别处醒着", "4711", "quits")]
    [InlineData(BoardType.eCheat, null, "数据对不上", "4711", "closes")]
    [InlineData(BoardType.eForceUpdate, "https://store.example", "有新版本", "更新一下", "stays")]
    [InlineData(BoardType.eForceUpdate, "calculator.exe", "有新版本", "更新一下", "stays")]
    [InlineData(BoardType.eRecommendedUpdateCN, "https://store.example", "更新公告", "尽快下载更新", "stays, may wait")]
    public void Each_notice_tells_what_is_the_matter_and_what_can_be_done(BoardType kind, string? msg, string title, string content, string end)
    {
        // For a server that is off, msg is a time in seconds. Where it is missing, no number or
        // too large for a date, the notice falls back to a plain "come back later".
        QevGame.UI.OpenUI(WindowID.NotificationBoard, new NotificationBoardPanelCtrl.NotificationBoardParam(kind, msg));
        var board = Scene.All<SmallBoardCtrl>()[0];
        Assert.Equal(title, board.TitleText.Value);
        Assert.Contains(content, board.ContentText.Value);
        Click(board.ConfirmBtn);
        // The first five letters of the row tell the outcome, which "stays, may wait" shares with
        // "stays".
        Assert.Equal(end[..5] == "quits", App.QuitAsked);
        Assert.Equal(end == "closes", !IsOpen(WindowID.NotificationBoard));
        // Only the recommended update can be put off. Alive is asked first, because the button may
        // be gone with its window.
        Assert.Equal(end.EndsWith("may wait"), board.CloseBtn.Node.Alive() && board.CloseBtn.Node.Active);
        if (!end.EndsWith("may wait")) return;
        Click(board.CloseBtn);
        Assert.False(IsOpen(WindowID.NotificationBoard));
    }

    [Fact]
    public void The_player_sees_what_he_waits_for_only_when_it_takes_long()
    {
        Time.Scale = 0;
        // The second round shows that the window starts unseen again and does not keep the alpha
        // of the first.
        for (int i = 0; i < 2; i++)
        {
            QevGame.UI.ShowNetDoing(true, NetDoingType.netdoing_purchase);
            var window = Scene.All<NetDoingUIPanelCtrl>()[0];
            // Nothing is seen after 85 steps, and after 115 the window is halfway in. Both run on
            // while the game's time stands still.
            Steps(85);
            Assert.Equal(0, window.mCanvasGroup.Alpha);
            Steps(30);
            Assert.InRange(window.mCanvasGroup.Alpha, .1f, .9f);
            Assert.StartsWith("正在结账", window.mConnect.mText.Value);
            QevGame.UI.ShowNetDoing(false);
        }
    }

    static void Click(Button button)
    {
        button.Click();
        // A click takes effect only after this delay, so checks made earlier would see the old
        // state.
        Steps(ButtonCtrl.ClickDelay);
    }
}

/*
 * Walks through deleting an account, from the feedback page to the player's last yes or no.
 * AskForIt starts the game and leaves the first question open. Click then answers it, and the same
 * window goes on to a second question before anything is deleted. The windows are looked up anew
 * through Question and News, which are null while theirs is closed, and the tests judge by
 * CurrentAccount or by the account that FileSaveLoad still finds.
 */
using Quarn.CNUser;
using Quarn.WebView;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class AccountRemovalTests : StartTest
{
    static UserAccoutManager Accounts => UserAccoutManager.Instance;
    static IOSUnregistUIPanelCtrl? Question => QevGame.UI.TryGetUI(WindowID.IOSUnRegister, out var window) ? (IOSUnregistUIPanelCtrl)window : null;
    static PopCommonUIPanelCtrl? News => QevGame.UI.TryGetUI(WindowID.PopCommon, out var window) ? (PopCommonUIPanelCtrl)window : null;
    static bool IsPageShown => Scene.All<FeedbackPage>().Count > 0;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_says_yes_twice_is_forgotten_and_signs_in_anew(bool isAnswerLost)
    {
        AskForIt();
        ulong player = GameDataHub.User.Account.UserId;
        Assert.Contains("注销条件", Question!.Text_Content.Value);
        Click(Question.buttonSure);
        Assert.Contains("注销注意", Question!.Text_Content.Value);
        // Whatever the journal still sends must be through before LoseNext, or that request would
        // be lost instead of the deletion.
        StepUntil(() => !HttpNetManager.Instance.IfCacheSyncing);
        if (isAnswerLost) Server.Switches.LoseNext();
        Click(Question.buttonSure);
        StepUntil(() => News != null);

        // Also when he quits before he has read it.
        Assert.Null(Accounts.CurrentAccount);
        Assert.Null(FileSaveLoad.LoadAccount());
        Assert.DoesNotContain(Accounts.AccountHistory.channelList.Values, channel => channel.Count > 0);
        QevGame.UI.CloseUI(WindowID.PopCommon);
        StepUntil(() => Phase == GameLogicState.Login);
        Assert.NotEqual(player, GameDataHub.User.Account.UserId);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.3f)]
    [InlineData(.6f)]
    public void A_hand_that_taps_on_deletes_nothing(float pause)
    {
        AskForIt();
        StepUntil(() => Question!.buttonSure.bEnable);
        var place = GameUtils.GetWorldRect(Question!.buttonSure.Node.Box!).Center;
        for (float time = 0; time < 2.5f; time += pause)
        {
            Input.PointerDown(Input.Mouse, place);
            Steps(2);
            Input.PointerUp(Input.Mouse, place);
            // The two steps of the press are taken off, so a round lasts about one pause. With .6
            // the taps start at 0, .6, 1.2, 1.8 and 2.4 seconds, five in all, and just one of them
            // may count as a yes.
            Steps((int)(pause / Time.Step) - 2);
        }
        Assert.Contains("注销注意", Question!.Text_Content.Value);
        Assert.NotNull(FileSaveLoad.LoadAccount());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_changes_his_mind_is_back_on_the_page(bool byBackKey)
    {
        AskForIt();
        Click(Question!.buttonSure);
        if (byBackKey) QevGame.UI.HandleBackButton();
        else Click(Question!.buttonCancel);
        Assert.Null(Question);
        Assert.True(IsPageShown && Accounts.CurrentAccount != null);
    }

    [Fact]
    public void An_account_that_could_not_be_deleted_plays_on()
    {
        AskForIt();
        Down = BuildSettings.AccountServerUrl;
        Click(Question!.buttonSure);
        Click(Question!.buttonSure);
        StepUntil(() => News != null);
        Assert.Equal("注销失败，请稍后再试", News!.Text_Content.Value);
        Click(News.Button_OK);
        StepUntil(() => IsPageShown);

        // The server is back but does not know the token. This refusal comes in the popup of the
        // login manager instead of the News window, and the account has to stay on disk here too.
        Down = "";
        Accounts.CurrentAccount!.AccessToken = "unknown";
        Unregister();
        Click(Question!.buttonSure);
        Click(Question!.buttonSure);
        var refusal = QuarnLoginPopupManager.Instance.errorPopup;
        StepUntil(() => refusal.Node.Active);
        Assert.Equal("请求删除账号失败", refusal.Detail.Value);
        Assert.NotNull(FileSaveLoad.LoadAccount());
    }

    void AskForIt()
    {
        Start();
        Enter();
        GameUtils.UI.OpenFeedBackWebView(BuildSettings.FeedbackUrl);
        StepUntil(() => IsPageShown);
        Unregister();
    }

    static void Unregister()
    {
        Click(Scene.All<FeedbackPage>().First().unregister);
        StepUntil(() => Question != null);
        Assert.False(IsPageShown);
    }

    static void Click(ButtonCtrl button)
    {
        StepUntil(() => button.bEnable);
        button.IfSkipClickValid = true;
        button.Click();
        // One step more than ClickDelay, so that what the click brings can be checked as soon as
        // this returns.
        Steps(ButtonCtrl.ClickDelay + 1);
    }
}

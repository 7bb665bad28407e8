/*
 * Checks how the game's popups, web pages and the platform's dialogs lie over one another, and
 * which of them the back key reaches. The tests open them through the shared manager instances and
 * compare canvas orders, sibling indexes and active nodes. What one step leaves open is where the
 * next begins, so the order of calls within a test matters.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class DialogTests : NetTest
{
    public DialogTests() => GameTemplates.Register();

    static QuarnLoginPopupManager Popups => QuarnLoginPopupManager.Instance;

    [Fact]
    public void Whatever_was_opened_last_lies_on_top()
    {
        Popups.OpenNetworkError();
        QuarnWebViewPopupManager.ShowURL(BuildSettings.PagesUrl + "/children.html");
        var (dialog, page) = (Popups.Get<Canvas>()!, QuarnWebViewPopupManager.Instance.Get<Canvas>()!);
        Assert.True(page.Order > dialog.Order);
        Assert.True(BackKey.Press());
        Assert.Equal((false, true), (QuarnWebViewPopupManager.Instance.isPopupOn, Popups.isPopupOn));
        // The canvases fetched above are compared again below, so the test counts on the reopened
        // page using the same one.
        QuarnWebViewPopupManager.ShowURL(BuildSettings.PagesUrl + "/children.html");
        Popups.OpenAppAgeTip();
        Assert.True(dialog.Order > page.Order && Popups.appAgeTip.Node.SiblingIndex > Popups.errorPopup.Node.SiblingIndex);
        // The back key comes to the page next: it must be seen.
        Assert.True(BackKey.Press());
        Assert.True(page.Order > dialog.Order && QuarnWebViewPopupManager.Instance.isPopupOn);
    }

    [Fact]
    public void What_comes_below_a_dialog_of_the_platform_waits_for_its_key()
    {
        SdkRelay.Instance.TryOAuth(Quarn.CNUser.UserAccount.ChannelQQ, static (_, _) => { }, "");
        Popups.OpenNetworkError();
        // The platform's dialog goes first, although the error was opened after it.
        Assert.True(BackKey.Press());
        Assert.Equal((null, true), (SdkDialog.Current, Popups.isPopupOn));
        Assert.True(BackKey.Press());
        Assert.False(Popups.isPopupOn);
    }

    [Fact]
    public void Each_dialog_is_open_once_and_those_below_the_newest_wait()
    {
        Popups.OpenTip("Start_Accept");
        Popups.OpenNetworkError();
        // Tip and network error share one popup, and the second call must not replace the text
        // that is already open.
        Assert.Equal("Start_Accept", Popups.errorPopup.Detail.Key);
        Popups.OpenAppAgeTip();
        Popups.OpenUpdatePopUp(isForce: true);
        Assert.True(Popups.errorPopup.Node.Active && Popups.appAgeTip.Node.Active);

        // Nobody gets past an update that he must have.
        Assert.True(BackKey.Press());
        Assert.True(Popups.forceUpdate.Node.Active);
        Popups.forceUpdate.ForceClose();
        // The age tip and the error are left, so two calls close everything.
        Popups.CloseCurrentPopup();
        Popups.CloseCurrentPopup();
        Assert.False(Popups.isPopupOn);
    }

    [Fact]
    public void What_is_closed_below_another_comes_back()
    {
        Popups.OpenLoadingIndicator();
        Popups.OpenNetworkError();
        // Closed under the error, the indicator is only hidden: it comes back when the error goes
        // and needs a second close.
        Popups.CloseLoadingIndicator();
        Assert.False(Popups.indicator.Node.Active);
        Popups.errorPopup.ForceClose();
        Assert.True(Popups.indicator.Node.Active && Popups.IsOpen(Popups.indicator));
        Popups.CloseLoadingIndicator();
        Assert.False(Popups.isPopupOn);
    }
}

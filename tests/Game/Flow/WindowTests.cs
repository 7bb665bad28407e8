/*
 * Opens and closes windows through the manager and checks their stacking order, their life cycle,
 * the back key and the change of language. Calls() gives the life-cycle calls since it was last
 * asked, so a bare Calls() in a test throws away what came before. Error() is used in the same way
 * for what was logged as wrong.
 */
namespace Brimwold.Game.Tests;

public sealed class WindowTests : WindowTest
{
    [Fact]
    public void Each_window_lies_over_those_that_are_open_unless_its_order_is_fixed()
    {
        Windows.OpenUI(Main);
        Windows.OpenUI(Kept);
        Windows.OpenUI(Fixed);
        Windows.CloseUI(Main);
        Windows.OpenUI(NoBack);
        // NoBack gets 60, which is 20 over Kept, although Fixed stands at 100: a fixed order does
        // not push later windows up.
        Assert.Equal((40, 100, 60), (Window(Kept).SortingOrder, Window(Fixed).FrontCanvas.Order, Window(NoBack).FrontCanvas.Order));
        Assert.Equal([Kept, Fixed, NoBack], Windows.GetOpenIds());
        Windows.CloseUI(NoBack);
        Windows.OpenUI(Main);
        // With NoBack closed its 60 is free again, and Main, opened last, now lies over Kept.
        Assert.Equal(60, Window(Main).SortingOrder);
    }

    [Fact]
    public void A_closed_window_is_kept_or_made_anew_as_its_row_tells()
    {
        Windows.OpenUI(Kept, 1);
        var kept = Window(Kept);
        Windows.OpenUI(Kept, 2);
        // Opening an open window only logs an error; the 2 never reaches show.
        Assert.Contains("windowid: ShopPop ui open.", Error());
        Assert.Equal("ShopPop.init ShopPop.show(1) ShopPop.language", Calls());
        kept.CloseSelf();
        kept.CloseSelf();
        Assert.False(kept.Node.ActiveInTree);
        Windows.OpenUI(Kept, 3);
        // There is one close for two CloseSelf calls, and no second init, because the same
        // instance is shown again.
        Assert.Equal("ShopPop.close ShopPop.show(3) ShopPop.language", Calls());
        Assert.Same(kept, Window(Kept));

        Windows.OpenUI(Popup);
        Assert.True(Windows.CloseUI(Popup));
        Assert.False(Windows.CloseUI(Popup));
        App.Step();
        Windows.OpenUI(Popup);
        // Unlike Kept, this window is destroyed after closing, so its second opening starts with
        // init.
        Assert.Equal("PopCommon.init PopCommon.show() PopCommon.language PopCommon.close PopCommon.destroy PopCommon.init PopCommon.show() PopCommon.language", Calls());
    }

    [Fact]
    public void The_back_key_closes_the_last_window_that_allows_it()
    {
        Windows.OpenUI(Main);
        Assert.False(Windows.HandleBackButton());
        Windows.OpenUI(Kept);
        Windows.OpenUI(NoBack);
        Calls();
        // NoBack lies on top but does not allow the key, so the search goes on to Kept below it.
        Assert.True(Windows.HandleBackButton());
        Assert.Equal("ShopPop.back ShopPop.close", Calls());
        Assert.Equal([Main, NoBack], Windows.GetOpenIds());

        Windows.OpenUI(Kept, Probe.Stay);
        Calls();
        // True means that the key was used, not that a window closed: with Probe.Stay the window
        // gets its back call and stays open.
        Assert.True(Windows.HandleBackButton());
        Assert.Equal("ShopPop.back", Calls());
        Assert.True(IsOpen(Kept));
    }

    [Fact]
    public void A_popup_grows_over_a_dark_sheet_even_while_the_game_is_paused()
    {
        Time.Scale = 0;
        // The second round shows that the growth starts from .7 again after the window was closed.
        for (int i = 0; i < 2; i++)
        {
            Windows.OpenUI(Popup);
            var window = Window(Popup);
            Assert.Equal(["Sheet", "Content"], window.Node.Children.Select(child => child.Name));
            Assert.Equal(.7f, window.GetRoot().LocalScale.X, .001);
            Steps(20);
            Assert.Equal(1, window.GetRoot().LocalScale.X, .001);
            window.CloseSelf();
        }
    }

    [Fact]
    public void A_window_that_cannot_be_made_leaves_nothing_behind()
    {
        int roots = Scene.Roots.Count;
        Windows.OpenUI(Broken);
        Assert.EndsWith("资源路径错误：UI/Window/Nowhere", Error());
        Assert.Equal(roots, Scene.Roots.Count);
        Assert.Equal(0, Windows.GetTopOrder());
        // Emptied so that the next error can only come from the second attempt.
        Logged = [];
        Windows.OpenUI(WindowID.Invalid);
        Assert.EndsWith("windowid: Invalid ui not exist.", Error());
    }

    [Fact]
    public void A_new_language_reaches_the_open_windows_and_the_cover_outlives_all_others()
    {
        Windows.OpenUI(Kept);
        Windows.OpenUI(Main);
        Windows.OpenUI(WindowID.TransitionUI);
        Windows.CloseUI(Kept);
        Calls();
        LanguageManager.Instance.SetLanguage(LanguageType.German);
        // Kept is closed and gets no language call, even though its instance lives on.
        Assert.Equal("MainUIPanel.language TransitionUI.language", Calls());
        Windows.CloseAllUI();
        Assert.Equal([WindowID.TransitionUI], Windows.GetOpenIds());
    }
}

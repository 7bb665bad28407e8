/*
 * Checks the windows that several callers share: the currency bar, the sign of a running request
 * and the mask over the screen. Showing and closing are paired, so one caller's release must not
 * take the window from another. The tests open and release in nested order and look at what is
 * left.
 */
namespace Brimwold.Game.Tests;

public sealed class OverlayTests : WindowTest
{
    [Fact]
    public void The_bar_of_the_currencies_lies_over_the_newest_window_that_wants_it()
    {
        Windows.OpenUI(Main);
        var orders = new List<int>();
        void Note() => orders.Add(Window(WindowID.Currency).SortingOrder);

        Windows.ShowCurrency();
        Note();
        foreach (var id in new[] { Kept, Popup })
        {
            Windows.OpenUI(id);
            Windows.ShowCurrency();
            Note();
        }
        foreach (var id in new[] { Popup, Kept })
        {
            Windows.CloseUI(id);
            Windows.CloseCurrency();
            Note();
        }
        // The bar rises with each window and falls back as they close. Returning to the kept
        // window gives it a new order, 140 instead of 80.
        Assert.Equal([40, 80, 120, 140, 40], orders);
        Windows.CloseCurrency();
        Assert.False(IsOpen(WindowID.Currency));
    }

    [Fact]
    public void The_player_waits_until_the_last_request_is_over()
    {
        Windows.ShowNetDoing(true, NetDoingType.netdoing_sync);
        Windows.ShowNetDoing(true, NetDoingType.netdoing_http);
        Windows.ShowNetDoing(false);
        // One of two requests is still running, and the window shows the kind of the first again.
        Assert.Equal(NetDoingType.netdoing_sync, Window(WindowID.NetDoing).TransferData);
        Windows.ShowNetDoing(false);
        Assert.False(IsOpen(WindowID.NetDoing));
    }

    [Fact]
    public void A_release_too_many_costs_the_next_request_but_one_of_before_all_were_closed_does_not()
    {
        Windows.ShowMask(true);
        Windows.CloseAllUI();
        Windows.ShowMask(false);
        Windows.ShowMask(true);
        Assert.True(IsOpen(WindowID.Mask));
        Windows.ShowMask(false);
        Windows.ShowMask(false);
        Windows.ShowMask(true);
        // The second release without a request leaves a debt of one, which this request pays off
        // without opening the mask. The release after CloseAllUI left no such debt.
        Assert.False(IsOpen(WindowID.Mask));
    }
}

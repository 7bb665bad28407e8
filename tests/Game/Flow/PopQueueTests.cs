/*
 * Puts windows into the delay queue and drives it by hand with LateUpdate(0), since a queued
 * window opens in an update and not in the call that queues it. The tests follow one window at a
 * time: it opens over the main screen, blocks the next one while it is open, and makes way when
 * closed. GetOpenIds shows the result after each update.
 */
namespace Brimwold.Game.Tests;

public sealed class PopQueueTests : WindowTest
{
    [Fact]
    public void Queued_windows_come_one_by_one_by_priority()
    {
        var events = new List<string>();
        // Takes the queueing method as a delegate, so that both kinds of queueing log alike: plus
        // when the window opens, minus when it closes.
        void Queue(Action<UILayerMode, WindowID, object?, Action<UIManager.PopQueueEntry>?, Action<UIManager.PopQueueEntry>?> queue, WindowID id) =>
            queue(UILayerMode.eMain, id, null, pop => events.Add($"+{pop.WindowId}"), pop => events.Add($"-{pop.WindowId}"));

        Windows.OpenUI(Main);
        Queue(Windows.TryOpenPopDelay, Kept);
        Queue(Windows.TryOpenPopDelayFirst, Popup);
        Queue(Windows.TryOpenPopDelay, Fixed);
        // Queued as Kept, Popup, Fixed, they open as Fixed, Popup, Kept. Kept and Fixed went in
        // through the same method, so the order of arrival alone does not decide.
        foreach (var next in new[] { Fixed, Popup, Kept })
        {
            Windows.LateUpdate(0);
            // The second update must change nothing: the window that is open holds back the next.
            Windows.LateUpdate(0);
            Assert.Equal([Main, next], Windows.GetOpenIds());
            Windows.CloseUI(next);
        }
        Assert.Equal("+LanguageUIPanel -LanguageUIPanel +PopCommon -PopCommon +ShopPop -ShopPop", string.Join(' ', events));
    }

    /// <summary>A reward is shown, another one is queued, and something else behind it.</summary>
    [Fact]
    public void One_whose_window_is_open_waits_for_it_and_keeps_its_place()
    {
        var events = new List<string>();
        Windows.OpenUI(Main);
        Windows.OpenUI(Kept, "a");
        // Kept is already open with "a", so "b" has to wait for it, and Popup behind it must not
        // slip past.
        Windows.TryOpenPopDelay(UILayerMode.eMain, Kept, "b", null, _ => events.Add("b closed"));
        Windows.TryOpenPopDelay(UILayerMode.eMain, Popup, "c");
        foreach (var (id, data) in new[] { (Kept, "a"), (Kept, "b"), (Popup, "c") })
        {
            Windows.LateUpdate(0);
            Windows.LateUpdate(0);
            Assert.Equal([Main, id], Windows.GetOpenIds());
            Assert.Equal(data, Window(id).TransferData);
            events.Add(data);
            Windows.CloseUI(id);
        }
        Assert.Equal("a b b closed c", string.Join(' ', events));
    }

    [Fact]
    public void Whoever_wants_a_queued_window_again_gets_it_before_the_next_of_the_queue()
    {
        Windows.OpenUI(Main);
        Windows.TryOpenPopDelay(UILayerMode.eMain, Kept, Probe.Again);
        Windows.TryOpenPopDelay(UILayerMode.eMain, Popup);
        Windows.LateUpdate(0);
        // Kept is open with its first data here. After the close it must come back with "b", and
        // Popup gets its turn only after a second close.
        Windows.OpenUI(Kept, "b");
        Windows.CloseUI(Kept);
        Windows.LateUpdate(0);
        Assert.Equal([Main, Kept], Windows.GetOpenIds());
        Assert.Equal("b", Window(Kept).TransferData);
        Windows.CloseUI(Kept);
        Windows.LateUpdate(0);
        Assert.Equal([Main, Popup], Windows.GetOpenIds());
    }

    [Fact]
    public void Without_the_main_screen_they_are_dropped_one_by_one()
    {
        Windows.TryOpenPopDelay(UILayerMode.eMain, Kept);
        Windows.TryOpenPopDelay(UILayerMode.eMain, Fixed);
        Windows.LateUpdate(0);
        Assert.Contains(Logged, entry => entry.Text.Contains("PopQueue == TryOpenFirstPop:eMain == LanguageUIPanel Fail as MainUI Closed"));
        // One update drops one entry, here Fixed although it was queued second. The next update
        // drops Kept, so opening Main afterwards brings up nothing.
        Assert.True(Windows.HasDelayedPops(UILayerMode.eMain));
        Windows.LateUpdate(0);
        Windows.OpenUI(Main);
        Windows.LateUpdate(0);
        Assert.Equal([Main], Windows.GetOpenIds());
    }

    [Fact]
    public void One_that_cannot_open_does_not_hold_up_the_others()
    {
        Windows.OpenUI(Main);
        Windows.TryOpenPopDelay(UILayerMode.eMain, Kept);
        Windows.TryOpenPopDelay(UILayerMode.eMain, WindowID.Invalid);
        Windows.TryOpenPopDelay(UILayerMode.eMain, Broken);
        // Three entries get three updates, so the two that cannot open may use up one each and
        // Kept still appears.
        for (int i = 0; i < 3; i++) Windows.LateUpdate(0);
        Assert.True(IsOpen(Kept));
        Windows.TryOpenPopDelay(UILayerMode.eMain, Popup);
        Windows.ClearPopQueue();
        Windows.LateUpdate(0);
        // Clearing does more than drop the waiting Popup: Kept, which the queue had opened, is
        // gone as well.
        Assert.Equal([Main], Windows.GetOpenIds());
    }
}

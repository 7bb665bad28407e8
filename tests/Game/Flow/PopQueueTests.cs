namespace Brimwold.Game.Tests;

public sealed class PopQueueTests : WindowTest
{
    [Fact]
    public void Queued_windows_come_one_by_one_by_priority()
    {
        var events = new List<string>();
        void Queue(Action<UILayerMode, WindowID, object?, Action<UIManager.PopQueueEntry>?, Action<UIManager.PopQueueEntry>?> queue, WindowID id) =>
            queue(UILayerMode.eMain, id, null, pop => events.Add($"+{pop.WindowId}"), pop => events.Add($"-{pop.WindowId}"));

        Windows.OpenUI(Main);
        Queue(Windows.TryOpenPopDelay, Kept);
        Queue(Windows.TryOpenPopDelayFirst, Popup);
        Queue(Windows.TryOpenPopDelay, Fixed);
        foreach (var next in new[] { Fixed, Popup, Kept })
        {
            Windows.LateUpdate(0);
            Windows.LateUpdate(0);
            Assert.Equal([Main, next], Windows.GetOpenIds());
            Windows.CloseUI(next);
        }
        Assert.Equal("+LanguageUIPanel -LanguageUIPanel +PopCommon -PopCommon +ShopPop -ShopPop", string.Join(' ', events));
    }

    [Fact]
    public void Without_the_main_screen_they_are_dropped_one_by_one()
    {
        Windows.TryOpenPopDelay(UILayerMode.eMain, Kept);
        Windows.TryOpenPopDelay(UILayerMode.eMain, Fixed);
        Windows.LateUpdate(0);
        Assert.Contains(Logged, entry => entry.Text.Contains("PopQueue == TryOpenFirstPop:eMain == LanguageUIPanel Fail as MainUI Closed"));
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
        for (int i = 0; i < 3; i++) Windows.LateUpdate(0);
        Assert.True(IsOpen(Kept));
        Windows.TryOpenPopDelay(UILayerMode.eMain, Popup);
        Windows.ClearPopQueue();
        Windows.LateUpdate(0);
        Assert.Equal([Main], Windows.GetOpenIds());
    }
}

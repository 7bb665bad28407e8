/*
 * Opens the transition window with one callback for the moment the screen is covered and one for
 * when the cover is gone, and checks when each ran. Wait turns seconds into steps and then
 * compares the whole of _told, so its text names everything told so far, not just the news.
 * Time.Scale is zero in each test, so the cover must not depend on scaled time.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>The real cover, while the game stands still.</summary>
[Collection("Game")]
public sealed class TransitionTests : ContentTest
{
    readonly List<string> _told = [];

    public TransitionTests()
    {
        GameTemplates.Register();
        UIManager.Instance.LoadPanelTable();
        Time.Scale = 0;
    }

    [Fact]
    public void The_cover_tells_when_it_is_closed_and_when_it_is_gone()
    {
        Cover("a", autoHide: true);
        // The waits bracket the moments: covered between .8 and .9 seconds, gone between 1.8 and
        // 1.9.
        Wait(.8f, "");
        Wait(.1f, "a covered");
        Wait(.9f, "a covered");
        Wait(.1f, "a covered, a gone");
        Assert.Null(Shown);
        Assert.Empty(Errors);
    }

    [Fact]
    public void It_stays_until_it_is_asked_and_covers_again_while_it_goes()
    {
        Cover("a", autoHide: false);
        Wait(3, "a covered");
        // The arguments and PlayHide both carry a callback that adds "a gone", yet the log may
        // hold it only once.
        Shown!.PlayHide(() => _told.Add("a gone"));
        Wait(.5f, "a covered");
        Cover("b", autoHide: true);
        Wait(1.3f, "a covered, a gone");
        // "b" covers 1.3 to 1.4 seconds after it was asked for, not .8 to .9 as from a clear
        // screen, and only after "a gone".
        Wait(.1f, "a covered, a gone, b covered");
        Wait(1, "a covered, a gone, b covered, b gone");
        Assert.Null(Shown);
    }

    [Fact]
    public void A_change_that_fails_does_not_leave_the_screen_covered()
    {
        static void Fail() => throw new InvalidOperationException("the change failed");
        UIManager.Instance.OpenUI(WindowID.TransitionUI, new TransitionUICtrl.TransitionArgs(true, Fail, Fail));
        Wait(2, "");
        Assert.Null(Shown);
        // Both callbacks throw; each error is logged, and the cover still runs to its end.
        Assert.Equal(2, Errors.Count(error => error.Contains("the change failed")));
    }

    static TransitionUICtrl? Shown => UIManager.Instance.TryGetUI(WindowID.TransitionUI, out var window) ? (TransitionUICtrl)window : null;

    void Cover(string name, bool autoHide) => UIManager.Instance.OpenUI(WindowID.TransitionUI,
        new TransitionUICtrl.TransitionArgs(autoHide, () => _told.Add($"{name} covered"), () => _told.Add($"{name} gone")));

    void Wait(float seconds, string told)
    {
        Steps((int)MathF.Round(seconds / Time.Step));
        Assert.Equal(told, string.Join(", ", _told));
    }
}

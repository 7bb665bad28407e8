/*
 * Opens the shared pop-up through ShowPopCommonWithCost, presses its buttons and checks which
 * callbacks ran and whether the window went away. The constructor registers the templates and
 * loads the panel table before a test asks for a window. Shown looks the window up afresh at each
 * use, so null means that it is not open, and _told keeps the callbacks in the order they ran.
 */
namespace Brimwold.Game.Tests;

/// <summary>The real pop-up.</summary>
[Collection("Game")]
public sealed class PopCommonTests : ContentTest
{
    readonly List<string> _told = [];

    public PopCommonTests()
    {
        GameTemplates.Register();
        Windows.LoadPanelTable();
    }

    static UIManager Windows => UIManager.Instance;
    static PopCommonUIPanelCtrl? Shown => Windows.TryGetUI(WindowID.PopCommon, out var window) ? (PopCommonUIPanelCtrl)window : null;

    [Theory]
    [InlineData("Button_Sure", "ok closed")]
    [InlineData("Button_Cancel", "cancel closed")]
    [InlineData("Button_Close", "cancel closed")]
    [InlineData("Button_Mask", "cancel closed")]
    public void Each_answer_does_its_part_and_closes_the_window(string button, string told)
    {
        Windows.ShowPopCommonWithCost("a", "b", showClose: true, twoButtons: true, cost: null,
            () => _told.Add("ok"), () => _told.Add("cancel"), () => _told.Add("closed"));
        // The captions of the two buttons are not passed in above, so these are the ones the
        // window falls back on.
        Assert.Equal(("a", "b", "好", "算了"), (Shown!.Text_Title.Value, Shown.Text_Content.Value, Shown.Text_Btn_Sure.Value, Shown.Text_Btn_Cancel.Value));
        Assert.True(Shown.FullRoot.Active && !Shown.SimpleRoot.Active);
        Click(Shown.Node.FindBelow(button)!.Get<Button>()!);
        Assert.Null(Shown);
        Assert.Equal(told, string.Join(' ', _told));
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_answer_may_ask_the_next_question()
    {
        Ask("first", () => Ask("second", null));
        Assert.False(Shown!.Button_Close.Node.Active);
        Click(Shown.Button_OK);
        // The second question is asked from inside the first one's answer; its title here proves
        // that closing the first did not take the second away.
        Assert.Equal("second", Shown!.Text_Title.Value);
        Click(Shown.Button_OK);
        Assert.Null(Shown);
        Assert.Empty(Errors);

        static void Ask(string title, Action? onOk) => Windows.ShowPopCommonWithCost(title, "", showClose: false, twoButtons: false, cost: null, onOk, null, null);
    }

    /// <summary>And waits until the same button can be clicked again.</summary>
    static void Click(Button button)
    {
        button.Click();
        Steps(31);
    }
}

/*
 * Checks small widgets one by one: a red dot, a countdown, a grey tint and a heart button. A test
 * makes its widget, changes values, the clock or a switch, and reads back what is shown or which
 * callback ran; some also require that no error was logged.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

public sealed class SmallWidgetTests : WidgetTest
{
    [Fact]
    public void A_red_dot_is_made_when_something_waits_and_keeps_its_kind_while_it_is_hidden()
    {
        var dot = Make<RedNodeCtrl>("Red");
        dot.SetType(RedNodeType.eRedCount);
        dot.Value = 0;
        // inactive: true would find a hidden badge too, so at 0 there is none at all.
        Assert.Empty(dot.Node.AllBelow<RedNodeOneCtrl>(inactive: true));
        dot.Value = 3;
        var badge = Assert.Single(dot.Node.AllBelow<RedNodeOneCtrl>());
        Assert.Equal(("3", true), (badge.text_count.Value, badge.text_count.IsOn));
        dot.Value = -1;
        Assert.False(badge.IsOn);
        // Set while the badge is hidden, the kind must hold when a value brings it back: the
        // warning shows its icon instead of the 5.
        dot.SetType(RedNodeType.eWarning);
        dot.Value = 5;
        Assert.True(badge.image_icon.IsOn && !badge.text_count.IsOn);
        dot.SetType(RedNodeType.eRedNew);
        Assert.Equal("New", badge.text_count.Value);
        Assert.True(!badge.image_icon.IsOn && badge.text_count.IsOn);
    }

    [Fact]
    public void All_kinds_of_red_dots_have_their_picture()
    {
        var dot = Make<RedNodeCtrl>("Red");
        // At 0 no badge is made, so no kind would need its picture.
        dot.Value = 1;
        foreach (var type in Enum.GetValues<RedNodeType>()) dot.SetType(type);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_countdown_clears_its_text_a_second_after_the_end_and_then_tells_it()
    {
        var clock = new HandClock();
        Time.Clock = clock;
        var count = Make<TimeCountDownCtrl>("Count");
        int ended = 0;
        count.ShowTimeCountDown(GameUtils.TimeMgr.FakeServeUTC + 1, () => Assert.Fail("it was replaced"));
        // 3700 seconds are 1 hour, 1 minute and 40 seconds. This call replaces the first, whose
        // callback must not run any more.
        count.ShowTimeCountDown(GameUtils.TimeMgr.FakeServeUTC + 3700, () => ended++);
        string hours = count.TimeText.Value;
        clock.Now += TimeSpan.FromSeconds(3700);
        Steps(60);
        Assert.NotEqual(hours, count.TimeText.Value);
        // The time is up, but the text stays until one more second has passed.
        Assert.NotEqual("", count.TimeText.Value);
        clock.Now += TimeSpan.FromSeconds(1);
        while (count.TimeText.Value != "") App.Step();
        Assert.Equal(0, ended);
        App.Step();
        Assert.Equal(1, ended);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_greyed_group_greys_its_texts_too_and_gives_them_their_colours_back()
    {
        var price = Make("Price");
        var text = price.GetBelow<Text>()!;
        text.Color = Color.Parse("#FF0000");
        var grey = price.Add<Qev.UI.GrayChildColor>();
        // The tint sets the text to white; the red has to be kept aside until the component is
        // switched off.
        Assert.Equal(Color.White, text.Color);
        grey.Enabled = false;
        Assert.Equal(Color.Parse("#FF0000"), text.Color);
    }

    [Fact]
    public void A_heart_tells_its_place()
    {
        var heart = Make<HeartItemCtrl>("StartHeart");
        heart.Init(0);
        heart.Init(2);
        heart.Button_Heart.IfSkipClickValid = true;
        // Nobody listens yet, and this tap must pass without an exception. The next one reports 2,
        // from the later Init.
        Tap(heart.Node);
        int place = -1;
        Steps(3);
        heart.OnHeartClick = index => place = index;
        Tap(heart.Node);
        Steps(3);
        Assert.Equal(2, place);
        heart.SetIcon(true);
        Assert.True(heart.Heart_Icon.IsOn);
    }
}

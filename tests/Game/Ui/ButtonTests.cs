/*
 * Taps, drags and switches a button and a tab, and reads the order of their callbacks from a list
 * of words. The button reports its exit on release but its click two frames later, so tests step
 * on before they expect a click. Much depends on what happens in between: the button may be
 * hidden, destroyed or tapped again.
 */
namespace Brimwold.Game.Tests;

public sealed class ButtonTests : WidgetTest
{
    readonly ButtonCtrl _button;
    readonly List<string> _told = [];

    public ButtonTests()
    {
        _button = Make<ButtonCtrl>(new Image(), new QevText { Color = Color.Black });
        _button.onClick = () => _told.Add("click");
        _button.onExit = () => _told.Add("exit");
        _button.onDisable = () => _told.Add("disabled");
        App.Step();
    }

    string Told => string.Join(' ', _told);

    [Fact]
    public void A_click_does_its_part_two_frames_after_the_release_unless_the_button_is_hidden_by_then()
    {
        Tap(_button.Node);
        App.Step();
        Assert.Equal("exit", Told);
        App.Step();
        Assert.Equal("exit click", Told);

        // Long enough that the next tap does not count as a fast second one, which would be
        // dropped for another reason.
        Steps(60);
        Tap(_button.Node);
        // Hidden before the two frames are over, the click is lost for good: it does not come when
        // the button is shown again. The exit had already been told.
        _button.Node.Active = false;
        Steps(5);
        _button.Node.Active = true;
        Steps(5);
        Assert.Equal("exit click exit", Told);
    }

    [Fact]
    public void Others_hear_of_a_click_behind_the_owner_even_when_that_destroys_the_button()
    {
        _button.onClick = () =>
        {
            _told.Add("click");
            // Acted must still be raised after the owner's callback has destroyed the node, so the
            // button may not rely on being alive there.
            _button.Node.DestroyNow();
        };
        _button.Acted += () => _told.Add("acted");
        Tap(_button.Node);
        Steps(3);
        Assert.Equal("exit click acted", Told);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void Two_fast_taps_sound_twice_and_count_once(bool all, int clicks)
    {
        int sounds = 0;
        Button.Sounded += _ => sounds++;
        // When set, the second tap within 16 steps clicks as well. The sound comes for both taps
        // in either case.
        _button.IfSkipClickValid = all;
        Tap(_button.Node);
        Steps(16);
        Tap(_button.Node);
        Steps(3);
        Assert.Equal((2, clicks), (sounds, _told.Count(what => what == "click")));
    }

    [Fact]
    public void Who_leaves_the_button_does_not_click_it()
    {
        Down(_button.Node);
        // The pointer is released 400 away from the button, so the press ends with an exit and no
        // click.
        Move(_button.Node, 400);
        Up(_button.Node, 400);
        Steps(3);
        Assert.Equal("exit", Told);
    }

    [Fact]
    public void A_button_that_its_press_hides_is_at_rest_when_it_comes_back()
    {
        _button.onDown = () => _button.Node.Active = false;
        // The press hides the button in the middle of the tap, so the release finds it gone.
        // Hiding itself has to clear the pressed state.
        Tap(_button.Node);
        _button.Node.Active = true;
        Assert.False(_button.IsPressed);
    }

    [Fact]
    public void Switched_off_it_is_grey_and_says_so_when_pressed()
    {
        var (image, text) = (_button.Get<Image>()!, _button.Get<Text>()!);
        _button.SetEnable(false);
        // The text turns white, but InkColor keeps the black to which it returns when switched on.
        Assert.Equal((1, Color.White, Color.Black), (image.Grey, text.Color, text.InkColor));
        Tap(_button.Node);
        _button.animEnable = false;
        Tap(_button.Node);
        Steps(3);
        // The first tap tells "disabled" and "exit", the second, with animEnable off, only "exit".
        // No click comes from either.
        Assert.Equal("disabled exit exit", Told);
        _button.SetEnable(true);
        Assert.Equal((0, Color.Black), (image.Grey, text.Color));
    }

    [Fact]
    public void A_tab_is_turned_on_by_a_tap_and_off_by_others()
    {
        var tab = Make<ToggleCtrl>("ToggleTab");
        tab.Init(false, "Common_Sure", "Common_Sure", () => _told.Add("on"));
        tab.TriInActive();
        Tap(tab.Node);
        // The second tap meets a tab that is already on and does nothing, so "on" is told once.
        // Only TriInActive turns it off.
        Tap(tab.Node);
        Assert.Equal("on", Told);
        Assert.True(tab.ActiveRoot.Active && !tab.InActiveRoot.Active);
        tab.TriInActive();
        Assert.True(!tab.ActiveRoot.Active && tab.InActiveRoot.Active);
    }
}

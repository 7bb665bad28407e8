/*
 * Checks buttons, toggles and sliders by touching them as a finger would, with Down, Move, Up and
 * Tap at points of the screen. Put gives each control its rectangle from the lower left corner. A
 * step has to come before the first touch, so that the boxes have their places, and the tests then
 * compare values, events and the look of the pressed control.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class ControlTests : InterfaceTest
{
    [Fact]
    public void PressShowsWithinItsFrameAndSpringsBack()
    {
        var button = Put<Button>(Screen, 100, 100, 300, 150);
        button.Sink = 12;
        button.Node.Box!.Pad = new(0, 0, 0, 18);
        var caption = new Node("caption", button.Node);
        caption.Add<Box>();
        Steps(2);
        float y = caption.Position.Y;

        Down(250, 150);
        Assert.True(button.IsPressed);
        Assert.InRange(button.Node.LocalScale.X, .9f, .995f);
        Assert.InRange(y - caption.Position.Y, 8, 14);
        Steps(30);

        // Somebody else scales it meanwhile: both count.
        button.Node.LocalScale = new(2);
        App.Step();
        Assert.InRange(button.Node.LocalScale.X, 1.8f, 1.95f);
        Up(250, 150);
        Steps(60);
        // The press is a factor on top of the scale set from outside, about .9 to .975 while held.
        // Once it has sprung back, exactly the 2 set meanwhile must remain, and the padding that
        // moved the caption must be the old one.
        Assert.Equal(new(2), button.Node.LocalScale);
        Assert.Equal(new(0, 0, 0, 18), button.Node.Box.Pad);
    }

    /// <summary>
    /// Only the first tap counts. The second meets a button switched off itself, the third one
    /// whose group is switched off.
    /// </summary>
    [Fact]
    public void ButtonClicksAndSoundsOnlyWhileItReacts()
    {
        var group = Put<Group>(Screen, 0, 0, 1000, 1000);
        var button = Put<Button>(group.Node, 100, 100, 300, 150);
        int clicks = 0, sounds = 0;
        button.Clicked += () => clicks++;
        Button.Sounded += _ => sounds++;
        App.Step();

        Tap(200, 200);
        button.Interactable = false;
        Tap(200, 200);
        button.Interactable = true;
        group.Interactable = false;
        Tap(200, 200);
        Assert.Equal((1, 1), (clicks, sounds));
    }

    [Fact]
    public void HiddenButtonForgetsItsPress()
    {
        var button = Put<Button>(Screen, 100, 100, 300, 150);
        App.Step();
        Down(200, 200);
        button.Node.Active = false;
        // Read without a step in between: hiding must put the scale back at once.
        Assert.Equal(Vector3.One, button.Node.LocalScale);
        button.Node.Active = true;
        App.Step();
        Assert.False(button.IsPressed);
    }

    [Fact]
    public void ToggleTellsOnlyChanges()
    {
        var toggle = Put<Toggle>(Screen, 100, 100, 100, 100);
        toggle.Mark = new Node("mark", toggle.Node);
        var told = new List<bool>();
        toggle.Changed += told.Add;
        App.Step();
        // The toggle is off already, so this tells nothing, and neither does setting true after
        // the tap has turned it on.
        toggle.Value = false;
        Tap(150, 150);
        toggle.Value = true;
        Assert.True(toggle.Mark.Active);
        Tap(150, 150);
        Assert.False(toggle.Mark.Active);
        Assert.Equal([true, false], told);
    }

    [Fact]
    public void OneToggleOfAGroupIsOn()
    {
        var group = Put<ToggleGroup>(Screen, 0, 0, 1000, 1000);
        var toggles = Enumerable.Range(0, 3).Select(i => Put<Toggle>(group.Node, 100 + 200 * i, 100, 100, 100)).ToArray();
        App.Step();
        Tap(150, 150);
        Tap(550, 150);
        // Tapping the one that is on leaves it on.
        Tap(550, 150);
        Assert.Equal([false, false, true], toggles.Select(t => t.Value));
    }

    [Fact]
    public void SliderFollowsTheFinger()
    {
        var slider = Put<Slider>(Screen, 100, 100, 400, 32);
        slider.Knob = new Node("knob", slider.Node);
        slider.Knob.Add<Box>().At(Align.Left, 123).Size = new(68, 75);
        slider.Max = 10;
        var told = new List<float>();
        slider.Changed += told.Add;
        Steps(2);
        // The middle of the knob runs from 100 to 500 for values from 0 to 10, 40 for each 1. The
        // 123 it was placed at gives way to the value.
        Assert.Equal(100, slider.Knob.Position.X);

        // A tap calls the knob; taken at its edge it does not jump.
        Down(300, 110);
        Assert.Equal(5, slider.Value, .001f);
        Assert.Equal(300, slider.Knob.Position.X, .01f);
        Up(300, 110);
        // The knob reaches 34 to each side of 300, so 320 takes hold of it 20 off its middle. That
        // distance is kept: at 360 the middle is at 340, which is 6. The height of the finger
        // doesn't matter, and beyond the end the value stops at Max.
        Down(320, 110);
        Assert.Equal(5, slider.Value, .001f);
        Move(360, 400);
        Assert.Equal(6, slider.Value, .001f);
        Move(900, 400);
        Up(900, 400);
        Assert.Equal(10, slider.Value);
        Assert.Equal([5, 6, 10], told.Select(v => MathF.Round(v)));

        // The knob is touched also where it stands out.
        Down(525, 110);
        Move(305, 110);
        Assert.Equal(4.5f, slider.Value, .001f);
    }
}

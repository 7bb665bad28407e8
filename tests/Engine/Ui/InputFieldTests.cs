/*
 * Drives an InputField with simulated keys, typed text and touches, and checks its value, its
 * caret and what it tells. xUnit makes a new instance for each test, so the constructor builds a
 * fresh field every time and gathers what Changed reports in _told. Press and Type hand their
 * input to the static Input and then call App.Step, so that an update carries it to the field.
 * That state is shared, which is why the class sits in the "Engine" collection, whose tests do not
 * run beside each other.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class InputFieldTests : InterfaceTest
{
    readonly InputField _field;
    readonly List<string> _told = [];

    public InputFieldTests()
    {
        var node = new Node("field", Screen);
        node.Add<Box>().At(Align.BottomLeft, 100, 100).Size = new(400, 100);
        // The box reaches from 100 to 500 across, so this padding leaves the text 130 to 470, the
        // edges that the caret tests measure against.
        node.Box!.Pad = new(30, 12, 30, 12);
        var text = new Node("Text", node).Add<Text>();
        text.Node.Add<Box>().Fill();
        (text.Wrap, text.Align) = (false, Align.Left);
        _field = new InputField { Text = text, Placeholder = new Node("Placeholder", node).Add<Text>() };
        node.Add(_field);
        _field.Changed += _told.Add;
        Steps(2);
    }

    /// <summary>
    /// Holds all keys through one update and lets them go in the next, so that Control, Shift and
    /// Left are seen together.
    /// </summary>
    static void Press(params Key[] keys)
    {
        foreach (var key in keys) Input.KeyDown(key);
        App.Step();
        foreach (var key in keys) Input.KeyUp(key);
        App.Step();
    }

    static void Type(string text)
    {
        Input.Typed(text);
        App.Step();
    }

    /// <summary>
    /// The handler that throws was called with the typed text, so its exception must reach the log
    /// without that text.
    /// </summary>
    [Fact]
    public void WhatIsTypedStaysOutOfTheLog()
    {
        _field.Focus();
        _field.Changed += _ => throw new InvalidOperationException();
        Type("secret");
        Assert.Contains(Logged, entry => entry.Kind == LogKind.Exception);
        Assert.DoesNotContain(Logged, entry => entry.Text.Contains("secret"));
    }

    [Fact]
    public void TapThenTypeInOrder()
    {
        Type("lost");
        Tap(200, 150);
        // All of this lands in one update and must keep its order: Backspace removes 新, not the 名
        // that is typed after it.
        Input.Typed("a");
        Input.Typed("<color=red>新");
        Input.KeyDown(Key.Backspace);
        Input.KeyUp(Key.Backspace);
        Input.Typed("名");
        App.Step();
        Assert.Equal("a<color=red>名", _field.Value);
        // The tag is shown as plain letters instead of colouring anything, so all 13 characters
        // are visible.
        Assert.Equal(_field.Value.Length, _field.Text!.Layout.VisibleCharacters);
        Assert.Equal(_field.Value.Length, _field.Text.Layout.Lines[0].End);
        Assert.False(_field.Placeholder!.Node.Active);

        Tap(800, 800);
        Type("more");
        Assert.Equal("a<color=red>名", _told[^1]);
    }

    [Fact]
    public void KeysBelongToTheFieldWhileItIsEdited()
    {
        int backs = 0;
        Input.Back += () => backs++;
        _field.Focus();
        Input.KeyDown(Key.Escape);
        App.Step();
        Assert.False(Input.WentDown(Key.Escape));
        // The field used up the first Escape and stopped editing. The second press is seen as
        // usual, and both together raise Back once.
        Input.KeyUp(Key.Escape);
        Input.KeyDown(Key.Escape);
        App.Step();
        Assert.True(Input.WentDown(Key.Escape));
        Assert.Equal(1, backs);
    }

    [Fact]
    public void HeldKeyRepeats()
    {
        _field.Value = new string('x', 20);
        _field.Focus();
        Input.KeyDown(Key.Backspace);
        Steps(20);
        Assert.Equal(19, _field.Value.Length);
        Steps(40);
        // One letter went at first and nothing more within 20 updates. After 60 the repeating has
        // taken 8 to 15 of the 20.
        Assert.InRange(_field.Value.Length, 5, 12);
        Input.KeyUp(Key.Backspace);
        App.Step();
        int left = _field.Value.Length;
        Steps(40);
        Assert.Equal(left, _field.Value.Length);
    }

    [Fact]
    public void ClipboardMovesText()
    {
        _field.Value = "one two";
        Tap(200, 150);
        Press(Key.End);
        Press(Key.Control, Key.Shift, Key.Left);
        // The selected "two" is cut and "one " stays, so pasting at the start gives "twoone ".
        Press(Key.Control, Key.X);
        Press(Key.Home);
        Press(Key.Control, Key.V);
        Assert.Equal("twoone ", _field.Value);
    }

    [Fact]
    public void PointerSetsTheCaretAndSelects()
    {
        _field.Value = "wwwwwwww";
        App.Step();
        var layout = _field.Text!.Layout;
        // Taken once, so At is right only while the text is not scrolled.
        float start = _field.Text.Node.Position.X + _field.Text.Node.Box!.Area.X;
        float At(int place) => start + layout.PlaceOf(place).X;

        Tap(At(3) + 2, 150);
        Type("|");
        Assert.Equal("www|wwwww", _field.Value);
        _field.Value = "wwwwwwww";
        // The pause parts this press from the tap before it, because two quick taps select a word,
        // as the last case shows.
        Steps(30);
        Drag(new(At(2), 150), new(At(6), 150), 4);
        Type("-");
        Assert.Equal("ww-ww", _field.Value);
        _field.Value = "ww ww";
        Steps(30);
        Tap(At(1), 150);
        Tap(At(1), 150);
        Type("a");
        Assert.Equal("a ww", _field.Value);
    }

    [Fact]
    public void LongTextScrollsWithTheCaret()
    {
        _field.Focus();
        Type(new string('w', 60));
        App.Step();
        var text = _field.Text!;
        // Reads the text's place anew at each call, since scrolling shifts it.
        float Caret(int place) => text.Node.Position.X + text.Node.Box!.Area.X + text.Layout.PlaceOf(place).X;
        Assert.InRange(Caret(60), 450, 470);
        Press(Key.Home);
        Assert.InRange(Caret(0), 130, 131);
        Press(Key.End);
        // Without Wrap, Enter ends the editing, and the text goes back to show its beginning.
        Press(Key.Enter);
        App.Step();
        Assert.InRange(Caret(0), 130, 131);
        Assert.Null(InputField.Focused);
    }

    [Fact]
    public void ArabicIsWrittenToTheLeft()
    {
        _field.Focus();
        Type("قهوة");
        // Right leads towards the start here, so the digits land before the last letter.
        Press(Key.Right);
        Type("12");
        Assert.Equal("قهو12ة", _field.Value);
        _field.Value = "سلام12";
        Steps(30);
        var text = _field.Text!;
        float At(float x) => text.Node.Position.X + text.Node.Box!.Area.X + x;
        // Left of the number, which itself ends further to the right.
        Tap(At(-5), 150);
        Type("3");
        Assert.Equal("سلام123", _field.Value);
        // Two letters that are written as one are not torn apart.
        Steps(30);
        Tap(At(text.Layout.CaretOf(3).X), 150);
        Type("-");
        Assert.Equal("سلا-م123", _field.Value);

        Press(Key.End);
        Type(" " + new string('د', 60));
        App.Step();
        // The line grows to the left, so its end is held at the left edge, and after Enter its
        // start is back at the right one.
        Assert.InRange(At(text.Layout.CaretOf(_field.Value.Length).X), 130, 140);
        Press(Key.Enter);
        App.Step();
        Assert.InRange(At(text.Layout.CaretOf(0).X), 460, 470);
    }

    [Fact]
    public void LinesAreCrossedWithUpAndDown()
    {
        _field.Text!.Wrap = true;
        _field.Node.Box!.Height = 400;
        _field.Text.Align = Align.TopLeft;
        _field.Focus();
        Type("wwww");
        Press(Key.Enter);
        Press(Key.Enter);
        Type("wwww");
        Press(Key.Left);
        Press(Key.Up);
        // The empty line between has only a first place, and the caret keeps that one on the way
        // up. So "a" lands before the first line and not after its third letter.
        Press(Key.Up);
        Type("a");
        Press(Key.Down);
        Type("b");
        Assert.Equal("awwww\nb\nwwww", _field.Value);
    }

    [Fact]
    public void KindDecidesWhatIsTakenAndShown()
    {
        (_field.Kind, _field.Limit) = (InputKind.Digits, 4);
        _field.Value = "1a2 345";
        // Letters and spaces are dropped before the limit counts: 1, 2, 3 and 4 stay, and the 5 is
        // one too many.
        Assert.Equal("1234", _field.Value);
        _field.Kind = InputKind.Password;
        _field.Value = "ab1";
        Assert.Equal("•••", _field.Text!.Value);
    }
}

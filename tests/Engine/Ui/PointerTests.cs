/*
 * Checks which component a finger reaches, and which presses, drags and clicks come of it. Small
 * components write their calls into lists, and the tests compare these with the expected order.
 * Input from Down, Move and Up is followed by one App.Step each, so a Tap takes two updates, and
 * pauses are counted in updates, 60 to the second. The later tests let a window come or go under a
 * hand that keeps tapping, and check from when on a tap counts again.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

/// <summary>
/// Input and App are static, so these tests share the collection of the others that use them and do
/// not run beside them.
/// </summary>
[Collection("Engine")]
public sealed class PointerTests : InterfaceTest
{
    /// <summary>Writes down all its events.</summary>
    sealed class Recorder : TouchArea, IPointerPress, IPointerHover, IPointerClick
    {
        public readonly List<string> Calls = [];

        public void OnPointerEnter(Pointer pointer) => Calls.Add("enter");
        public void OnPointerExit(Pointer pointer) => Calls.Add("exit");
        public void OnPointerDown(Pointer pointer) => Calls.Add("down");
        /// <summary>
        /// IsDrag is written down too, so that a lift that ends a drag can be told from one that
        /// ends a press.
        /// </summary>
        public void OnPointerUp(Pointer pointer) => Calls.Add(pointer.IsDrag ? "up, dragged" : "up");
        public void OnPointerClick(Pointer pointer) => Calls.Add("click");
    }

    sealed class Dragged : TouchArea, IPointerDrag
    {
        public readonly List<string> Calls = [];

        public void OnBeginDrag(Pointer pointer) => Calls.Add("begin");
        /// <summary>
        /// Measured from DragStart and not from where the finger came down: the two lie 20 units
        /// apart here, so a finger 50 units on reports "drag 30".
        /// </summary>
        public void OnDrag(Pointer pointer) => Calls.Add($"drag {pointer.Position.X - pointer.DragStart.X}");
        public void OnEndDrag(Pointer pointer) => Calls.Add("end");
    }

    /// <summary>Answers at once, and also a finger that lies there already.</summary>
    sealed class Stick : TouchArea, IPointerDrag
    {
        public readonly List<string> Calls = [];

        /// <summary>
        /// With no distance to cover, a finger steers without having moved, where a Dragged waits
        /// for 20 units.
        /// </summary>
        public float DragDistance => 0;
        public bool TakesLate => true;
        public void OnBeginDrag(Pointer pointer) => Calls.Add($"{pointer.Id} begins at {pointer.DragStart.X}");
        public void OnDrag(Pointer pointer) => Calls.Add($"{pointer.Id} at {pointer.Position.X}");
        public void OnEndDrag(Pointer pointer) => Calls.Add($"{pointer.Id} ends");
    }

    sealed class Hole : TouchArea, ITouchShape
    {
        /// <summary>
        /// The point is counted from the lower left corner of the component. On a box of 300 × 300
        /// at 100, 100 the hole lies around 250, 250 on the screen, just where the test taps.
        /// </summary>
        public bool Touches(Vector2 point) => Vector2.Distance(point, new(150, 150)) > 50;
    }

    /// <summary>
    /// Covers 100 to 400 both ways, so that two of them lie exactly on each other and only the rule
    /// under test decides between them.
    /// </summary>
    static Recorder PutRecorder(Node parent, string name)
    {
        var recorder = Put<Recorder>(parent, 100, 100, 300, 300);
        recorder.Node.Name = name;
        return recorder;
    }

    /// <summary>
    /// Recorders a and b lie on the same place, b added later. Each rule changes one thing before
    /// the tap at 250, 250. The first rule has no case in the switch, because the later sibling
    /// wins without any change.
    /// </summary>
    [Theory]
    [InlineData("the later sibling", "b")]
    [InlineData("the higher order, whatever the depth", "a")]
    [InlineData("a nested canvas above its own", "a")]
    [InlineData("through what is hidden", "a")]
    [InlineData("through a group that lets touches through", "a")]
    [InlineData("through what can hardly be seen", "a")]
    [InlineData("through what has just come into sight", "a")]
    [InlineData("to nobody while a window takes the place of another", null)]
    [InlineData("through what is clipped", "a")]
    [InlineData("through a hole", "a")]
    [InlineData("through a picture", "a")]
    public void TouchGoesToWhatIsSeenOnTop(string rule, string? expected)
    {
        Node? touched = null;
        var a = PutRecorder(Screen, "a");
        var b = PutRecorder(Screen, "b");
        switch (rule)
        {
            case "the higher order, whatever the depth":
                a.Node.SetParent(NewCanvas(5));
                // Brings b far to the front in depth, which must not outweigh the higher order of
                // the canvas that holds a.
                b.Node.Position = b.Node.Position with { Z = -20000 };
                break;
            // The left side of the assignment is evaluated from left to right, so the Canvas has
            // been added when Get looks for it.
            case "a nested canvas above its own":
                (a.Node.Add<Canvas>().OverrideOrder, a.Node.Get<Canvas>()!.Order) = (true, 1);
                break;
            case "through what is hidden": b.Node.Active = false; break;
            case "through a group that lets touches through": b.Node.Add<Group>().TakesTouches = false; break;
            case "through what can hardly be seen": b.Node.Add<Group>().Alpha = .2f; break;
            // Only one update follows before the tap, so the group is still on its way into sight.
            case "through what has just come into sight": b.Node.Add<Group>().Appear(); break;
            // One window has appeared and is switched off, and b appears in the same update. Until
            // that is over the tap reaches neither b nor a, so touched stays null.
            case "to nobody while a window takes the place of another":
                var gone = PutRecorder(Screen, "gone").Node;
                gone.Add<Group>().Appear();
                gone.Active = false;
                b.Node.Add<Group>().Appear();
                break;
            case "through what is clipped":
                var clip = Put<Group>(Screen, 500, 500, 50, 50).Node;
                clip.Box!.Clips = true;
                // Keeps its place on the screen, 100 to 400, which lies wholly outside the
                // clipping box at 500 to 550.
                b.Node.SetParent(clip, keepWorld: true);
                break;
            case "through a hole":
                b.Destroy();
                Put<Hole>(Screen, 100, 100, 300, 300);
                break;
            case "through a picture":
                b.Destroy();
                Put<Image>(Screen, 100, 100, 300, 300);
                break;
        }
        // Lets an update take in the changed tree before the finger comes.
        App.Step();

        Tap(250, 250);
        foreach (var recorder in new[] { a, b })
            if (recorder.Calls.Contains("click")) touched = recorder.Node;

        Assert.Equal(expected, touched?.Name);
    }

    [Fact]
    public void FingerComesPressesAndGoes()
    {
        var recorder = PutRecorder(Screen, "a");
        // This child covers 100 to 200 and handles no event itself, so a press on it goes up to
        // the recorder. The second part slides from the child onto the recorder's own area, and no
        // second "enter" may come of it.
        var child = Put<TouchArea>(recorder.Node, 0, 0, 100, 100);
        App.Step();

        Tap(150, 150);
        Assert.Equal(["enter", "down", "up", "click", "exit"], recorder.Calls);

        // All within one update, and between two things inside it: nothing is lost.
        recorder.Calls.Clear();
        Input.PointerDown(1, new(190, 190));
        Input.PointerMove(1, new(210, 210));
        Input.PointerUp(1, new(210, 210));
        App.Step();
        Assert.Equal(["enter", "down", "up", "click", "exit"], recorder.Calls);
        Assert.False(Input.AnyHeld);
    }

    /// <summary>
    /// A way of 30 or about 35 units still clicks, even when it ends 20 units outside the box. A
    /// way of 70 does not, even when it ends inside.
    /// </summary>
    [Theory]
    [InlineData(390, 250, 420, 250, true)]
    [InlineData(250, 250, 275, 275, true)]
    [InlineData(250, 250, 320, 250, false)]
    [InlineData(390, 250, 460, 250, false)]
    public void HandMayShakeButNotMove(float x, float y, float toX, float toY, bool clicks)
    {
        var recorder = PutRecorder(Screen, "a");
        App.Step();
        Drag(new(x, y), new(toX, toY), 3);
        Assert.Equal(clicks, recorder.Calls.Contains("click"));
        // Nothing here takes drags, so even the long way ends in a plain "up" and not in "up,
        // dragged".
        Assert.Contains("up", recorder.Calls);
    }

    /// <summary>
    /// Lifted on the spot and one unit beside it: what lies under the finger must be looked up anew
    /// even if the finger has not moved.
    /// </summary>
    [Theory]
    [InlineData(250)]
    [InlineData(251)]
    public void WhatComesAboveDuringThePressTakesTheClick(float liftedAt)
    {
        var recorder = PutRecorder(Screen, "a");
        App.Step();
        Down(250, 250);
        Put<TouchArea>(Screen, 0, 0, 1080, 1920);
        App.Step();
        Up(liftedAt, 250);
        Assert.Equal(["enter", "down", "exit", "up"], recorder.Calls);
    }

    [Fact]
    public void SmallControlIsTouchedAroundItsBox()
    {
        // What lies below everything is no neighbour.
        Put<Button>(Screen, 0, 0, 1080, 1920);
        // The boxes reach from 100 to 140 and from 150 to 190, with a gap of 10 between them.
        var left = Put<Button>(Screen, 100, 100, 40, 40);
        var right = Put<Button>(Screen, 150, 100, 40, 40);
        string clicks = "";
        left.Clicked += () => clicks += "L";
        right.Clicked += () => clicks += "R";
        App.Step();

        Tap(75, 120);
        Tap(135, 120);
        // Within reach of the left button too, but a hit inside a box goes before a near miss.
        Tap(155, 120);
        Tap(120, 165);
        // 32 units above the box is too far, while 25 was near enough. This tap falls to the large
        // button, which nobody counts.
        Tap(120, 172);
        Assert.Equal("LLRL", clicks);
    }

    [Fact]
    public void DragOnAButtonBelongsToTheNearestThatIsDragged()
    {
        var page = Put<Dragged>(Screen, 0, 0, 1000, 1000);
        var recorder = PutRecorder(page.Node, "a");
        App.Step();

        // 15 units are not yet a drag, so the button keeps its click.
        Drag(new(200, 200), new(215, 200), 3);
        Assert.Equal(["enter", "down", "up", "click", "exit"], recorder.Calls);
        Assert.Empty(page.Calls);

        recorder.Calls.Clear();
        Drag(new(200, 200), new(300, 200), 2);
        Assert.Equal(["enter", "down", "exit", "up, dragged"], recorder.Calls);
        // The finger is seen at 250 and 300, and the drag starts at 220, which gives 30 and 80.
        // The button heard "exit" when the page took the finger over, and it gets no click.
        Assert.Equal(["begin", "drag 30", "drag 80", "end"], page.Calls);
    }

    [Fact]
    public void WhatVanishesUnderAFingerHearsNothingMore()
    {
        var page = Put<Dragged>(Screen, 0, 0, 1000, 1000);
        var recorder = PutRecorder(page.Node, "a");
        App.Step();

        Down(200, 200);
        // Gone at once, in the middle of a press: neither "exit" nor "up" may reach it, while the
        // page above it in the tree can still begin a drag.
        recorder.Node.DestroyNow();
        Move(300, 200);
        // What is switched off during its drag does not hear the "end" either.
        page.Node.Active = false;
        Move(400, 200);
        Up(400, 200);
        Assert.Equal(["enter", "down"], recorder.Calls);
        Assert.Equal(["begin", "drag 80"], page.Calls);
        Assert.Empty(Logged);
    }

    [Fact]
    public void EveryFingerHasItsOwnPress()
    {
        var a = PutRecorder(Screen, "a");
        var b = Put<Recorder>(Screen, 500, 100, 300, 300);
        App.Step();
        Down(200, 200, finger: 1);
        Down(600, 200, finger: 2);
        // The first finger stays down, so its recorder has no "up" yet and AnyHeld is still true.
        Up(600, 200, finger: 2);
        Assert.DoesNotContain("up", a.Calls);
        Assert.True(Input.AnyHeld);
        Up(200, 200, finger: 1);
        Assert.Contains("click", a.Calls);
        Assert.Contains("click", b.Calls);
    }

    [Fact]
    public void FingerThatLiesThereSteersAsSoonAsNothingCoversTheStick()
    {
        var stick = Put<Stick>(Screen, 0, 0, 1000, 1000);
        // The window covers the whole stick and the button lies above both, so finger 1 rests on
        // the window and finger 2 on the button.
        var (window, button) = (Put<TouchArea>(Screen, 0, 0, 1000, 1000), Put<Button>(Screen, 0, 0, 300, 300));
        App.Step();
        Down(600, 200, finger: 1);
        Down(200, 200, finger: 2);
        Move(650, 200);
        Assert.Empty(stick.Calls);
        window.Node.Active = false;
        App.Step();
        // The drag begins where the finger came down, so the way it went under the window is not
        // lost.
        Assert.Equal(["1 begins at 600", "1 at 650"], stick.Calls);
        Up(650, 200);

        // The other one has something to press, until that goes or it moves away from it.
        stick.Calls.Clear();
        App.Step();
        Assert.Empty(stick.Calls);
        button.Node.Active = false;
        App.Step();
        Up(200, 200, finger: 2);
        Assert.Equal(["2 begins at 200", "2 at 200", "2 ends"], stick.Calls);
    }

    [Fact]
    public void SecondFingerWaitsUntilTheFirstHasGone()
    {
        var stick = Put<Stick>(Screen, 0, 0, 1000, 1000);
        App.Step();
        Down(200, 200, finger: 1);
        Down(600, 200, finger: 2);
        Move(700, 200, finger: 2);
        Move(250, 200, finger: 1);
        Assert.Equal(["1 begins at 200", "1 at 250"], stick.Calls);
        Up(250, 200, finger: 1);
        stick.Calls.Clear();
        Move(720, 200, finger: 2);
        Up(720, 200, finger: 2);
        // It begins at 700, where the finger lay when the first one left, and not at 600, where it
        // was put down.
        Assert.Equal(["2 begins at 700", "2 at 720", "2 ends"], stick.Calls);
    }

    /// <summary>
    /// After 5 updates a tap on the same spot is refused, but one 200 units away counts. After 20
    /// updates the same spot counts as well.
    /// </summary>
    [Theory]
    [InlineData(5, 0, false)]
    [InlineData(5, 200, true)]
    [InlineData(20, 0, true)]
    public void HandThatTapsOnDoesNotMeanWhatCameInThePlace(int updates, float away, bool clicks)
    {
        var below = PutRecorder(Screen, "below");
        var button = Put<Button>(Screen, 100, 100, 100, 100);
        // The button vanishes within its own click, which uncovers the recorder right under the
        // finger.
        button.Clicked += button.Node.DestroyNow;
        App.Step();
        Tap(150, 150);
        for (int i = 0; i < updates; i++) App.Step();
        Tap(150, 150 + away);
        Assert.Equal(clicks, below.Calls.Contains("click"));
    }

    /// <summary>Two fast taps at different places: the first one opens or closes a window.</summary>
    [Theory]
    [InlineData(true, 5, false)]
    [InlineData(true, 20, true)]
    [InlineData(false, 5, false)]
    [InlineData(false, 20, true)]
    public void NobodyMeansWhatHeHasNotSeenYet(bool opens, int updates, bool clicks)
    {
        var (start, window) = (PutRecorder(Screen, "start"), Put<Group>(Screen, 600, 600, 400, 400));
        var button = Put<Button>(Screen, 600, 600, 100, 100);
        // Appears first and then gets 20 updates, so that only the change made by the tap itself
        // is still fresh.
        window.Appear();
        window.Node.Active = !opens;
        for (int i = 0; i < 20; i++) App.Step();
        button.Clicked += () =>
        {
            window.Node.Active = opens;
            if (opens) window.Appear();
        };
        Tap(650, 650);
        Assert.Equal(opens, window.Node.Active);
        for (int i = 0; i < updates; i++) App.Step();
        // Far from the window, and still refused after 5 updates: when a window comes or goes with
        // the tap, the whole screen waits, not just the spot that was touched.
        Tap(250, 250);
        Assert.Equal(clicks, start.Calls.Contains("click"));
    }

    /// <summary>What he has bought comes up over the button, sooner or later.</summary>
    [Theory]
    [InlineData(30, 100, 1)]
    [InlineData(90, 100, 1)]
    [InlineData(30, 600, 2)]
    public void HandThatTapsOnDoesNotBuyTwice(int updates, float place, int times)
    {
        var (buy, window) = (PutRecorder(Screen, "buy"), Put<Group>(Screen, place, place, 400, 400));
        window.Node.Add<TouchArea>();
        window.Node.Active = false;
        App.Step();
        Tap(250, 250);
        for (int i = 0; i < updates; i++) App.Step();
        window.Node.Active = true;
        window.Appear();
        for (int i = 0; i < 5; i++) App.Step();
        // A window at 100 covers the button and keeps the second tap from it. One at 600 leaves it
        // free, so that tap buys again, although the window is only five updates old.
        Tap(250, 250);
        Assert.Equal(times, buy.Calls.Count(static call => call == "click"));
    }

    /// <summary>His first tap opens the question whether he will pay, or answers it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void HandThatTapsOnMeansNothingThatAWindowBringsOrUncovers(bool opens)
    {
        var (goods, window, clicks) = (Put<Button>(Screen, 100, 100, 300, 300), Put<Group>(Screen, 100, 100, 300, 300), 0);
        // Both buttons turn the window on or off, so each tap that got through would be counted,
        // whichever of the two it hits.
        foreach (var button in (Button[])[goods, window.Node.Add<Button>()]) button.Clicked += () =>
        {
            clicks++;
            window.Node.Active = !window.Node.Active;
            if (window.Node.Active) window.Appear();
        };
        window.Appear();
        window.Node.Active = !opens;
        for (int i = 0; i < 60; i++) App.Step();
        // Six taps a second.
        for (int i = 0; i < 5; i++)
        {
            Tap(250, 250);
            for (int step = 0; step < 8; step++) App.Step();
        }
        // The first tap counts. The other four come 10 to 40 updates after it and fall on what it
        // has just opened or uncovered.
        Assert.Equal(1, clicks);
    }

    /// <summary>The shop has thought for a second before it asked.</summary>
    [Fact]
    public void HandThatTapsOnDoesNotPayWhenTheQuestionComesLate()
    {
        Put<Button>(Screen, 100, 100, 300, 300);
        var window = Put<Group>(Screen, 100, 100, 300, 300);
        var pay = window.Node.Add<Recorder>();
        window.Node.Active = false;
        App.Step();
        Tap(250, 250);
        for (int i = 0; i < 60; i++) App.Step();
        window.Node.Active = true;
        window.Appear();
        // Six taps a second.
        for (int i = 0; i < 5; i++)
        {
            Tap(250, 250);
            for (int step = 0; step < 8; step++) App.Step();
        }
        // The last tap before the window came was a second ago, so it is the window's own newness
        // that has to hold these taps off.
        Assert.DoesNotContain("click", pay.Calls);
        // Whoever has stopped to read means it.
        for (int i = 0; i < 15; i++) App.Step();
        // With the 8 updates after the last tap, the hand has now rested for 23.
        Tap(250, 250);
        Assert.Contains("click", pay.Calls);
    }

    /// <summary>
    /// For a button that Pays, the pauses of 8, 17 and 10 updates are too short, and only the tap
    /// after 30 goes through.
    /// </summary>
    [Fact]
    public void HandThatTapsOnUnevenlyDoesNotPayBeforeItHasStopped()
    {
        var (goods, question, paid) = (Put<Button>(Screen, 100, 100, 300, 300), Put<Group>(Screen, 100, 100, 300, 300), 0);
        var pay = question.Node.Add<Button>();
        pay.Pays = true;
        pay.Clicked += () => paid++;
        goods.Clicked += () =>
        {
            question.Node.Active = true;
            question.Appear();
        };
        question.Node.Active = false;
        App.Step();
        // Three to six taps a second.
        foreach (int pause in (int[])[8, 17, 10, 30])
        {
            Tap(250, 250);
            for (int step = 0; step < pause; step++) App.Step();
        }
        Assert.Equal(0, paid);
        Tap(250, 250);
        Assert.Equal(1, paid);
    }

    [Fact]
    public void HandThatTapsOnDoesNotPayWhatItUncovers()
    {
        var (goods, window, paid) = (Put<Button>(Screen, 100, 100, 300, 300), Put<Group>(Screen, 100, 100, 300, 300), 0);
        goods.Pays = true;
        goods.Clicked += () => paid++;
        window.Node.Add<Button>().Clicked += () => window.Node.Active = false;
        window.Appear();
        foreach (int pause in (int[])[60, 20, 40])
        {
            // Judges the tap of the round before. The first tap closes the window, the second
            // comes 20 updates later and must not pay, and the third, after 40, does.
            Assert.Equal(0, paid);
            for (int step = 0; step < pause; step++) App.Step();
            Tap(250, 250);
        }
        Assert.Equal(1, paid);
    }

    [Fact]
    public void HandThatTapsOnAndOnIsHeardAgainSoon()
    {
        var below = PutRecorder(Screen, "below");
        var button = Put<Button>(Screen, 100, 100, 100, 100);
        button.Clicked += button.Node.DestroyNow;
        App.Step();
        // Six taps a second.
        List<int> heard = [];
        for (int i = 0; i < 7; i++)
        {
            Tap(150, 150);
            // Remove also takes the entry out of the list, so each round reports only its own
            // click.
            if (below.Calls.Remove("click")) heard.Add(i);
            for (int step = 0; step < 8; step++) App.Step();
        }
        // Tap 0 destroys the button and taps 1 to 4 are refused. Tap 5, 50 updates after the
        // first, is heard although the hand never paused for longer than before.
        Assert.Equal([5, 6], heard);
    }

    [Fact]
    public void FailingReceiverStopsNobodyElse()
    {
        var button = Put<Button>(Screen, 100, 100, 300, 300);
        // Sits on the same node as the button, so both receive the same click and the failure of
        // one could cut off the other.
        var recorder = button.Node.Add<Recorder>();
        button.Clicked += () => throw new InvalidOperationException("broken");
        App.Step();
        Tap(200, 200);
        Assert.Contains("click", recorder.Calls);
        Assert.Contains(Logged, entry => entry.Text.Contains("broken"));
    }
}

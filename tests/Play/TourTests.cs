/*
 * Plays short tour scripts against a scene built by hand and checks three things: the pictures
 * taken, the complaint written to the error stream, and whether the tour passed. The constructor
 * builds the scene anew for each case, and Dispose() stops the engine and clears the tables. A
 * second group of cases only reads scripts, to show that a slip is refused by Tour.Read() before a
 * step is played.
 */
using Brimwold.Desktop;
using Brimwold.Engine;

namespace Brimwold.Play.Tests;

/// <summary>Tours on a small scene: one button that opens a window after a second.</summary>
[Collection("Engine")]
public sealed class TourTests : IDisposable
{
    /// <summary>
    /// Filled by the picture steps of a tour; a tour that fails adds "failed".
    /// </summary>
    readonly List<string> _pictures = [];
    readonly StringWriter _told = new();

    public TourTests()
    {
        Log.Output = TextWriter.Null;
        // Complaints go to the error stream, so it is caught here before the engine starts, while
        // the log is silenced.
        Console.SetError(_told);
        App.Start(new AppOptions());
        var screen = new Node("Screen");
        screen.Add<Box>();
        screen.Add<Canvas>();
        // Has colour tags and a line break on purpose: tours have to read it as plain "Open at
        // last".
        var window = Put(screen, "Window", 800, "Open <color=red>at</color>\nlast");
        window.Active = false;
        // The window opens a second late, so a tour must wait for it or tap "until" it shows.
        Put(screen, "Open", 600, "Open it").Add<Button>().Clicked += () => Timers.After(1, () => window.Active = true);
        Put(screen, "Broken", 400, "").Add<Button>().Clicked += () => throw new InvalidOperationException("it broke");
        Put(screen, "Below", 200, "").Add<Button>();
        // Lies exactly over Below and was added later, so it gets the touch when a tour taps
        // Below.
        Put(screen, "Above", 200, "").Add<Button>();
        var list = Put(screen, "List", 1000, "");
        list.Box!.Size = new(400, 300);
        var rows = new Node("Rows", list);
        // Far higher than the list of 300, so there is something to scroll. Its button lets a case
        // drag first and then check that a tap still works.
        rows.Add<Box>().Size = new(400, 9000);
        rows.Add<Button>().Clicked += () => window.Active = true;
        list.Add<ScrollView>();
        // Three nodes of one name, at heights 1650, 1500 and 1350. Line[1] is the first of them, a
        // bare Line the last.
        for (int row = 1; row <= 3; row++) Put(screen, "Line", 1800 - row * 150, $"line {row}");
    }

    [Theory]
    [InlineData("tap Open\nwait for Window\nexpect Window Open at last\nexpect Screen/Window Open*\npicture open", "open", "")]
    [InlineData("tap Open until Window\npicture open", "open", "")]
    [InlineData("tap Nowhere or Open until Window\npicture open", "open", "")]
    [InlineData("drag 540 1250 to 540 1050\ntap 540 1150\nwait for Window\npicture rested", "rested", "")]
    [InlineData("expect Line line 3\nexpect Line[1] line 1\nexpect Screen/Line[2] line 2\nexpect Screen[1]/Line[3] line 3\npicture rows", "rows", "")]
    [InlineData("expect Line[4] line 4", "failed", "1: expect Line[4] line 4: there is no Line[4] on the screen")]
    [InlineData("tap Window\npicture never", "failed", "1: tap Window: there is no Window on the screen")]
    [InlineData("tap Open\n\nexpect Window Shut", "failed", "3: expect Window Shut: it reads \"Open at last\"")]
    [InlineData("tap Below", "failed", "1: tap Below: Above gets the touch")]
    [InlineData("allow Button: *: it broke\ntap Broken\npicture after", "after", "")]
    [InlineData("allow Button: something else\ntap Broken", "failed", "2: tap Broken: the log tells an error: Button: InvalidOperationException: it broke")]
    [InlineData("tap Broken", "failed", "1: tap Broken: the log tells an error: Button: InvalidOperationException: it broke")]
    public void Tours_play_as_a_player_would_and_tell_what_failed(string script, string pictures, string told)
    {
        // Watches the log while the tour plays: an error there fails the step, unless an "allow"
        // line matches it.
        using var errors = new ErrorWatch();
        bool passed = Tour.Read("a.tour", script.Split('\n')).Play(new(errors, _pictures.Add));
        // The file name is cut off, so what is expected begins with the line number. Empty lines
        // count, too.
        Assert.Equal(told, _told.ToString().Trim().Replace("a.tour:", ""));
        Assert.Equal(pictures, string.Join(" ", _pictures));
        Assert.Equal(told == "", passed);
    }

    [Theory]
    [InlineData("tap", "a name or a place is missing")]
    [InlineData("tap 10", "a number is missing")]
    [InlineData("wait long", "long is no number")]
    [InlineData("drag A B", "\"to\" is missing")]
    [InlineData("tap A or B", "\"until\" is missing")]
    [InlineData("key Escapade", "there is no key Escapade")]
    [InlineData("battle at noon", "noon is no number")]
    [InlineData("battle against", "a monster is missing")]
    [InlineData("battle with Hot Cocoa and Butter Knife 2 immortal forever", "\"forever\" is too much")]
    [InlineData("battle with Breakfast in Bed 2 and Salt and Pepper at noon", "noon is no number")]
    [InlineData("battle with breakfast in bed in bed", "bed is no number")]
    [InlineData("offer Salt and Pepper and", "a weapon or supply is missing")]
    [InlineData("wait for a miracle", "\"monster\" is missing")]
    [InlineData("film throw", "a number is missing")]
    [InlineData("picture a b", "\"b\" is too much")]
    [InlineData("dance", "no such action")]
    public void A_slip_shows_before_anything_is_played(string line, string complaint)
    {
        // Names that hold "in", "and" or a number, words that the battle line uses itself, so the
        // reader has to tell a name from what follows it.
        foreach (string name in new[] { "Breakfast", "Breakfast in Bed 1", "Salt and Pepper" }) CsvAssistant.GetWeaponCsv().GetTable().Add(new() { Desc = name });
        var e = Assert.Throws<TourException>(() => Tour.Read("a.tour", ["# a comment", "wait 1", line]));
        Assert.StartsWith($"a.tour:3: {line}: {complaint}", e.Message);
    }

    public void Dispose()
    {
        App.Stop();
        // The weapons added above live in a shared table and would otherwise reach the next test.
        CsvAssistant.Clear();
    }

    /// <summary>
    /// Places a box of 400 by 100 at height y above the bottom edge; two nodes with the same y
    /// cover each other.
    /// </summary>
    static Node Put(Node screen, string name, float y, string text)
    {
        var node = new Node(name, screen);
        node.Add<Box>().At(Align.Bottom, 0, y).Size = new(400, 100);
        node.Add<Text>().Value = text;
        return node;
    }
}

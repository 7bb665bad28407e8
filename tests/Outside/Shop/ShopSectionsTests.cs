/*
 * Tests how ShopSections opens, stacks, reuses and closes the sections of the shop, without the
 * real ones. The constructor puts small templates into memory whose component is ToldSection,
 * which notes each opening and closing in Calls and then runs Shows. A test builds a list, lets a
 * few steps pass and compares places, height and the notes. Calls and Shows are static, so the
 * constructor resets them before each test.
 */
using Brimwold.Engine.Tests;
using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>The stack of sections, with sections that do what a test says.</summary>
[Collection("Game")]
public sealed class ShopSectionsTests : GameTest
{
    static readonly ShopSectionData First = new("First", static () => true), Second = new("Second", static () => true), Third = new("Third", static () => true),
        Missing = new("Missing", static () => true);

    readonly ShopSections _sections;
    readonly Node _content;

    public ShopSectionsTests()
    {
        // Only three sections get a template. Missing has none, so building it has to fail.
        var files = new MemoryFiles { ["paths.csv"] = "prefix,folder\nUI/,ui/\n" };
        foreach (string key in new[] { "First", "Second", "Third" }) files[$"ui/MainUI/StoreUI/{key}.xml"] = """<Node component="ToldSection" at="top" size="1080 100"/>""";
        App.Start(new AppOptions { Content = files });
        // Makes the component named in the templates known; it has to happen before the first
        // section is built.
        TemplateTypes.Add(typeof(ToldSection).Assembly);
        ToldSection.Calls.Clear();
        ToldSection.Shows = _ => { };
        _content = new Node("content");
        _content.Add<Box>();
        _sections = new(_content.Add<Group>(), _content);
        Logged = [];
    }

    string Places => string.Join(' ', _sections.Shown.Select(section => $"{section.ItemData.Key}:{section.Node.Box!.AnchoredPosition.Y}"));

    [Fact]
    public void What_is_open_stands_below_each_other_and_is_made_once()
    {
        Build(First, Second, Third);
        // Each section is 100 high, and the 50 and 40 given to Build are added: 50 + 300 + 40 =
        // 390. Two sections make 290.
        Assert.Equal(("First:-50 Second:-150 Third:-250", 390), (Places, _content.Box!.Height));
        Build(First, Third);
        Assert.Equal(("First:-50 Third:-150", 290), (Places, _content.Box!.Height));
        Assert.Equal([true, false, true], _content.Children.Select(section => section.Active));
        Build(Second);
        _sections.Close();
        // Each Build closes all that is shown before it opens anything, even a section that stays,
        // such as First.
        Assert.Equal("+First +Second +Third -First -Second -Third +First +Third -First -Third +Second -Second", string.Join(' ', ToldSection.Calls));
        // Second was opened twice but made once: a section left out is only switched off and used
        // again later.
        Assert.Equal(3, _content.ChildCount);
    }

    [Fact]
    public void A_section_that_fails_is_left_out()
    {
        ToldSection.Shows = section => { if (section.ItemData == Second) throw new InvalidOperationException("no row"); };
        Build(First, Missing, Second, Third);
        // Neither failure leaves a gap, so Third moves up to the second place.
        Assert.Equal("First:-50 Third:-150", Places);
        Assert.Equal(2, Logged.Count(entry => entry.Kind >= LogKind.Error && (entry.Text.Contains("no row") || entry.Text.Contains("InitShopItems"))));
    }

    /// <summary>Data that change while they are shown ask for it.</summary>
    [Fact]
    public void Building_again_meanwhile_ends_the_building_before()
    {
        Build(First, Second, Third);
        ToldSection.Calls.Clear();
        int built = 0;
        ToldSection.Shows = section =>
        {
            if (section.ItemData != Second) return;
            ToldSection.Shows = _ => { };
            // Called from within the opening of Second, while the outer building still has Third
            // to do.
            _sections.Build([First, Third], 50, 40, () => built++);
        };
        _sections.Build([First, Second, Third], 50, 40, () => built++);
        Steps(5);
        // The outer building stops without calling back, so built is 1 and not 2.
        Assert.Equal(("First:-50 Third:-150", 290, 1), (Places, _content.Box!.Height, built));
        // The outer one closes three and opens two, then the inner one closes those two, Second
        // included while its OnShow still runs, and opens its own.
        Assert.Equal("-First -Second -Third +First +Second -First -Second +First +Third", string.Join(' ', ToldSection.Calls));
    }

    /// <summary>
    /// Sections are built over several steps, so the result may be read only after these.
    /// </summary>
    void Build(params ShopSectionData[] open)
    {
        _sections.Build([.. open], 50, 40);
        Steps(5);
    }
}

public sealed class ToldSection : ShopItemCtrl
{
    public static readonly List<string> Calls = [];
    /// <summary>
    /// Static because the sections are made from templates, so a test has no instance to set it on
    /// beforehand.
    /// </summary>
    public static Action<ToldSection> Shows = _ => { };

    public override void OnShow()
    {
        // Noted before Shows runs, so a section that fails or builds again is already in the list,
        // ahead of what it causes.
        Calls.Add("+" + ItemData.Key);
        Shows(this);
    }

    public override void OnClose() => Calls.Add("-" + ItemData.Key);
}

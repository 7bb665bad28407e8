/*
 * Checks three kinds of scrolling list inside the templates that hold them, since the places of
 * their cells depend on the layout set there. Make loads a template below the shared screen node
 * and lays it out; a test then fills the list it finds there and compares places in numbers.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>The lists as the real templates make them.</summary>
[Collection("Game")]
public sealed class ListTemplateTests : ContentTest
{
    readonly Node _screen;

    public ListTemplateTests()
    {
        GameTemplates.Register();
        DataCenter.Instance.LoadAll();
        _screen = new("screen");
        _screen.Add<Box>();
        _screen.Add<Canvas>();
    }

    [Theory]
    [InlineData("Window/DailyMissionPanel", 40, 40, 718)]
    [InlineData("MainUI/PageEquip", 51, 251, 0)]
    public void StandWhereTheTemplateShowsThem(string template, float first, float second, float down)
    {
        var list = Make(template).GetBelow<LoopScrollView>()!;
        // The cells are found below by their ItemRender, so a pattern without one gets it before
        // Init makes cells from it.
        if (list.CopyItem!.Get<ItemRender>() == null) list.CopyItem.Add<ItemRender>();
        // What the cells of the one want; those of the other take anything.
        var item = new DailyMissionItemData(CsvAssistant.GetDailyConfigCsv().GetTable()[0]);
        list.Init([item, item, item], null);
        var cells = list.GetContent().Node.Children.Where(cell => cell is { Active: true } && cell.Get<ItemRender>() != null).Select(cell => cell.Position).ToList();
        // The first list runs downwards, with both cells at x = 40 and 718 apart. The second runs
        // across, 251 - 51 = 200 apart on one line.
        Assert.Equal((first, second, down), (cells[0].X, cells[1].X, cells[0].Y - cells[1].Y));
    }

    [Fact]
    public void ChaptersStandInTheMiddleOfTheScreen()
    {
        var list = Make("Window/MissionSelectUIPanel").GetBelow<ScrollIntMissionSelectCtrl>()!;
        list.Init(9);
        list.GotoInt(3, false);
        Steps(1);
        // One cell stands at 540, with a neighbour 660 away on either side.
        Assert.Equal([-120, 540, 1200], list.mScrollChild.AllBelow<MissionSelectOneCtrl>().Select(cell => cell.Node.Position.X).Order());
    }

    [Fact]
    public void OffersStandSideBySideAPageEach()
    {
        var list = Make("MainUI/StoreUI/ShopChapterBoxPanel").GetBelow<RowList>()!;
        var pages = list.Get<ScrollPageMoveCtrl>()!;
        list.Show(5, _ => 1080, (_, _) => { });
        pages.SetPageCount(5);
        pages.ShowPage(2);
        Steps(2);
        // Rows are 1080 wide, so page 2 starts at 2 × 1080 = 2160 and five rows make 5400. Row 0
        // is then out of sight and has no view.
        Assert.Equal((2160, 5400), (pages.Place.X, pages.Content!.Width));
        Assert.Equal(GameUtils.GetWorldRect(pages.Node.Box!), GameUtils.GetWorldRect(list.RowView(2)!.Box!));
        Assert.Null(list.RowView(0));
        list.Show(2, _ => 1080, (_, _) => { }, keepPlace: true);
        // With two rows the furthest place is 2 × 1080 - 1080 = 1080, so the kept 2160 is drawn
        // back to it.
        Assert.Equal(1080, pages.Place.X);
    }

    Node Make(string template)
    {
        var node = Assets.Load<Template>("UI/" + template)!.Create(_screen);
        // Lays the boxes out now, so that a list filled right after this finds its size.
        node.Box!.RebuildNow();
        return node;
    }
}

/*
 * Checks the lookup of objects and sprites by path or name against the content that ContentTest
 * opens, and counts the errors told on the way.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class ResourceTests : ContentTest
{
    [Fact]
    public void Every_row_of_the_table_gives_an_object()
    {
        GameTemplates.Register();
        var rows = CsvAssistant.GetResourcesCsv().GetTable();
        Assert.NotEmpty(rows);
        // Picks out the paths that failed, so that a failing test names them.
        Assert.Empty(rows.Where(row => !Res.Get(row.Path).Alive()).Select(row => row.Path));
        Assert.Empty(Errors);
        // The blank at the end of this path does not hinder the lookup.
        Assert.IsType<SheetFigure>(Res.Get("Game/Sheet/m11001 ")!.Get<FigureView>());
        Assert.Equal("m12001", Res.Get("Game/Rig/m12001")!.Get<Rig>()!.Figure);
        Assert.Null(Res.Get("Game/Nothing"));
    }

    [Theory]
    [InlineData("UICommon", "UICommon_RedNode", true, 0)]
    [InlineData("uicommon", "missing", false, 0)]
    [InlineData("missing", "UICommon_RedNode", false, 1)]
    public void Only_a_missing_atlas_is_told(string atlas, string name, bool found, int errors)
    {
        // An unknown sprite gives null silently; an unknown atlas gives null and one error.
        Assert.Equal(found, SpriteManager.GetSprite(atlas, name) != null);
        Assert.Equal(errors, Errors.Count());
    }

    [Fact]
    public void An_image_shows_what_it_was_told_last()
    {
        var image = new Node().Add<QevImage>();
        image.SetImage("uicommon", "Currency_Gold");
        Assert.Equal("uicommon/Currency_Gold", image.Sprite?.Name);
        image.Sprite = null;
        // Asking again for the name set last does nothing, even though the sprite was cleared in
        // between, so it stays null until another name is asked for.
        image.SetImage("uicommon", "Currency_Gold");
        Assert.Null(image.Sprite);
        image.SetImage("uicommon", "Currency_Diamond");
        Assert.Equal("uicommon/Currency_Diamond", image.Sprite?.Name);
    }
}

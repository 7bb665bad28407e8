/*
 * Tests the cell that shows an item: its picture, frame, count, name and marks, and where a tap on
 * it goes. A test fills the cell from the constructor through SetData, with an id and a count or
 * with a DropItemData. Filling it a second time must clear the marks of the item before. Errors
 * holds what was logged on the way, such as an item that is not in the table.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

public sealed class RewardItemTests : WidgetTest
{
    const int Diamonds = 1, Pattern = 31, WhiteRevolver = 3010101, OrangeRevolver = 3010108, Unknown = 999;

    readonly RewardItemCtrl _cell;

    public RewardItemTests() => _cell = Make<RewardItemCtrl>("RewardNamed");

    [Theory]
    [InlineData(Diamonds, 9999, "x 9999")]
    [InlineData(Diamonds, 12_345, "x 12.3K")]
    [InlineData(Diamonds, 0, "")]
    [InlineData(Pattern, 1, "x 1")]
    [InlineData(OrangeRevolver, 5, "")]
    public void The_count_is_short_and_stands_only_where_there_is_one(int id, int count, string text)
    {
        _cell.SetData(id, count);
        // The text is read only while its node is on, so a hidden count gives "". A count of 0
        // hides it, and equipment shows none even at 5; 9999 stays whole, while 12,345 becomes
        // 12.3K.
        Assert.Equal(text, _cell.countText.Node.Active ? _cell.countText.Value : "");
        Assert.Empty(Errors);
    }

    [Fact]
    public void Every_item_of_the_table_has_a_picture_and_a_frame()
    {
        // Relies on SetData logging what it cannot show, as it does for an unknown item, so a
        // failure here points to an item of the table.
        foreach (var item in CsvAssistant.GetItemCsv().GetTable()) _cell.SetData(item.id, 1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Nothing_of_one_item_is_left_on_the_next()
    {
        _cell.SetData(OrangeRevolver, 1);
        _cell.ShowEquipBetter(true);
        _cell.ShowCorner(98);
        Assert.Equal("1", _cell.TextQualityGrade!.Value);
        Assert.True(_cell.ImageQualityGrade!.IsOn && _cell.EquipType!.IsOn && _cell.EquipTextQuality!.IsOn);

        _cell.SetData(Diamonds, 1);
        Assert.False(_cell.ImageQualityGrade.IsOn || _cell.EquipType.IsOn || _cell.EquipTextQuality.IsOn || _cell.Image_Better!.IsOn);
        Assert.Equal(("钻石", Color.White), (_cell.EquipTextName!.Value, _cell.EquipTextName.Color));
        // The corner survives SetData with an id, but SetData with a DropItemData clears it. The
        // white revolver also shows no grade, although it is equipment like the orange one.
        Assert.True(_cell.CornerText!.IsOn);

        _cell.SetData(new DropItemData(WhiteRevolver, 1));
        Assert.False(_cell.CornerText.IsOn || _cell.ImageQualityGrade.IsOn);
    }

    [Fact]
    public void An_unknown_item_is_told_once_and_shown_by_a_sign()
    {
        _cell.SetData(Unknown, 3);
        Assert.Same(Sprites.Missing, _cell.fgImage.Sprite);
        Assert.Contains($"{Unknown}", Assert.Single(Errors));
    }

    [Fact]
    public void Taps_go_to_whoever_asked_for_them_and_else_through_the_cell()
    {
        int below = 0, told = 0;
        // This button on the parent counts the taps that the cell lets through. Once OnClickAction
        // is set the cell keeps them: below stays at 1, and told gains the item's id, which is 1.
        var button = _cell.Node.Parent!.Add<Button>();
        button.Clicked += () => below++;
        _cell.SetData(Diamonds, 1);
        Tap(_cell.Node);
        Assert.Equal((1, 0), (below, told));

        _cell.OnClickAction = (cell, _) => told += cell.RewardData!.DropId;
        // At once it would be taken for an echo of the first.
        Steps(20);
        Tap(_cell.Node);
        Steps(3);
        Assert.Equal((1, Diamonds), (below, told));
    }

    [Fact]
    public void It_pops_in_at_once_and_also_while_the_game_is_paused()
    {
        Time.Scale = 0;
        _cell.SetPlayToScale(2);
        _cell.PlayScaleAnim(new Curve([new(0, .5f), new(1, 1)]), .1f);
        // The scale is the curve's value times 2, so it must stand near .5 × 2 = 1 before a step
        // has run, not at full size. Ten steps later it has reached 2, although the game's time
        // stands still.
        Assert.InRange(_cell.scaleRoot.LocalScale.X, 1, 1.9f);
        Steps(10);
        Assert.Equal(new Vector3(2), _cell.scaleRoot.LocalScale);
    }
}

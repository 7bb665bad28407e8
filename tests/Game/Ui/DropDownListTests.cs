/*
 * Builds a drop-down list by hand and follows the height of its frame while it opens, closes, is
 * hidden and is limited. The list grows over several frames, so the test steps between the checks.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class DropDownListTests : GameTest
{
    [Fact]
    public void OpensOverItsOptionsAndClosesWithTheChoice()
    {
        // Stays asleep until its parts are assigned, so that the list wakes up complete.
        var node = Node.Asleep("list");
        node.Add<Box>();
        var list = node.Add<DropDownListCtrl>();
        list.DefaultRect = new Node("frame", node).Add<Box>().At(Align.Bottom);
        list.DefaultRect.Size = new(300, 80);
        list.LayoutGroup = new Node("options", list.DefaultRect.Node).Add<Column>();
        list.LayoutGroup.Gap = new(10);
        list.ButtonDropDown = new Node("button", node).Add<ButtonCtrl>();
        node.Release();
        int? chosen = null;
        list.OnItemClick = item => chosen = item;
        var options = Enumerable.Range(0, 4).Select(i => new Node($"option {i}", list.LayoutGroup.Node).Add<ButtonCtrl>()).ToList();
        list.Init(options);

        // Opening must not depend on the game's time, which stands still from here on.
        Time.Scale = 0;
        list.ButtonDropDown.onClick!();
        Steps(5);
        Assert.InRange(list.DefaultRect.Height, 81, 439);
        Steps(10);
        // The frame grows by 360 from 80, which is 90 for each of the four options, gap included.
        Assert.Equal(new Vector2(300, 440), list.DefaultRect.Size);

        options[2].onClick!();
        // A choice closes the list at once, without a step.
        Assert.Equal((2, 80f), (chosen, list.DefaultRect.Height));

        list.ButtonDropDown.onClick();
        Steps(2);
        // Hidden while it opens, the list comes back closed and does not go on growing.
        node.Active = false;
        node.Active = true;
        Steps(15);
        Assert.Equal(80, list.DefaultRect.Height);

        // Caps the height at 200, where the options would need 440.
        list.Highest = 200;
        list.ButtonDropDown.onClick();
        Steps(15);
        Assert.Equal(200, list.DefaultRect.Height);
    }
}

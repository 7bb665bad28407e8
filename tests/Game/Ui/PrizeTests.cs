/*
 * Follows the wheel's display of results step by step: the prizes move to their slots in turn,
 * show themselves, and then the close button grows. The window is made from its template with time
 * scaled to 0, so the display must run on unscaled time. Step counts add up within a test, so
 * changing one moves the checks after it.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

/// <summary>The prizes of the wheel, with the real template.</summary>
[Collection("Game")]
public sealed class PrizeTests : ContentTest
{
    readonly LotteryUISlotResult _result;
    readonly LotteryUISlotLight _lights;

    public PrizeTests()
    {
        GameTemplates.Register();
        var window = Assets.Load<Template>("UI/Window/InGameLottery")!.Create(UIResourceCreator.CreateUINode().Node);
        _result = window.GetBelow<LotteryUISlotResult>(inactive: true)!;
        _lights = window.GetBelow<LotteryUISlotLight>(inactive: true)!;
        _result.Reset();
        Time.Scale = 0;
    }

    [Fact]
    public void Come_one_after_the_other_and_then_the_button()
    {
        var (first, second) = (_result.ResultItems[0], _result.ResultItems[1]);
        _result.ShowResult([(0, 1011, new(900, 1500, 0)), (0, 2011, new(100, 1500, 0))]);
        // After 35 steps the first prize is still on its way; after 50 it has arrived and the
        // second has started; after 60 it plays Show; after 100 the button has its full size.
        Steps(35);
        Assert.Equal((true, false), (first.SlotItem.Node.Active, second.SlotItem.Node.Active));
        Assert.NotEqual(first.Node.Position, first.SlotItem.Node.Position);
        Steps(15);
        Assert.Equal(first.Node.Position, first.SlotItem.Node.Position);
        Assert.True(second.SlotItem.Node.Active);
        Steps(10);
        Assert.True(first.Animator.IsPlaying("Show"));
        Assert.Equal(Vector3.Zero, _result.ButtonClose.Node.LocalScale);
        Steps(40);
        Assert.Equal(Vector3.One, _result.ButtonClose.Node.LocalScale);
        // Two prizes take two of the five slots, and the others must stay off.
        Assert.Equal([true, true, false, false, false], _result.ResultItems.Select(item => item.Node.Active));
        Assert.Equal(1, Seen(first));

        // What he won last time is not shown again.
        _result.Reset();
        _result.ShowResult([(0, 1021, new(900, 1500, 0)), (0, 2021, new(100, 1500, 0))]);
        Steps(2);
        // The slots are used again, so the group that stood at alpha 1 must be back at 0 before
        // the new prize shows.
        Assert.Equal((0, 0), (Seen(first), Seen(second)));

        static float Seen(LotteryUISlotResultItem item) => item.SkillItem.Node.Get<Group>()!.Alpha;
    }

    [Fact]
    public void Lamps_blink_in_turns()
    {
        _lights.Show();
        Assert.Equal("1212", Lit());
        Steps(31);
        Assert.Equal("2121", Lit());
    }

    /// <summary>
    /// Writes 1 for a lamp that plays "1" and 2 for one that does not, so a swap of turns reads as
    /// 1212 becoming 2121.
    /// </summary>
    string Lit() => string.Concat(_lights.Lights.Take(4).Select(lamp => lamp.IsPlaying("1") ? 1 : 2));
}

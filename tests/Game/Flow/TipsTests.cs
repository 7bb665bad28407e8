/*
 * Shows messages through a MainTipsManager, which needs Init first, and steps the frames to see
 * them rise and vanish. Shown searches the scene instead of asking the manager, so it also finds
 * what the manager might have forgotten.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class TipsTests : ContentTest
{
    readonly MainTipsManager _tips = new();

    public TipsTests() => GameTemplates.Register();

    static List<TipsUICtrl> Shown => Scene.All<TipsUICtrl>();

    [Fact]
    public void Each_message_rises_and_fades_in_its_own_time_also_while_the_game_is_paused()
    {
        Time.Scale = 0;
        _tips.Init();
        _tips.ShowTips("a");
        Steps(30);
        _tips.ShowTips("b");
        Assert.Equal(["a", "b"], Shown.Select(tip => tip.text1.Value));
        Assert.True(Shown[0].Node.Position.Y > Shown[1].Node.Position.Y + 300);
        // Now "a" has had 200 steps and is gone, while "b" has had 170; the 30 below bring "b" to
        // 200 too.
        Steps(170);
        Assert.Equal("b", Assert.Single(Shown).text1.Value);
        Steps(30);
        Assert.Empty(Shown);
        Assert.Empty(Errors);
    }

    [Fact]
    public void All_vanish_with_the_phase_of_the_game()
    {
        int roots = Scene.Roots.Count;
        _tips.Init();
        for (int i = 0; i < 10; i++) _tips.ShowTips($"{i}");
        Assert.Equal(10, Shown.Count);
        _tips.DeInit();
        Assert.Equal(roots, Scene.Roots.Count);
        // The tips were removed in mid-flight; an animation still working on them would report an
        // error during these steps.
        Steps(240);
        Assert.Empty(Errors);
    }
}

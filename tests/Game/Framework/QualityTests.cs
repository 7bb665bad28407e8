/*
 * Checks that a chosen quality is only stored until UpdateResolution applies it, and that
 * ResetMaxResolution takes it back.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class QualityTests : GameTest
{
    [Fact]
    public void The_chosen_level_counts_in_battle_only()
    {
        var quality = QualityManager.Instance;
        // With a maximum of 1080 the width outside battle is not limited at all.
        int outside = quality.max_resolution == 1080 ? int.MaxValue : 720;
        quality.StartUp();
        Assert.Equal(outside, Screen.BattleWidth);
        quality.SetQuality(1);
        Assert.Equal(outside, Screen.BattleWidth);
        quality.UpdateResolution();
        Assert.Equal(480, Screen.BattleWidth);
        quality.ResetMaxResolution();
        Assert.Equal(outside, Screen.BattleWidth);
        Assert.False(quality.SetResolution(2000));
    }
}

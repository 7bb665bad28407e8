/*
 * Lets the level bar climb from level 3, half full, and checks its callbacks, its final state and
 * the mask that blocks touches meanwhile. UpdateToLevel reports the levels it reaches and then the
 * end.
 */
namespace Brimwold.Game.Tests;

public sealed class LevelBarTests : RewardTest
{
    readonly List<string> _told = [];
    readonly CurrencyLevelCtrl _bar;

    public LevelBarTests()
    {
        _bar = Open<UICurrency>(WindowID.Currency).mLevelCtrl;
        _bar.InitData(3, .5f);
    }

    static bool IsMasked => Windows.TryGetUI(WindowID.Mask, out _);

    /// <summary>
    /// From 3 to 5 both 4 and 5 are told. A lower target leaves the bar at 3 and .5, yet the end is
    /// still told.
    /// </summary>
    [Theory]
    [InlineData(3, .9f, "end", true)]
    [InlineData(5, .2f, "4 5 end", true)]
    [InlineData(3, .2f, "end", false)]
    [InlineData(2, .9f, "end", false)]
    public void It_rises_level_by_level_and_never_falls(int level, float percent, string told, bool rises)
    {
        _bar.UpdateToLevel(level, percent, reached => _told.Add($"{reached}"), () => _told.Add("end"));
        Wait(2);
        Assert.Equal(told, string.Join(' ', _told));
        Assert.Equal(rises ? (level, percent) : (3, .5f), (_bar.CurrentLevel, _bar.CurrentPercent));
        Assert.False(IsMasked);
    }

    [Fact]
    public void Nothing_can_be_touched_while_a_level_is_reached_unless_the_game_is_paused()
    {
        _bar.UpdateToLevel(4, 0, _ => _told.Add("up"));
        Steps(2);
        Assert.True(IsMasked);
        // Pausing holds the climb and lifts the mask, so the player can use the windows of the
        // paused game.
        Engine.Time.Scale = 0;
        Wait(2);
        Assert.False(IsMasked);
        Assert.Empty(_told);
        Engine.Time.Scale = 1;
        Steps(2);
        Assert.True(IsMasked);
        // Closing the bar in mid-climb must take the mask along, or touches would stay blocked.
        Windows.CloseUI(WindowID.Currency);
        Assert.False(IsMasked);
    }
}

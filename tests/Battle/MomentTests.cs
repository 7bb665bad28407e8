/*
 * Checks that short effects, such as the halt after an elite's death, leave the course of a battle
 * as it was. The tests step through a battle and look at the clock, the hero's health, the number
 * of enemies and the state, partly with a pause or a victory in between.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

/// <summary>What gives a battle its weight must neither change its rules nor end a pause.</summary>
[Collection("Game")]
public sealed class MomentTests : BattleTest
{
    const int Elite = 20001, Breath = 3;

    static BattlePlayerState Hero => BattleManager.PlayerState!;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_battle_holds_its_breath_when_an_elite_falls(bool withPause)
    {
        Enter();
        Steps(120);
        var elite = EntityFactory.CreateEntity(Elite, Hero.Position + 8 * Vector3.UnitZ, EntitySpawnKind.EnemyFollow)!;
        Steps(1);
        // The flag is handled in the next step, where the halt begins. The pause then falls into
        // the middle of it: its 30 steps must not use the halt up, so three still steps are due in
        // both cases.
        BattleWorld.World.Get<CDestroy>(elite.Entity).Destroy = true;
        Steps(1);
        if (withPause)
        {
            GameModules.SetPause(true);
            Steps(30);
            GameModules.SetPause(false);
        }
        int still = 0;
        for (; still < 20; still++)
        {
            Steps(1);
            if (Time.Delta > 0) break;
        }
        Assert.Equal((Breath, Time.Step), (still, Time.Delta));
    }

    [Fact]
    public void He_shows_at_most_one_hit_in_a_moment()
    {
        Enter();
        Steps(120);
        int shown = 0;
        Hero.HurtShownEvent += () => shown++;
        float before = Hero.Hp;
        for (int i = 0; i < 120; i++)
        {
            Hero.TakeDamage(1, Elite, DamageSource.Collision);
            Steps(1);
        }
        // A blow of 1 comes in each of 120 steps, yet no more than 25 may count, and of those just
        // 4 or 5 are shown.
        Assert.InRange(before - Hero.Hp, 10, 25);
        Assert.InRange(shown, 4, 5);
    }

    [Fact]
    public void Everybody_sleeps_after_a_victory_and_the_result_comes_as_ever()
    {
        Enter();
        Fight(15);
        Assert.True(GoManager.EnemyCount > 0);
        BattleManager.GameOver(true, false);
        // The enemies are gone while the state is still InGame; GameOver has to follow within the
        // next 70 steps.
        Fight(2);
        Assert.Equal((0, BattleState.InGame), (GoManager.EnemyCount, BattleManager.State));
        Steps(70);
        Assert.Equal(BattleState.GameOver, BattleManager.State);
    }
}

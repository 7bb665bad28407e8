/*
 * Pins down the arithmetic of attribute sets and battle rules: how values merge, how harm is
 * reduced, where limits hold and what a run leaves behind. Most of it works on sets made on the
 * spot, while the test of run rules goes through the shared unit registry, which must be reset
 * afterwards.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class AttributeTests : BattleTest
{
    const int Nightcap = 11001;

    [Fact]
    public void The_first_value_counts_as_it_is_and_later_ones_are_merged()
    {
        var set = AttributeSet.Create();
        Assert.Equal((1, 0, -1), (set.GetStat(Stat.ApRate), set.GetAp(), set.ToBulletStats().LifeDurability));
        set.Add(Stat.ApRate, 1.5f).Add(Stat.ApRate, 2).Add(Stat.Ap, 5).Add(Stat.Ap, 3).Add(Stat.ApRoot, 10);
        // The first rate, 1.5, replaces the default 1 and the second multiplies it to 3. The flat
        // values add up to 5 + 3 + 10 = 18, and 18 * 3 = 54.
        Assert.Equal(54, set.GetAp());
        set.Clear();
        // Here the value is added to the default, 1 + .2, whereas a first Add would have left .2.
        Assert.Equal(1.2f, set.AddOverDefault([new(Stat.ApRate, .2f)]).GetStat(Stat.ApRate));
    }

    [Theory]
    [InlineData(1, 0, 0, 0, 1)]
    [InlineData(100, 20, 0, 0, 80)]
    [InlineData(100, 0, .5f, 0, 50)]
    [InlineData(100, 0, .5f, .5f, 25)]
    [InlineData(10, 50, 0, 0, 1)]
    [InlineData(0, 0, 0, 0, 0)]
    public void Armour_never_makes_harm_worse(int harm, float less, float outside, float inside, float left)
    {
        var set = AttributeSet.Create().Add(Stat.ApReduce, less).Add(Stat.ApReducePercentOutGame, outside).Add(Stat.ApReducePercentInGame, inside);
        // The two shares work one after the other, 100 * .5 * .5 = 25. Harm that armour would
        // swallow whole, 10 less 50, still leaves 1, but harm of 0 stays 0.
        Assert.Equal(left, set.GetReducedDamage(harm));
    }

    [Fact]
    public void The_reload_never_gets_shorter_than_its_limit()
    {
        var set = AttributeSet.Create().Add(Stat.CdTime, 1).Add(Stat.CdTimeRateReduce, .9f).Add(Stat.CdTimeLimit, .3f);
        // Nine tenths off a reload of 1 would leave .1, so the limit of .3 decides.
        Assert.Equal(.3f, set.GetCdTime());
    }

    [Fact]
    public void Rules_of_one_run_do_not_reach_the_next()
    {
        var plain = Stats();
        new BattleRuleConfig { ApRate = 2, MaxHpRate = 3 }.ApplyRunModifiers();
        var hard = Stats();
        Assert.Equal((2 * plain.Ap, 3 * plain.MaxHp), (hard.Ap, hard.MaxHp));
        BattleUnitRegistry.Reset();
        Assert.Equal(plain, Stats());

        static EntityStats Stats()
        {
            var set = BattleUnitRegistry.CreateUnitStats(0, Nightcap);
            var stats = set.ToEntityStats();
            // The set is given back only after its values have been read into stats.
            set.Recycle();
            return stats;
        }
    }

    [Fact]
    public void Rules_add_up()
    {
        var both = BattleRuleConfig.Merge(
            new() { ApRate = 1.5f, BossCount = 1, ScreenMaskRadius = .3f, DropRowName = "A" }, new() { ApRate = 2, BossCount = 2, ScreenMaskRadius = .5f });
        // Rates multiply, 1.5 * 2, and counts add, 1 + 2. The mask radius becomes .5 and not the
        // sum .8, and the name stays although the second rule has none.
        Assert.Equal(new() { ApRate = 3, BossCount = 3, ScreenMaskRadius = .5f, DropRowName = "A" }, both);
    }
}

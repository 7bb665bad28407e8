/*
 * Tests the rules for gear that no line on a piece spells out: what it gives must go when it is
 * taken off, must not pile up or work on the wrong targets, and must outlast a break in the run.
 * Each test dresses the hero with Wear, brings about kills, hits or healing, and compares his
 * stats or health. For a break, GoOn leaves the battle and enters it again as a resumed one,
 * mostly after SaveBattleCounters has been called.
 */
namespace Brimwold.Game.Tests;

// What no line tells.
public sealed partial class GearTests
{
    const int Rail = 40001, Crate = 50001, Blanket = 3020107, RedBlanket = 3020111, Coat = 3020207, Mittens = 3050303, ItchyGloves = 3050507, Skates = 3060307, DoorKey = 3030307;

    [Fact]
    public void Gear_takes_back_all_that_it_gave()
    {
        Wear();
        float[] Now() => [.. Enumerable.Range(0, Stat.Count).Select(Stats.GetStat)];
        var before = Now();
        // Each piece of gear is set off in many ways and then removed. The stats must equal the
        // first snapshot exactly, so even a small remainder fails.
        foreach (int id in Equipment.SelectMany(row => row.weapon_id).Distinct())
        {
            WeaponManager.Instance.AddWeapon(id, true, null);
            Kill(200);
            Heal(HealSource.Meat);
            // The hit comes before the elite, because some bonuses from elites end with a hit and
            // should still be on when the gear is removed.
            Hurt();
            KillElite();
            Walk(2);
            WeaponManager.Instance.RemoveWeapon(id);
            Assert.Equal(before, Now());
        }
    }

    [Fact]
    public void Crates_and_walls_are_no_kills_and_do_not_bleed()
    {
        Wear(Mittens);
        // Mittens heal for kills, so any healing here would mean that crates or rails had counted.
        Assert.Equal(0, Healed(() => Kill(60, Crate)) + Healed(() => Kill(60, Rail)));
        Wear(ItchyGloves);
        Assert.Equal((0, 0), (Hit(Crate, true, 5).Later, Hit(Rail, true, 5).Later));
    }

    [Fact]
    public void Whoever_is_hit_critically_again_and_again_itches_no_less()
    {
        Wear(ItchyGloves);
        Stats.Set(Stat.CritProb, 100).Set(Stat.SuperCritProb, 0);
        var witness = Call();
        Shoot(Beside);
        long hit = WitnessHealth - World.Get<CHp>(witness).Value;
        const int more = 6;
        for (int i = 0; i < more; i++)
        {
            Wait(.4f);
            Shoot(Beside);
        }
        // Seven equal hits are taken off the whole loss, and the itch remains. Less than half an
        // attack would mean that new hits keep cutting it off, more than two that it piles up.
        long itch = WitnessHealth - World.Get<CHp>(witness).Value - hit * (1 + more);
        Assert.InRange(itch / Attack(), .5f, 2);
    }

    [Fact]
    public void Kills_do_not_heal_a_hero_who_has_fallen()
    {
        Wear(Mittens);
        Strike();
        Kill(60);
        // Reborn is left out because it is the source meant for the dead.
        foreach (var source in Enum.GetValues<HealSource>().Except([HealSource.Reborn])) Hero.RecoverHp(50, source);
        Assert.True(Hero.IsDead);
    }

    [Fact]
    public void A_run_that_goes_on_brings_him_back_no_second_time_and_leaves_him_what_he_won_by_it()
    {
        Wear(Blanket);
        float before = Stats.GetApRate();
        Fall();
        // Somebody else may bring him back the next time.
        Hero.OnRevive();
        float attack = Stats.GetApRate();
        // Two revivals, each worth 25%, multiply to 1.5625. The counters are not saved by hand
        // here, so this gain has to survive without that.
        Assert.Equal(before * 1.25f * 1.25f, attack, .001f);
        GoOn();
        Assert.Equal(attack, Stats.GetApRate());
        Fall();
        Assert.True(Hero.IsDead);
    }

    [Fact]
    public void A_run_that_goes_on_does_not_let_him_hold_out_a_second_time()
    {
        Wear(RedBlanket);
        Strike();
        Assert.False(Hero.IsDead);
        // That the last blow has been held off must be saved, or the blanket would work afresh
        // after the break.
        BattleManager.SaveBattleCounters();
        GoOn();
        Strike();
        Assert.True(Hero.IsDead);
    }

    [Fact]
    public void A_run_that_goes_on_leaves_him_what_kills_have_won()
    {
        Wear(DoorKey);
        float before = Stats.GetApRate();
        // 2% for every 100 kills: 250 give 4% and leave 50 over. The 50 after the break make 300
        // and 6% only if that remainder was kept.
        Kill(250);
        BattleManager.SaveBattleCounters();
        GoOn();
        Assert.Equal(before * 1.04f, Stats.GetApRate(), .001f);
        Kill(50);
        Assert.Equal(before * 1.06f, Stats.GetApRate(), .001f);
    }

    /// <summary>The game was closed, and he takes up the run again.</summary>
    void GoOn()
    {
        // The mode is set before its handler is used. Prepare follows because the new battle has a
        // new hero, without the added strength, the Sleep task or the healing count.
        BattleManager.Leave();
        GameDataHub.Mode.SetMode(GameMode.MainMission, 1, isResume: true);
        GameDataHub.Mode.Handler!.EnterGame();
        Prepare();
    }

    [Fact]
    public void A_run_that_goes_on_leaves_him_all_that_he_has_won_by_what_he_wears()
    {
        float[] Now() => [Hero.ShieldCount, .. Enumerable.Range(0, Stat.Count).Select(Stats.GetStat)];
        List<string> forgotten = [];
        // One piece stands for all that share the same gear. Failures are gathered by name, so
        // that a single run shows every one.
        foreach (var piece in Equipment.Where(row => row.weapon_id.Length > 0).DistinctBy(row => row.weapon_id[0]))
        {
            Wear(piece.id);
            LearnAll(11011, 11031);
            Kill(200);
            for (int meals = 0; meals < 3; meals++) Heal(HealSource.Meat);
            KillElite();
            // What was only for a moment is over.
            Wait(6);
            // Taken after the wait, so that only lasting gains are compared. Shields are no stat
            // and are added in front.
            var before = Now();
            BattleManager.SaveBattleCounters();
            GoOn();
            if (!before.Zip(Now()).All(stat => Near(stat.First, stat.Second))) forgotten.Add($"{piece.name} {piece.quality}");
        }
        Assert.Equal([], forgotten);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_coat_that_keeps_off_more_than_all_wears_off_all_the_same()
    {
        Wear(Coat, Skates);
        Kill(30);
        // Together they keep off 120%, and the coat loses 10% with each hit: 120, 110 and 100 let
        // nothing through, then 90 and 80 let through .1 and .2 of the blow. It wears even while
        // no harm is done.
        float[] taken = [.. Enumerable.Range(0, 5).Select(_ => MathF.Round(Hurt()))];
        // The skates take 20% more.
        Assert.Equal([0, 0, 0, .1f * Blow, .2f * Blow], taken);
    }

    [Fact]
    public void Meals_heal_more_for_whoever_has_an_appetite()
    {
        Wear();
        // The meal's own 10% and these 5 make 15% of all health. The modifier shows only once the
        // stats are refreshed.
        BattleUnitRegistry.AddDynamicModifier(Stat.HpRecoverPercent_Meat, 5);
        BattleUnitRegistry.RefreshPlayerStats();
        Assert.Equal(.15f, Healed(() => Heal(HealSource.Meat)), .0001f);
    }
}

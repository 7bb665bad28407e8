/*
 * Places units and shots by hand on an emptied battlefield, runs a counted number of steps and
 * reads the outcome from the components. The constructor enters a battle, stops the waves and
 * deletes whatever has gathered, so that a test meets just what it makes itself. Stand and Shoot
 * create the two sides, Remove marks a unit as dead, and _hit collects the entities that the
 * battle reports as struck. Counts of steps matter throughout: many assertions hold at one moment
 * and not a few steps later.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

/// <summary>What shots do to those whom they meet, and what the dead leave.</summary>
[Collection("Game")]
public sealed class HitTests : BattleTest
{
    const int Nightcap = 11001, PillowBiter = 11006, AlarmBug = 11010, CandlePage = 11017, Bruiser = 20001, Curler = 30001, Rail = 40001, Crate = 50001;
    const int Pellet = 100111, Garlic = 100351, Lantern = 100611, BouncyBall = 101011, CurlerBall = 500111, BugDart = 531011, Puddle = 503131, Wax = 53171;
    /// <summary>
    /// A shot made by Shoot takes 10 by default, so a unit outlives its hits and the harm can be
    /// read as the difference from this number.
    /// </summary>
    const long Health = 1_000_000;

    /// <summary>
    /// It is not emptied within a test. xUnit makes a new instance of the class for each case, so
    /// hits do not leak from one case into the next.
    /// </summary>
    readonly HashSet<Entity> _hit = [];

    public HitTests()
    {
        Enter();
        Steps(60);
        // The waves are stopped and the weapons cleared before the deletion below; otherwise
        // newcomers and stray shots could join the test after the field was swept.
        BattleManager.WaveManager!.SetStopFlushState(true);
        WeaponManager.Instance.Clear();
        ItemWorld.World.Paused = true;
        BattleManager.PlayerState!.SetInvincible(1000);
        foreach (var entity in World.All.With<CDestroy>().Without<CEntityPlayer>()) World.Delete(entity);
        BattleManager.OnBulletHit += hits => _hit.UnionWith(hits.Select(hit => hit.Entity));
    }

    static EntityWorld World => BattleWorld.World;

    static Entity Stand(int id, float x, float z)
    {
        var unit = EntityFactory.CreateEntity(id, new(x, 0, z), EntitySpawnKind.EnemyStone)!.Entity;
        // The health is overwritten after creation, so the value from the tables plays no part in
        // the expected numbers.
        World.Get<CHp>(unit).Value = Health;
        return unit;
    }

    static Entity Shoot(int id, float x, float z, Vector3 way = default, bool byPlayer = true, float ap = 10)
    {
        // The long lifetime keeps a shot from running out while a test is still stepping. With the
        // default direction of zero it is given no way to go, and is meant to lie on its target.
        var set = AttributeSet.Create().Set(Stat.ApRoot, ap).Set(Stat.BulletLifeTimeRate, 100);
        EntityFactory.CreateBullet(id, set, new(x, 0, z), byPlayer, new BulletParam_Straight(way), 0, copyStats: false);
        var last = default(Entity);
        // The new shot is taken to be the last one the query yields. Tests that alter the returned
        // entity depend on that order; with no shot in the world they would get the default
        // entity.
        foreach (var bullet in World.All.With<CBulletPropertyData>()) last = bullet;
        return last;
    }

    static int Count<T>() where T : struct => World.All.With<T>().Count;

    [Theory]
    [InlineData(1, false)]
    [InlineData(3, false)]
    [InlineData(4, true)]
    [InlineData(0, true)]
    [InlineData(-1000, true)]
    public void A_shot_hurts_all_whom_it_touches_at_once_and_then_may_be_spent(int through, bool isLeft)
    {
        // All three touch the shot in the same step, and all three are hurt even when it may pass
        // through one. Spending is settled afterwards: 4 less 3 leaves 1 and the shot stays, 3
        // less 3 leaves none and it goes. A count that starts at 0 or below does not use the shot
        // up.
        var crowd = new[] { Stand(Nightcap, 6, 0), Stand(Nightcap, 6, .1f), Stand(Nightcap, 6, -.1f) };
        var shot = Shoot(Pellet, 6, 0);
        World.Get<CBulletHitThrough>(shot).Value = through;
        Steps(1);
        Assert.Equal(isLeft, World.Exists(shot));
        // And nobody twice so soon.
        Steps(5);
        Assert.All(crowd, unit => Assert.Equal(Health - 10, World.Get<CHp>(unit).Value));
    }

    [Theory]
    [InlineData(Nightcap, true, false)]
    [InlineData(Crate, true, false)]
    [InlineData(Rail, true, true)]
    public void Both_sides_hit_their_enemies_and_the_walls(int id, bool byHero, bool byMonsters)
    {
        foreach (bool isHero in new[] { true, false })
        {
            var unit = Stand(id, 6, 0);
            Shoot(Pellet, 6, 0, byPlayer: isHero);
            Steps(1);
            Assert.Equal(isHero ? byHero : byMonsters, _hit.Contains(unit));
            // Walls never wear out.
            Assert.Equal(id != Rail && isHero, World.Get<CHp>(unit).Value < Health);
            // The other side gets a fresh unit. The old one is already in _hit and may have lost
            // health, so it would answer for the first shot again.
            World.Delete(unit);
        }
    }

    [Theory]
    [InlineData(0, 10)]
    [InlineData(100, 23)]
    public void Harm_is_a_whole_number_at_each_step(float chance, int harm)
    {
        // 10.9 is cut to 10 before the critical factor comes in: 23 fits 10 * 2.35 = 23.5 cut once
        // more, while 10.9 * 2.35 would end at 25. Rounding just at the end would therefore fail
        // the second case.
        BattleUnitRegistry.PlayerStats.Set(Stat.CritProb, chance).Set(Stat.CritValuePlus, .35f);
        var unit = Stand(Nightcap, 6, 0);
        Shoot(Pellet, 6, 0, ap: 10.9f);
        Steps(1);
        Assert.Equal(Health - harm, World.Get<CHp>(unit).Value);
    }

    [Fact]
    public void Each_hit_shows_a_number_of_its_own_until_a_thousand_are_in_the_air()
    {
        Stand(Nightcap, 6, 0);
        for (int i = 0; i < 3; i++) Shoot(Pellet, 6, 0);
        Steps(1);
        Assert.Equal([10, 10, 10], Shown());
        // With the three from the shot, 1003 numbers are asked for, and no more than 1000 may be
        // held.
        for (int i = 0; i < 1000; i++) BattleManager.CreateFloatingText(default, 5, FloatingTextType.Healing);
        Assert.Equal(1000, Shown().Length);
        Steps(40);
        Assert.Empty(Shown());

        static int[] Shown() => [.. FloatingTextManager.Instance.Numbers.ToArray().Select(static number => number.Value)];
    }

    [Fact]
    public void Of_many_numbers_on_one_spot_the_largest_is_read()
    {
        for (int i = 0; i < 200; i++) BattleManager.CreateFloatingText(default, 5, FloatingTextType.DamageNormal);
        BattleManager.CreateFloatingText(default, 50, FloatingTextType.DamageNormal);
        var numbers = FloatingTextManager.Instance.Numbers.ToArray();
        Assert.Equal(201, numbers.Length);
        // Numbers are judged in the order they were made. The first fifty stay fully clear, more
        // than 100 of the next 150 must have faded, and the 50, though it came last into the
        // crowd, must be as clear as the first.
        Assert.All(numbers[..50], static number => Assert.Equal(1, number.Clearness));
        Assert.True(numbers[50..200].Count(static number => number.Clearness < 1) > 100);
        Assert.Equal(1, numbers[^1].Clearness);
    }

    [Theory]
    [InlineData(1, 0), InlineData(10, 0), InlineData(11, 1), InlineData(30, 1), InlineData(31, 2), InlineData(600, 4), InlineData(int.MaxValue, 4)]
    public void Harder_hits_have_other_colours(int harm, int rank)
    {
        // The ranks are measured against this 10. A limit belongs to the lower rank: 10 is still
        // rank 0 and 11 is rank 1, 30 is rank 1 and 31 is rank 2. The largest int must land in the
        // last rank asked for here and not overflow.
        FloatingTextManager.Instance.SetDefaultDamageNumber(10);
        Assert.Equal(Color.Parse(CsvAssistant.GetColorDamageCsv().GetTable()[rank].colorNum), FloatingTextManager.Instance.GetDamageRankColor(harm));
    }

    [Fact]
    public void One_hit_in_a_hundred_is_critical_when_the_chance_is_one_percent()
    {
        BattleUnitRegistry.PlayerStats.Set(Stat.CritProb, 1);
        // One percent of 20,000 rolls is 200, and 50 either way is about three and a half standard
        // deviations, so chance alone seldom fails this. Were the 1 read as a fraction, the count
        // would be 20,000.
        Assert.InRange(Enumerable.Range(0, 20_000).Count(_ => BattleUnitRegistry.RollCritType() == EnumCritUnified.Crit), 150, 250);
    }

    [Theory]
    [InlineData(EnumCritUnified.UnifiedNone, 100, true)]
    [InlineData(EnumCritUnified.Seckill, 0, false)]
    public void Bosses_die_of_a_deadly_hit_but_not_of_a_deadly_shot(EnumCritUnified shot, float chance, bool dies)
    {
        BattleUnitRegistry.PlayerStats.Set(Stat.SeckillProb, chance);
        // They stand five apart so that each meets its own shot. When the hero's chance makes the
        // hit deadly, both fall; when the shot itself carries the deadly mark, the boss loses a
        // mere 10 and the plain one dies.
        var (boss, plain) = (Stand(Curler, 6, 0), Stand(Nightcap, 6, 5));
        // He has appeared.
        World.Remove<CUnHittable>(boss);
        foreach (float z in (float[])[0, 5]) World.Get<CBulletPropertyData>(Shoot(Pellet, 6, z)).CritUnifiedValue = shot;
        Steps(1);
        Assert.Equal((dies ? 0 : Health - 10, 0), (World.Get<CHp>(boss).Value, World.Get<CHp>(plain).Value));
    }

    [Fact]
    public void A_weak_hit_holds_a_monster_for_one_step()
    {
        // Stand would not do here: the monster has to walk for a halt to be noticed, hence the
        // kind that follows.
        var unit = EntityFactory.CreateEntity(Nightcap, new(9, 0, 0), EntitySpawnKind.EnemyFollow)!.Entity;
        World.Get<CHp>(unit).Value = Health;
        Steps(2);
        var shot = Shoot(Pellet, 9, 0);
        // The stats are copied with one value changed and written back to this shot, so its
        // strength is zero while its harm stays.
        World.Get<CBulletPropertyData>(shot).BulletStats = World.Get<CBulletPropertyData>(shot).BulletStats with { HitStrength = 0 };
        List<float> walked = [];
        for (int i = 0; i < 3; i++)
        {
            var before = World.Get<Translation>(unit).Value;
            Steps(1);
            walked.Add(Vector3.Distance(before, World.Get<Translation>(unit).Value));
        }
        // The step of the hit still moves it, the next must be exactly zero, and the third moves
        // again.
        Assert.Equal((true, 0, true), (walked[0] > 0, walked[1], walked[2] > 0));
    }

    [Fact]
    public void Who_is_bound_to_another_suffers_with_him_until_the_run_ends()
    {
        var (head, king) = (Stand(Nightcap, 6, 0), Stand(Nightcap, 20, 0));
        // The link is made between indices, not entities. One that outlived its run could
        // therefore strike a later unit that was given the same index, which the second half looks
        // for. The two stand 14 apart, so the shot itself cannot reach the king.
        Go2Ecs.LinkEntity2EntityHp(World.Get<CId>(head).Index, World.Get<CId>(king).Index);
        Shoot(Pellet, 6, 0);
        Steps(1);
        Assert.Equal(Health - 10, World.Get<CHp>(king).Value);

        BattleManager.GameOver(false, true);
        BattleManager.GameFinish();
        Enter();
        Steps(2);
        (_, king) = (Stand(Nightcap, 6, 0), Stand(Nightcap, 20, 0));
        Shoot(Pellet, 6, 0);
        Steps(1);
        Assert.Equal(Health, World.Get<CHp>(king).Value);
    }

    [Fact]
    public void Slow_ones_recover()
    {
        var unit = Stand(Nightcap, 6, 0);
        float speed = World.SpeedOf(unit);
        Shoot(Garlic, 6, 0);
        Steps(2);
        Assert.Equal(.85f * speed, World.SpeedOf(unit));
        Steps(60);
        // The comparison is exact, so the old speed has to come back to the last bit. Dividing the
        // slowed speed by .85 again could miss it by a rounding.
        Assert.Equal(speed, World.SpeedOf(unit));
    }

    [Fact]
    public void The_wounded_bleed_once_in_each_interval()
    {
        var unit = Stand(Nightcap, 6, 0);
        World.Get<CDebuffBleed>(unit) = new(0, 1, 5);
        World.Get<CDebuffBleedParam>(unit) = new(2.5f, 0);
        Steps(300);
        // Three losses of 5 make 15 in these 300 steps; a loss in each step would make 1,500.
        Assert.Equal(Health - 3 * 5, World.Get<CHp>(unit).Value);
    }

    [Fact]
    public void Shots_of_a_kind_destroy_each_other()
    {
        // The three lie on one spot before the first step, so they meet at once. The lantern
        // removes the dart but not the ball, which shows that the kind of the enemy shot decides
        // and not the touch.
        var (lantern, dart, ball) = (Shoot(Lantern, 6, 0), Shoot(BugDart, 6, 0, byPlayer: false), Shoot(CurlerBall, 6, 0, byPlayer: false));
        Steps(1);
        Assert.Equal((true, false, true), (World.Exists(lantern), World.Exists(dart), World.Exists(ball)));
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(-.3f, 1)]
    [InlineData(.7f, -.7f)]
    public void A_ball_that_bounces_stays_in_sight(float x, float z)
    {
        var ball = Shoot(BouncyBall, 0, 0, new(x, 0, z));
        for (int i = 0; i < 280; i++)
        {
            Steps(1);
            var place = World.Get<CBulletTransformData>(ball).Position;
            // Scaling the place by .95 lets the ball reach about five percent past the edge before
            // the test fails. It is checked after each step, as a look at the end would miss a
            // short trip outside.
            Assert.True(InGameCameraCtrl.Instance!.ContainInScreen(place * .95f), $"{place} after {i} steps");
        }
    }

    [Fact]
    public void A_puddle_hurts_the_hero_only_where_it_is_seen()
    {
        Shoot(Puddle, 1.5f, 0, byPlayer: false);
        Steps(3);
        Assert.Empty(_hit);
        Steps(27);
        // The hero is invincible in these tests, so the touch is read from _hit and not from his
        // health.
        Assert.Contains(GoManager.PlayerData!.Entity, _hit);
    }

    [Fact]
    public void A_head_that_flies_home_takes_nobody_with_it()
    {
        const int king = 30004;
        // The query is read anew at each Count, so the loops below see heads come and go. Those
        // already waiting for their delayed removal are left out.
        var heads = World.All.With<CBossCloned>().Without<CDestroyDelay>();
        EntityFactory.CreateEntity(king, new(8, 0, 0), EntitySpawnKind.EnemyFollow);
        foreach (int flying in new[] { 1, 0 })
        {
            for (int left = 60 * 60; heads.Count != flying && left > 0; left--) Steps(1);
            Assert.Equal(flying, heads.Count);
        }
        // The newcomer is made as soon as the head has gone. If a late removal of the head struck
        // whoever came next, it would no longer be in use after these 120 steps.
        var next = EntityFactory.CreateEntity(Bruiser, new(20, 0, 0), EntitySpawnKind.EnemyStone)!;
        Steps(120);
        Assert.True(next.InUse);
    }

    [Fact]
    public void Bosses_crush_the_small_ones()
    {
        var boss = Stand(Curler, 8, 0);
        // Both are half a unit away from the boss and have the same large health, so neither
        // distance nor health can explain why just the small one is crushed.
        var (small, large) = (Stand(Nightcap, 8, .5f), Stand(Bruiser, 8, -.5f));
        Steps(1);
        Assert.Equal((true, false), (World.Get<CDestroy>(small).Destroy, World.Get<CDestroy>(large).Destroy));
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 0)]
    public void Who_is_killed_leaves_heirs_and_who_is_taken_away_leaves_nobody(bool isTaken, int heirs)
    {
        Remove(Stand(PillowBiter, 6, 0), isTaken);
        Steps(50);
        // The fallen one is still counted after 50 steps in both cases. Heirs are looked for 90
        // steps later, when it no longer adds to the count.
        Assert.Equal(1, Count<CEntityEnemy>());
        Steps(90);
        Assert.Equal(heirs, Count<CEntityEnemy>());
    }

    [Fact]
    public void Only_ten_of_the_dead_of_a_moment_fire()
    {
        const int darts = 3;
        // No step runs between the twelve, so they fall in the same moment. Ten times three darts
        // gives 30, where an unlimited count would give 36.
        for (int i = 0; i < 12; i++) Remove(Stand(AlarmBug, 10, 0), false);
        Steps(1);
        Assert.Equal(10 * darts, Count<CBulletEnemy>());
    }

    [Fact]
    public void Wax_runs_for_half_a_second_and_then_hurts_with_its_own_strength()
    {
        // The hero is made very strong so that any of his strength leaking into the wax would show
        // in the harm. It must equal the dead one's own Ap times the rate of the weapon.
        BattleUnitRegistry.AddHeroModifierList([new(Stat.Ap, 1000)]);
        Remove(Stand(CandlePage, 10, 0), false);
        Steps(25);
        Assert.Equal([0], Harm());
        Steps(10);
        float own = CsvAssistant.GetEntityCsv().GetRowByKey(CandlePage)!.Ap;
        Assert.Equal([own * CsvAssistant.GetWeaponCsv().GetRowByKey(Wax)!.ApRate], Harm());

        static List<float> Harm()
        {
            List<float> all = [];
            foreach (var shot in World.All.With<CBulletEnemy>()) all.Add(World.Get<CBulletPropertyData>(shot).BulletStats.Ap);
            return all;
        }
    }

    static void Remove(Entity unit, bool isTaken)
    {
        World.Get<CDestroy>(unit).Destroy = true;
        // The flag has to be set before the next step, in which the removal is handled. It is what
        // tells one taken away from one killed, and so whether heirs come.
        if (isTaken) World.Get<CId>(unit).ComponentFlags |= ComponentFlags.CSystemKill;
    }
}

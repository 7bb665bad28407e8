/*
 * Tests fighting: the hero against monsters, the paths that bullets take, and the geometry that
 * decides who is hit. The constructor enters a battle and lets two steps pass, and the waves are
 * left running. Path tests go through Fly, which launches one bullet, lets it travel for a number
 * of steps and returns where it got to. The angle and sweep tests call EcsMath directly and need
 * nothing from the battle but its setting up.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class FightTests : BattleTest
{
    const int Nightcap = 11001;

    public FightTests()
    {
        Enter();
        Steps(2);
    }

    static EntityWorld World => BattleWorld.World;

    /// <summary>
    /// The factory's result carries an index, and Go2Ecs.Find turns it into the entity. A factory
    /// that returns null makes this throw.
    /// </summary>
    static Entity Create(int id, float x, float z) =>
        Go2Ecs.Find(EntityFactory.CreateEntity(id, new(x, 0, z), EntitySpawnKind.EnemyFollow)!.Index);

    [Fact]
    public void What_every_battle_shows_is_there_when_it_begins()
    {
        var ready = Scene.Roots.First(node => node.Name == "Effects").Children;
        // At least, not exactly, as many nodes as the rows marked for initial loading ask for
        // together, so further effects do no harm.
        Assert.True(ready.Count >= CsvAssistant.GetFxCsv().GetTable().Where(row => row.InitialLoading).Sum(row => row.PreloadCount));
    }

    [Fact]
    public void The_hero_beats_those_who_come_to_him()
    {
        // Angles of 0 to 7 radians spread the eight over a little more than a full turn, each 8
        // away from the hero.
        for (int i = 0; i < 8; i++) Create(Nightcap, 8 * MathF.Sin(i), 8 * MathF.Cos(i));
        // Whoever only stands there falls asleep himself.
        BattleManager.PlayerState!.SetInvincible(30);
        Fight(20);
        Assert.True(BattleManager.KillCount >= 4, $"{BattleManager.KillCount} of 8 have fallen");
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_is_touched_is_hurt_again_and_again()
    {
        Create(Nightcap, .5f, 0);
        // Without weapons the hero cannot kill the one who touches him, so the touching goes on
        // for all 60 steps.
        WeaponManager.Instance.Clear();
        Steps(60);
        var hero = BattleManager.PlayerState!;
        // Allows for 8 to 11 touches of 6 points each, a loss of 48 to 66.
        Assert.InRange(hero.Hp, hero.MaxHp - 11 * 6, hero.MaxHp - 8 * 6);
    }

    /// <summary>
    /// Each row holds a way and the x and z where a bullet from the origin must be after 60 steps
    /// at speed 18. The parabola shows the sum: thrown at 30 degrees, x is 18 * sin 30 = 9, and z
    /// is 18 * cos 30 = 15.59 less a fall of 18 / 2 = 9, which leaves 6.59. With no way at all the
    /// bullet stays where it is.
    /// </summary>
    public static TheoryData<IBulletTypeParam?, float, float> Paths => new()
    {
        { null, 0, 0 },
        { new BulletParam_Straight(Vector3.UnitX * 5), 18, 0 },
        { new BulletParam_Sin(2, 1, Vector3.UnitZ), 2 * MathF.Sin(18), 18 },
        { new BulletParam_Satellite(3, 72, 0, false, default), 3, 0 },
        { new BulletParam_Arc(Vector3.UnitZ, 360), 0, 0 },
        { new BulletParam_FlyBack(Vector3.UnitX, 36), 0, 0 },
        { new BulletParam_Bezier(new(0, 0, 18), new(5, 0, 9)), 0, 18 },
        { new BulletParam_TrackPlayer(2, 90, 90, Vector3.UnitX), 18, 0 },
        { new BulletParam_Parabola(30, 18), 9, 18 * .866f - 9 },
        { new BulletParam_Deflection(0, 90, 90), 18, 0 },
        { new BulletParam_StraightFlyBack(Vector3.UnitX, 1, 0), 18, 0 },
        // Round the hero, who stands in the middle.
        { new BulletParam_EnemySatellite(3, 90, 0, 0), 3, 0 },
        { new BulletParam_EnemySatelliteAddtion(3, 90, 0, 0, true, false, 0, 0, 2), 5, 0 },
    };

    /// <summary>
    /// At speed 18 a bullet covers .3 in a step, so .7 forgives a little more than two steps.
    /// </summary>
    [Theory, MemberData(nameof(Paths))]
    public void Bullets_know_their_way(IBulletTypeParam? way, float x, float z) => Assert.InRange(Vector3.Distance(Fly(way, 18, 60), new(x, 0, z)), 0, .7f);

    /// <summary>What the hero throws up would fly over the heads of all who stand near him.</summary>
    [Fact]
    public void A_faster_throw_goes_the_same_way_sooner()
    {
        // 36 for 30 steps and 18 for 60 steps cover the same length, so both throws must end in
        // the same place.
        var way = new BulletParam_Parabola(30, 18);
        Assert.InRange(Vector3.Distance(Fly(way, 36, 30), Fly(way, 18, 60)), 0, .7f);
    }

    /// <param name="speed">Units, or degrees, a second, for as long as it takes.</param>
    static Vector3 Fly(IBulletTypeParam? way, float speed, int steps)
    {
        const int pellet = 100111;
        // The stat is a rate on the speed in the table, so dividing by that speed makes the bullet
        // fly at just the speed asked for.
        float usual = CsvAssistant.GetBulletCsv().GetRowByKey(pellet)!.Speed;
        var stats = AttributeSet.Create().Set(Stat.BulletSpeedRate, speed / usual).Set(Stat.BulletLifeTimeRate, 100);
        EntityFactory.CreateBullet(pellet, stats, default, true, way, 0, copyStats: false);
        var bullet = World.All.With<CBulletTransformData>().GetEnumerator();
        Assert.True(bullet.MoveNext());
        var flying = bullet.Current;
        // Neither distance nor age may end the flight before it is measured: this component goes,
        // and the life time rate above is 100.
        World.Remove<CBulletDistanceDispose>(flying);
        Steps(steps);
        var place = World.Get<CBulletTransformData>(flying).Position;
        // The place has been read by now. Marking the bullet and waiting two steps clears it away,
        // so that a second call in the same test does not find it.
        World.Get<CDestroy>(flying).Destroy = true;
        Steps(2);
        return place;
    }

    [Fact]
    public void A_bullet_whose_aim_is_where_it_starts_ends_at_once()
    {
        // Both points of the curve are the origin, where the bullet starts too, so the curve has
        // no length.
        EntityFactory.CreateBullet(100111, AttributeSet.Create(), default, true, new BulletParam_Bezier(default, default), 0, copyStats: false);
        Steps(2);
        Assert.Equal(0, World.All.With<CBulletMoveBezier>().Count);
    }

    /// <summary>
    /// 200 shows that angles run on past 180: an answer of -160 would fail.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(200)]
    public void Angles_and_directions_agree(float angle) => Assert.Equal(angle, EcsMath.GetAngle(EcsMath.GetDirection(angle)), .001f);

    /// <summary>
    /// The sweep starts at mark and turns by span, which may be negative; 0 points along z and 90
    /// along x. From 350 by 40 it crosses 0 and ends at 30, so it hits someone straight ahead. The
    /// last one stands 9 away, beyond the reach of 5 even with his own .5.
    /// </summary>
    [Theory]
    [InlineData(0, 90, 3, 0, true)]
    [InlineData(0, 90, -3, 0, false)]
    [InlineData(90, -90, 3, 3, true)]
    [InlineData(350, 40, 0, 3, true)]
    [InlineData(0, 90, 0, 9, false)]
    public void A_sweep_hits_those_before_it(float mark, float span, float x, float z, bool hits) =>
        Assert.Equal(hits, EcsMath.CheckInRange(default, new(x, 0, z), new CBulletShapeData(3, 0, 0, 0, 5, mark, span), .5f));

    /// <summary>Its nearest point and the ends of the sweep all lie beside the overlap.</summary>
    [Theory]
    [InlineData(40, 10, true)]
    [InlineData(50, -10, true)]
    [InlineData(75, 10, false)]
    public void A_sweep_meets_a_board_that_lies_across_it(float mark, float span, bool hits) =>
        Assert.Equal(hits, EcsMath.CheckInRange(default, new CBulletShapeData(3, 0, 0, 0, 5, mark, span), new(0, 0, 3), new CBulletShapeData(1, 10, 1, 0, 0, 0, 0)));
}

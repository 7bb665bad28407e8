/*
 * Follows single monsters from their creation through walking, being pushed and dying until their
 * view is back in the pool. The constructor enters a battle and takes the weapons away, so that
 * the hero's weapons do not disturb what a test sets up. A monster lives in two places, as a view
 * with a Root and as an entity in BattleWorld.World, joined by Go2Ecs.Find(view.Index). Tests
 * write components of the entity, let steps pass and read the result from the view.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class UnitTests : BattleTest
{
    const int Nightcap = 11001, Curler = 30001;

    public UnitTests()
    {
        Enter();
        WeaponManager.Instance.Clear();
        Steps(1);
    }

    static int Enemies => BattleWorld.World.All.With<CEntityEnemy>().Count;

    static EntityViewData Create(EntitySpawnKind kind, float x, float z) => EntityFactory.CreateEntity(Nightcap, new(x, 0, z), kind)!;

    [Fact]
    public void The_hero_is_the_first_of_every_run()
    {
        Assert.Equal((0, 10001), (GoManager.PlayerData!.Index, GoManager.PlayerData.Config.ID));
        Create(EntitySpawnKind.EnemyFollow, 5, 0);
        BattleManager.GameOver(false, true);
        BattleManager.GameFinish();
        // A full pool means that the hero's view has come back as well as the monster's. Only then
        // can the next run give him index 0 again.
        Assert.Equal((0, GoManager.Most), (Enemies, GoManager.PoolCount));
        Enter();
        Assert.Equal(0, GoManager.PlayerData!.Index);
    }

    [Theory]
    [InlineData(EntitySpawnKind.EnemyFollow, 10, 0, -1, 0)]
    [InlineData(EntitySpawnKind.EnemyStraightMoveToPlayer, 0, 10, 0, -1)]
    [InlineData(EntitySpawnKind.EnemyStraightMoveUp, 10, 10, 0, 1)]
    [InlineData(EntitySpawnKind.EnemyStraightMoveLeft, 10, 10, -1, 0)]
    [InlineData(EntitySpawnKind.EnemyStone, 10, 10, 0, 0)]
    public void Monsters_go_their_way(EntitySpawnKind kind, float x, float z, float wayX, float wayZ)
    {
        var view = Create(kind, x, z);
        Steps(60);
        // Sixty steps are one second, so the way gone equals MoveSpeed times the direction. A
        // follower stands still in his first step and comes a sixtieth short, which the rounding
        // to one decimal takes up.
        var way = view.Root.Ground - new Vector2(x, z);
        Assert.Equal(new Vector2(wayX, wayZ) * view.Config.MoveSpeed, new(MathF.Round(way.X, 1), MathF.Round(way.Y, 1)));
        if (wayX != 0) Assert.Equal(wayX > 0, view.FacingRight);
    }

    [Fact]
    public void Who_is_new_looks_round_for_a_step_and_then_walks()
    {
        var view = Create(EntitySpawnKind.EnemyFollow, 10, 0);
        var before = view.Root.Position;
        Steps(1);
        Assert.Equal(before, view.Root.Position);
        Steps(1);
        Assert.NotEqual(before, view.Root.Position);
    }

    [Fact]
    public void Who_is_left_behind_comes_from_the_other_side()
    {
        var view = Create(EntitySpawnKind.EnemyFollow, 0, 0);
        Steps(1);
        // The place is kept in the view and in Translation, and both are moved so that they agree
        // before the step. From 60 the monster has to come out near -40, a jump of 100 across the
        // hero.
        view.Root.Position = new(60, 0, 0);
        BattleWorld.World.Get<Translation>(Go2Ecs.Find(view.Index)).Value = view.Root.Position;
        Steps(1);
        Assert.InRange(view.Root.Position.X, -40.1f, -39.9f);
    }

    [Fact]
    public void A_hit_pushes_away_from_the_hero()
    {
        var view = Create(EntitySpawnKind.EnemyFollow, 8, 0);
        // He starts at 8 and would walk towards the hero at 0, so a place beyond 9 can only come
        // from the push.
        BattleWorld.World.Get<CHitBack>(Go2Ecs.Find(view.Index)).Strength = 20;
        Steps(10);
        Assert.True(view.Root.Position.X > 9);
    }

    [Fact]
    public void The_dead_fall_where_the_last_hit_has_pushed_them()
    {
        var view = Create(EntitySpawnKind.EnemyFollow, 8, 0);
        var dead = Go2Ecs.Find(view.Index);
        (BattleWorld.World.Get<CHitBack>(dead).Strength, BattleWorld.World.Get<CDestroy>(dead).Destroy) = (20, true);
        // After 45 steps the figure shows its last frame of dying and has still been pushed past
        // 9. Another 45 steps later the view is free again.
        Steps(45);
        Assert.Equal(view.Config.DeathEndIndex, ((SheetFigure)view.Figure).Frame);
        Assert.True(view.Root.Position.X > 9);
        Steps(45);
        Assert.False(view.InUse);
    }

    [Fact]
    public void Who_goes_while_he_is_hidden_hides_nobody_else()
    {
        // A boss is not seen at first.
        var boss = EntityFactory.CreateEntity(Curler, new(8, 0, 0), EntitySpawnKind.EnemyFollow)!;
        Assert.False(boss.Model.Active);
        boss.ReturnToPool();
        // The pool hands out the very view that the boss has just left, and its model must be
        // visible although it went back hidden.
        Assert.Equal((boss, true), (Create(EntitySpawnKind.EnemyFollow, 8, 0), boss.Model.Active));
    }

    [Fact]
    public void Announced_monsters_come_when_it_is_time()
    {
        EntityFactory.DelayCreateEntities(Nightcap, [new(9, 0, 9)], EntitySpawnKind.EnemyFollow, .5f, exactDelay: true);
        // Half a second is thirty steps: after 25 nobody is there yet, after 35 he is.
        Steps(25);
        Assert.Equal(0, Enemies);
        Steps(10);
        Assert.Equal((1, true), (Enemies, GoManager.FindNearestEnemy));
    }

    [Fact]
    public void Without_room_for_all_nobody_comes()
    {
        // The hero already holds one of the Most views, so this asks for one more than are free.
        // The whole group is refused, and MonsterAlive must not count it either.
        EntityFactory.CreateEntity(Nightcap, new Vector3[GoManager.Most], EntitySpawnKind.EnemyFollow, 1);
        Assert.Equal((0, 0), (Enemies, BattleManager.WaveManager!.MonsterAlive));
    }
}

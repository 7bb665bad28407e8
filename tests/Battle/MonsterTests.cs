/*
 * Lets single monsters loose on the hero and watches their attacks, their marks on the ground,
 * their figures and what remains when they fall. The constructor stops the waves and clears the
 * hero's weapons, so that a test knows who is there and nobody is shot by accident. Most tests
 * build an arena, make the hero invincible, create a monster and step until something happens or a
 * limit of steps is reached. Sixty steps count as a second, which is why limits are written as
 * products such as 60 * 30.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class MonsterTests : BattleTest
{
    public MonsterTests()
    {
        Enter();
        Steps(2);
        BattleManager.WaveManager!.SetStopFlushState(true);
        WeaponManager.Instance.Clear();
    }

    /// <summary>All who do more than follow, but the safe of the gold mission, whose touch harms nobody before its wave makes it stronger.</summary>
    public static TheoryData<int> Fighters()
    {
        // xUnit asks for this list before it creates the class, so no battle has been entered and
        // the tables must be opened here.
        SourceTables.Open();
        var monsters = new TableSet(TableSource.Packaged).Get<EntityCsv>().GetTable();
        return [.. monsters.Where(static row => row is { Rank: EntityRank.Plain or EntityRank.Elite or EntityRank.Boss, ControllerId: > 0, Ap: >= 1 }).Select(static row => row.ID)];
    }

    [Theory, MemberData(nameof(Fighters))]
    public void Each_of_them_attacks_and_leaves_nothing_behind(int id)
    {
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        var monster = EntityFactory.CreateEntity(id, new(7, 0, 0), EntitySpawnKind.EnemyFollow)!;
        // The loop ends at the first harm or after a minute. Nothing makes the hero invincible
        // before that, as his lost health is the proof of the attack.
        for (int step = 0; step < 60 * 60 && hero.Hp == hero.MaxHp; step++) FightStep();
        Assert.True(hero.Hp < hero.MaxHp, "The hero stood there for a minute, and nothing happened to him.");

        // Time would stand still if he fell now.
        hero.SetInvincible(60);
        Go2Ecs.DestroyEntityByGoIndex(monster.Index);
        Fight(6);
        Assert.False(monster.InUse);
        // Six seconds after the fall the monster must have been given back and none of its shots
        // may be left in the world.
        Assert.Equal(0, BattleWorld.World.All.With<CBulletEnemy>().Count);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(11001)]
    [InlineData(12001)]
    public void Nobody_of_the_crowd_can_be_left_behind(int id)
    {
        var monster = EntityFactory.CreateEntity(id, new(0, 0, -55), EntitySpawnKind.EnemyFollow)!;
        Steps(2);
        // From -55 it is set down on the other side of the hero, who is at 0. The range around 40
        // leaves room for what it walks in these two steps.
        Assert.InRange(monster.Root.Position.Z, 39, 41);
    }

    [Theory]
    [InlineData(30004, 6)]
    [InlineData(30026, 0)]
    public void A_thrown_head_comes_back_and_whoever_hits_it_hurts_the_king(int id, int seconds)
    {
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        var king = EntityFactory.CreateEntity(id, new(7, 0, 0), EntitySpawnKind.EnemyFollow)!;
        var heads = BattleWorld.World.All.With<CBossCloned>();
        Until(Throws);
        foreach (var head in heads) Go2Ecs.TakeDamageEvent(BattleWorld.World.Get<CId>(head).Index, 10);
        // The head is struck but the king pays, and exactly once: his health is 10 below its
        // maximum.
        Assert.Equal(king.Stats.MaxHp - 10, BattleWorld.World.Get<CHp>(king.Entity).Value);
        Until(() => heads.Count == 0);
        Steps(60);
        // A head that comes home is removed too, and that must not be counted as a kill.
        Assert.Equal(0, BattleManager.KillCount);

        // The next one is killed, also on its way home. He runs about without it, and falls without it.
        Until(Throws);
        Fight(seconds);
        // The head has to be in flight still after the wait. Otherwise the loop below would find
        // nothing to kill and the rest would prove nothing.
        Assert.Equal(1, heads.Count);
        foreach (var head in heads) BattleWorld.World.Get<CDestroy>(head).Destroy = true;
        Fight(4);
        var place = king.Root.Position;
        Fight(4);
        // The two places are four seconds apart, so a king who froze after losing his head would
        // be caught here.
        Assert.NotEqual(place, king.Root.Position);
        Go2Ecs.DestroyEntityByGoIndex(king.Index);
        Fight(5);
        Assert.False(king.InUse);
        Assert.Empty(Errors);

        // This condition also acts: each time it is asked while no head flies, it puts the king
        // back at a distance from which he throws. Until has to ask it before each step for that
        // to work.
        bool Throws()
        {
            // He stomps when he is near.
            if (heads.Count == 0) king.Root.Position = new(12, 0, 0);
            return heads.Count == 1;
        }

        void Until(Func<bool> condition)
        {
            for (int i = 0; i < 60 * 60 && !condition(); i++)
            {
                // The protection is renewed in each step, so it lasts as long as the wait does and
                // no longer than it must.
                hero.SetInvincible(1);
                Steps(1);
            }
            Assert.True(condition());
        }
    }

    [Theory]
    [InlineData(20002)]
    [InlineData(20003)]
    [InlineData(20004)]
    [InlineData(20010)]
    [InlineData(30017)]
    [InlineData(30022)]
    public void Who_falls_before_he_strikes_is_seen_to_fall_and_his_mark_goes_with_him(int id)
    {
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        hero.SetInvincible(600);
        var monster = EntityFactory.CreateEntity(id, new(7, 0, 0), EntitySpawnKind.EnemyFollow)!;
        for (int i = 0; i < 60 * 30 && !IsMarked(); i++) FightStep();
        Assert.True(IsMarked());
        Go2Ecs.DestroyEntityByGoIndex(monster.Index);
        Steps(2);
        // Two steps after the fall the mark must be gone while the model is still shown, since the
        // fall itself is to be seen.
        Assert.Equal((false, true), (IsMarked(), monster.Model.Active));

        // A mark can be in the scene without being in use, so its being lent is what counts.
        static bool IsMarked() => Scene.All<MonoWarningIndicatorCircle>().Any(static mark => mark.IsLent);
    }

    [Fact]
    public void What_a_thrown_head_has_spat_goes_with_its_king()
    {
        // The first wave has begun, and would open any arena.
        Steps(120);
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        hero.SetInvincible(600);
        var king = EntityFactory.CreateEntity(30026, new(12, 0, 0), EntitySpawnKind.EnemyFollow)!;
        var (heads, shots) = (BattleWorld.World.All.With<CBossCloned>(), BattleWorld.World.All.With<CBulletEnemy>());
        // Both are needed before the king falls: a head in flight and at least two shots in the
        // air. With fewer the check below could pass without anything to clear away.
        for (int i = 0; i < 60 * 60 && (heads.Count == 0 || shots.Count < 2); i++)
        {
            if (heads.Count == 0) king.Root.Position = new(12, 0, 0);
            FightStep();
        }
        Assert.True(shots.Count > 1);
        Go2Ecs.DestroyEntityByGoIndex(king.Index);
        Steps(3);
        Assert.Equal(0, shots.Count);
        Steps(60 * 5);
        // Five seconds later no enemy may be counted, neither the king nor his head.
        Assert.Equal(0, GoManager.EnemyCount);
        Assert.Empty(Errors);
    }

    /// <summary>There is no way to him then, and the wave waits for the boss.</summary>
    [Theory]
    [InlineData(30026, "Atk02")]
    [InlineData(30029, "Angry")]
    public void A_boss_who_stands_right_where_the_hero_is_attacks_and_goes_on(int id, string attack)
    {
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        hero.SetInvincible(600);
        var boss = EntityFactory.CreateEntity(id, new(7, 0, 0), EntitySpawnKind.EnemyFollow)!;
        int walks = 0;
        bool attacks = false;
        for (int i = 0; i < 60 * 90 && walks < 3; i++)
        {
            string? now = ((Rig)boss.Figure).Playing()?.Name;
            if (now == attack) attacks = true;
            // A walk is counted when the figure moves again after an attack, and the flag is
            // cleared with it, so one attack counts once however many steps its clip lasts. While
            // the flag is set, the boss is put exactly on the hero's place.
            if (now == "Move" && attacks)
            {
                walks++;
                attacks = false;
            }
            // Near him the king only stomps.
            if (now is "Move" || now == attack) boss.Root.Position = attacks ? hero.Position : new(12, 0, 0);
            FightStep();
            // The way from the boss to the hero has no length here. Normalising it without care
            // would give NaN, which would then spread to his position.
            Assert.False(float.IsNaN(boss.Root.Position.X));
        }
        Assert.Equal(3, walks);
    }

    [Theory]
    [InlineData(30024)]
    [InlineData(30025)]
    [InlineData(30047)]
    public void Each_blast_is_marked_until_it_strikes(int id)
    {
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        hero.SetInvincible(600);
        EntityFactory.CreateEntity(id, new(7, 0, 0), EntitySpawnKind.EnemyFollow);
        var shots = BattleWorld.World.All.With<CBulletEnemy>();
        int blasts = 0;
        for (int i = 0, last = 0; i < 60 * 20; i++)
        {
            Steps(1);
            int now = Standing();
            // A rise in the number of standing shots is taken as a blast; several that appear in
            // the same step count as one. The mark must still be there in the step in which the
            // blast is first seen.
            if (now > last)
            {
                blasts++;
                Assert.NotEmpty(Scene.All<MonoWarningIndicatorCircle>());
            }
            last = now;
        }
        Assert.True(blasts > 3);

        // What a blast throws about is seen as it flies.
        int Standing()
        {
            int count = 0;
            // Shots with a speed are passed over, and so is one without a row in the table,
            // because the pattern does not match null.
            foreach (var shot in shots)
                if (CsvAssistant.GetBulletCsv().GetRowByKey(BattleWorld.World.Get<CId>(shot).EntityId) is { Speed: 0 }) count++;
            return count;
        }
    }

    [Fact]
    public void Where_a_ball_falls_is_marked_until_it_lands()
    {
        BattleManager.PlayerState!.SetInvincible(600);
        EntityFactory.CreateEntity(20004, new(12, 0, 0), EntitySpawnKind.EnemyFollow);
        var balls = BattleWorld.World.All.With<CBulletMoveBezier, CBulletEnemy>();
        float longest = 0;
        for (int i = 0; i < 60 * 5; i++)
        {
            Steps(1);
            foreach (var ball in balls)
            {
                var path = BattleWorld.World.Get<CBulletMoveBezier>(ball);
                longest = Math.Max(longest, path.Time);
                Assert.Contains(Scene.All<MonoWarningIndicatorCircle>(), mark => Vector3.Distance(mark.Node.Position, path.EndPos) < .1f);
            }
        }
        // The longest flight also proves that balls were thrown at all: without any, the loop
        // above would have checked nothing and longest would still be 0.
        Assert.True(longest > 1);
    }

    /// <summary>Whoever hugs a wall is not safe there from what crosses the arena.</summary>
    [Fact]
    public void Along_a_wall_heads_fly_and_bulls_gallop_as_far_as_anywhere()
    {
        // The first wave has begun, and would open any arena.
        Steps(120);
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        hero.SetInvincible(600);
        // The arena reaches 13 to each side and 18 up and down, so this spot is one unit from the
        // wall. The king stands 20 away along the same wall, and that is the least a head must
        // fly.
        GoManager.PlayerData!.Root.Position = new(12, 0, -14);

        var king = EntityFactory.CreateEntity(30026, default, EntitySpawnKind.EnemyFollow)!;
        var heads = BattleWorld.World.All.With<CBossCloned>();
        float away = 0;
        for (int i = 0; i < 60 * 20; i++)
        {
            if (heads.Count == 0) king.Root.Position = new(12, 0, 6);
            FightStep();
            foreach (var head in heads) away = Math.Max(away, Vector3.Distance(BattleWorld.World.Get<Translation>(head).Value, new(12, 0, 6)));
        }
        Assert.InRange(away, 20, 26);
        Go2Ecs.DestroyEntityByGoIndex(king.Index);

        var bull = EntityFactory.CreateEntity(30022, new(12, 0, 10), EntitySpawnKind.EnemyFollow)!;
        float way = 0, longest = 0;
        for (int i = 0; i < 60 * 30; i++)
        {
            // His leaps bring him close: he comes from afar again.
            if (i % (60 * 5) == 0) bull.Root.Position = new(12, 0, 10);
            var from = bull.Root.Position;
            FightStep();
            // The pace is the way of this step in multiples of the walking speed. With a MoveSpeed
            // of 2 and a step of 1/60, a way of 1/6 is 10 a second and a pace of 5, which counts
            // as a gallop. Any other pace sets the way back to 0, so longest is the longest
            // unbroken run. Putting the bull back happens before from is read and does not count.
            float pace = Vector3.Distance(from, bull.Root.Position) / Time.Step / bull.Config.MoveSpeed;
            way = pace is > 4 and < 6 ? way + pace * bull.Config.MoveSpeed * Time.Step : 0;
            longest = Math.Max(longest, way);
        }
        Assert.InRange(longest, 10, 36);
    }

    [Theory]
    [InlineData(20005)]
    [InlineData(30001)]
    [InlineData(30015)]
    [InlineData(30019)]
    [InlineData(30020)]
    [InlineData(30030)]
    [InlineData(30031)]
    [InlineData(30032)]
    public void It_draws_back_for_its_shots_and_walks_on(int id)
    {
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        hero.SetInvincible(60);
        var figure = (Rig)EntityFactory.CreateEntity(id, new(7, 0, 0), EntitySpawnKind.EnemyFollow)!.Figure;
        var shots = BattleWorld.World.All.With<CBulletEnemy>();
        int drawn = 0, last = 0;
        for (int i = 0; i < 60 * 30; i++)
        {
            FightStep();
            // The legs must go on walking all the while; the drawing back is played on layer 1
            // above them. No clip at all on the lower layer is accepted as well.
            Assert.Equal("Move", figure.Playing()?.Name ?? "Move");
            if (shots.Count > last && figure.Playing(1) != null) break;
            last = shots.Count;
            // It counts the steps in a row in which layer 1 has been playing. The loop breaks off
            // before this line when a shot appears, so the count is the warning the player had
            // before it.
            drawn = figure.Playing(1) == null ? 0 : drawn + 1;
        }
        Assert.InRange(drawn, 2, 14);
    }

    [Theory]
    [InlineData(20008, "NotePuff")]
    [InlineData(30024, "FlourPuff")]
    [InlineData(30025, "FoamPuff")]
    [InlineData(30036, "SteamPuff")]
    [InlineData(30037, "SparkPuff")]
    public void Who_cannot_lift_an_arm_shows_by_what_comes_out_that_it_shoots(int id, string effect)
    {
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        hero.SetInvincible(60);
        EntityFactory.CreateEntity(id, new(7, 0, 0), EntitySpawnKind.EnemyFollow);
        int most = 0;
        for (int i = 0; i < 60 * 20; i++)
        {
            FightStep();
            // The highest number seen in one step is kept. Zero would mean that the effect did not
            // appear, and more than three that each shot of a fan brings its own.
            most = Math.Max(most, Scene.All<FxBase>().Count(fx => fx.Node.Name == effect));
        }
        // The shots of a fan share it.
        Assert.InRange(most, 1, 3);
    }

    [Theory]
    [InlineData(20009)]
    [InlineData(30020)]
    public void Who_shoots_at_a_hero_below_him_does_not_turn_to_and_fro(int id)
    {
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        hero.SetInvincible(60);
        var monster = EntityFactory.CreateEntity(id, new(.3f, 0, 8), EntitySpawnKind.EnemyFollow)!;
        // Starting at -60 lets a turn in the very first step pass: 0 less -60 is more than 30.
        // Later turns must lie more than half a second apart.
        int turned = -60;
        for (int i = 0; i < 60 * 40; i++)
        {
            bool right = monster.FacingRight;
            FightStep();
            if (monster.FacingRight == right) continue;
            Assert.True(i - turned > 30);
            turned = i;
        }
    }

    [Fact]
    public void Whoever_sees_a_lane_turn_red_knows_where_the_punch_goes()
    {
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        hero.SetInvincible(600);
        var figure = (Rig)EntityFactory.CreateEntity(20011, new(7, 0, 0), EntitySpawnKind.EnemyFollow)!.Figure;
        List<float> lane = [];
        for (int i = 0; i < 60 * 60 && figure.Playing()?.Name != "Atk01_3"; i++)
        {
            // The hero changes his direction in each step, so a lane that still aims has to turn
            // with him.
            hero.SetMoveDirection(EcsMath.GetDirection(i * 3));
            FightStep();
            if (Scene.All<MonoWarningIndicatorBox>().FirstOrDefault(static box => box.IsLent) is { } box) lane.Add(box.Node.GroundTurn);
        }
        Assert.True(lane.Distinct().Count() > 30);
        // While it aims the lane takes more than 30 different angles, but the last 16 before the
        // punch are one and the same. That is the time in which the player can step aside.
        Assert.Single(lane.TakeLast(16).Distinct());
    }

    [Fact]
    public void Who_comes_grows_out_of_his_hole_and_is_whole_when_he_falls_meanwhile()
    {
        var (first, second) = (Come(7), Come(9));
        // The figure has no height before the first step. One that falls while growing must be
        // whole a step later, and one left alone after 37 steps in all.
        Assert.Equal(0, first.Figure.Stretch.Y);
        Steps(6);
        Assert.InRange(first.Figure.Stretch.Y, .1f, .99f);
        Go2Ecs.DestroyEntityByGoIndex(second.Index);
        Steps(1);
        Assert.Equal(Vector2.One, second.Figure.Stretch);
        Steps(30);
        Assert.Equal(Vector2.One, first.Figure.Stretch);

        static EntityViewData Come(float x) => EntityFactory.CreateEntity(11001, new(x, 0, 0), EntitySpawnKind.EnemyFollow)!;
    }

    /// <summary>Some walk up to him, some rush right through him.</summary>
    [Theory]
    [InlineData(30001)]
    [InlineData(30017)]
    [InlineData(20007)]
    public void Nobody_pushes_a_hero_who_stands(int id)
    {
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        hero.SetInvincible(60);
        var monster = EntityFactory.CreateEntity(id, new(7, 0, 0), EntitySpawnKind.EnemyFollow)!;
        Fight(15);
        // The comparison is exact, so the slightest push in fifteen seconds is found.
        Assert.Equal(default, hero.Position);
        Assert.True(monster.InUse);
    }

    [Fact]
    public void Legs_are_as_fast_as_the_monster_and_rest_with_it()
    {
        BattleManager.PlayerState!.SetInvincible(60);
        Assert.InRange(Paces(20007).Max(), 2, 3);
        Assert.InRange(Paces(20005).Min(), .2f, .5f);

        static List<float> Paces(int id)
        {
            var monster = EntityFactory.CreateEntity(id, new(18, 0, 0), EntitySpawnKind.EnemyFollow)!;
            List<float> paces = [];
            for (int i = 0; i < 60 * 8; i++)
            {
                FightStep();
                // A clip must be playing in each of the 480 steps, or this line throws. Its speed
                // is what ties the legs to the monster: well above 1 in a rush, low but not zero
                // at rest.
                paces.Add(((Rig)monster.Figure).Playing()!.Speed);
            }
            Go2Ecs.DestroyEntityByGoIndex(monster.Index);
            return paces;
        }
    }

    [Fact]
    public void The_badge_of_one_who_digs_himself_in_goes_and_comes_with_him()
    {
        BattleManager.PlayerState!.SetInvincible(600);
        var monster = EntityFactory.CreateEntity(20010, new(7, 0, 0), EntitySpawnKind.EnemyFollow)!;
        Until(hidden: true);
        Until(hidden: false);

        void Until(bool hidden)
        {
            // A monster that does not dig itself in would run out the hour of steps here and fail
            // at the next line, before the badge is compared.
            for (int i = 0; i < 60 * 60 && BattleWorld.World.Has<CUnselectable>(monster.Entity) != hidden; i++) FightStep();
            Assert.Equal(hidden, BattleWorld.World.Has<CUnselectable>(monster.Entity));
            Assert.Equal(!hidden, monster.Model.Children.Any(child => child.Active && child.Get<FxBase>() != null));
        }
    }

    [Fact]
    public void A_boss_and_the_hero_stay_within_a_wall_that_stands_until_the_boss_has_fallen()
    {
        // The first wave has begun, and would open any arena.
        Steps(120);
        // The manager's own waves are stopped, so this one is built by hand and has to be driven
        // by hand in the loop below. Its lifetime is 1, yet the wall must stand for the whole
        // thirty seconds.
        var wave = new FlushControl_Monster(CsvAssistant.GetWaveCsv().GetRowByKey(10014)!, BattleManager.WaveManager!, lifeTime: 1, waveIndex: 1);
        wave.Init();
        var hero = BattleManager.PlayerState!;
        List<Vector3> wall = [], later = [];
        var bosses = BattleWorld.World.All.With<CBoss>();
        for (int i = 0; i < 60 * 30; i++)
        {
            wave.IgnorePauseUpdate(Time.Step);
            hero.SetInvincible(1);
            hero.SetMoveDirection(-Vector3.UnitZ);
            Steps(1);
            // The wall is noted after three seconds and again after thirty. Equal lists mean that
            // no piece was moved, lost or replaced elsewhere.
            if (i == 60 * 3) Find(wall);
        }
        Find(later);
        Assert.NotEmpty(wall);
        Assert.Equal(wall, later);
        // The hero has been pushing downwards all the time, so he may overlap the edge by up to 1.
        // A boss must lie inside exactly, so that clamping leaves him where he is.
        Assert.InRange(Vector3.Distance(hero.ClampToArena(hero.Position), hero.Position), 0, 1);
        foreach (var boss in bosses) Assert.Equal(BattleWorld.World.Get<Translation>(boss).Value, hero.ClampToArena(BattleWorld.World.Get<Translation>(boss).Value));
        wave.DeInit();
        Steps(60);
        Find(later);
        Assert.Empty(later);

        static void Find(List<Vector3> places)
        {
            places.Clear();
            // Pieces already waiting for their delayed removal do not count, since they no longer
            // make a wall.
            foreach (var piece in BattleWorld.World.All.With<CWall>().Without<CDestroyDelay>()) places.Add(BattleWorld.World.Get<Translation>(piece).Value);
        }
    }

    [Theory]
    [InlineData(30036)]
    [InlineData(30037)]
    public void Two_that_slide_do_so_above_where_they_came_and_not_in_one_another(int id)
    {
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        hero.SetInvincible(60);
        var size = CsvAssistant.GetEntityCsv().GetRowByKey(id)!.BlockRange1;
        // ToList is needed to create the two once and read their places at once. Left lazy, each
        // pass over the sequence would create two more.
        var places = new[] { -3.5f, 3.5f }.Select(x => EntityFactory.CreateEntity(id, new(x, 0, 1), EntitySpawnKind.EnemyFollow)!.Root.Position).ToList();
        // The depth of 1 that was asked for is not kept: it is worked out from the size in the
        // table, while the sides of -3.5 and 3.5 stay as given.
        Assert.Equal([new(-3.5f, 0, size[1] - 4), new(3.5f, 0, size[1] - 4)], places);
    }

    [Theory]
    [InlineData(-.05f, true)]
    [InlineData(.05f, false)]
    public void Who_stands_outside_of_the_ring_is_safe_from_the_blast(float outside, bool isHurt)
    {
        const int churn = 30047;
        const float drawn = 2.5f;
        var hero = BattleManager.PlayerState!;
        BuildArena(hero);
        var boss = EntityFactory.CreateEntity(churn, new(7, 0, 0), EntitySpawnKind.EnemyFollow)!;
        bool isHit = false;
        // Harm from the boss's touch is left out, as a hit from him would say nothing about the
        // blast. The hero is not made invincible here, because the harm must get through.
        hero.DamageTakenEvent += (source, _) => isHit |= source == DamageSource.Bullet;
        MonoWarningIndicatorCircle? ring;
        while ((ring = FindRing()) == null) FightStep();
        // The ring's radius is 2.5 times its scale, so a scale of 2 means 5. The hero is then held
        // .05 inside or outside of that on one edge, and the boss on the opposite one.
        var (place, radius) = (ring.Node.Position, drawn * ring.Node.Children[0].LocalScale.X);
        // The blast comes when its ring has just gone.
        for (int left = 8; left > 0; left -= FindRing() == null ? 1 : 0)
        {
            (GoManager.PlayerData!.Root.Position, boss.Root.Position) = (place - Vector3.UnitX * (radius + outside), place + Vector3.UnitX * radius);
            // Both are put back before each step, since they would otherwise walk off the edge.
            // The count of 8 goes down only in steps without a ring, so the loop outlasts it by
            // those eight.
            FightStep();
        }
        Assert.Equal(isHurt, isHit);

        static MonoWarningIndicatorCircle? FindRing() => Scene.Roots.First(static node => node.Name == "Effects").Children
            .Select(static node => node.Get<MonoWarningIndicatorCircle>()).FirstOrDefault(static ring => ring is { IsLent: true });
    }

    /// <summary>
    /// The sizes are measured from the centre, which is why tests can place monsters at 12.
    /// Switching the arena on comes last, when its centre and size are set.
    /// </summary>
    static void BuildArena(BattlePlayerState hero)
    {
        hero.SetArenaCenter(default);
        hero.SetArenaSize([13, 18]);
        hero.SetArenaActive(true);
    }
}

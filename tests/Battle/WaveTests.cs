/*
 * Lets battles run for seconds or minutes and checks the order of the waves, the clock, the bosses
 * and their bar, the goals, and what a saved run finds when it goes on. Watch is the motor of the
 * long runs: it fights second by second, keeps the hero alive and fells the bosses, since a boss
 * holds the clock. The tests of going on change or save the counters, leave or restart, and enter
 * again in resume mode. The last group needs no fight and asks FlushPosRectangle and
 * FlushPosCircle directly for the places where monsters appear.
 */
using System.Numerics;
using System.Text.Json.Nodes;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class WaveTests : BattleTest
{
    static FlushManager Waves => BattleManager.WaveManager!;
    static BossFightController.BossHpInfo? Bar => BattleManager.BossFight.GetBossHpInfo();

    /// <summary>Nobody hurts the hero, nobody chooses skills for him, and no boss lives longer than a second.</summary>
    static void Watch(int seconds, Action<int>? each = null)
    {
        var world = BattleWorld.World;
        // The seconds are an upper bound; the loop ends sooner when the battle is over. Callers
        // who wait for a victory therefore give more than enough and check State afterwards.
        for (int i = 0; i < seconds && BattleManager.State == BattleState.InGame; i++)
        {
            Fight(1);
            BattleManager.PlayerState?.SetInvincible(10);
            // The mark is only set here, and the boss falls while the next round fights. Without
            // it the clock would stand still at the first boss.
            foreach (var boss in world.All.With<CBoss>()) world.Get<CDestroy>(boss).Destroy = true;
            each?.Invoke(i);
        }
    }

    [Fact]
    public void The_first_chapter_is_won_when_its_last_wave_is_over()
    {
        // The seed comes before Enter, so that whatever is drawn while the battle is set up
        // repeats as well.
        Rand.Seed(1);
        Enter();
        List<int> waves = [], crowd = [];
        Watch(400, _ =>
        {
            // An id of 0 is no wave and is left out. Each id is noted when it is first seen, so a
            // wave that is skipped or comes out of turn makes the list differ from WavePool.
            if (Waves.CurrentWaveId != 0 && !waves.Contains(Waves.CurrentWaveId)) waves.Add(Waves.CurrentWaveId);
            crowd.Add(GoManager.EnemyCount);
        });
        Assert.Equal(BattleManager.Mission.WavePool, waves);
        Assert.InRange(crowd.Max(), 15, 200);
        Assert.Equal((BattleState.GameOver, true), (BattleManager.State, GameDataHub.Mode.GameOverResult.Finish));
        string errors = string.Join("\n", Errors.Where(error => !error.Contains("controller")));
        Assert.True(errors == "", errors);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(0, -1)]
    public void Who_runs_away_in_one_direction_meets_them_again_ahead(float x, float z)
    {
        Enter();
        Steps(60);
        // Without weapons he cannot clear the way ahead, so whoever is met there really came
        // there.
        WeaponManager.Instance.Clear();
        var (hero, way, met) = (BattleManager.PlayerState!, new Vector3(x, 0, z), 0);
        Watch(60, _ =>
        {
            hero.SetMoveDirection(way);
            // A second counts once, however many are ahead. Ahead means nearer than 8 and on the
            // side he runs to: with way (1, 0, 0), an enemy 3 to the right and 4 to the side is 5
            // away with a product of 3 and counts; one 3 to the left does not.
            foreach (var enemy in BattleWorld.World.All.With<CEntityEnemy, Translation>())
                if (BattleWorld.World.Get<Translation>(enemy).Value - hero.Position is var there && there.Length() < 8 && Vector3.Dot(there, way) > 0)
                {
                    met++;
                    break;
                }
        });
        Assert.True(met > 10, $"In a minute somebody was ahead of him for {met} seconds.");
    }

    /// <summary>He takes the first card that he is offered. What lies in the chest leads him to his first weapon.</summary>
    [Fact]
    public void Who_only_stands_still_comes_to_the_first_chest()
    {
        GameTemplates.Register();
        int chest = CsvAssistant.GetMissionBoxCsv().GetRowByKey(1)!.WaveId, came = 0;
        for (int seed = 1; seed <= 3; seed++)
        {
            Rand.Seed(seed);
            Enter();
            // The run gets 10800 steps, which is three minutes, and ends earlier when the wave of
            // the chest begins or the hero dies.
            for (int step = 0; step < 60 * 180 && Waves.CurrentWaveId < chest && !BattleManager.PlayerState!.IsDead; step++)
            {
                Steps(1);
                if (QevGame.UI.TryGetUI(WindowID.InGameSkillLearn, out _))
                {
                    // The first card is learned straight through the manager, without a tap. When
                    // no skill is left to offer, the window is just closed.
                    if (BattleManager.SkillLearn!.GetLevelUpLearnableSkills(3) is [var first, ..]) BattleManager.LearnSkill(first);
                    QevGame.UI.CloseUI(WindowID.InGameSkillLearn);
                }
                if (QevGame.UI.TryGetUI(WindowID.InGameLottery, out _)) QevGame.UI.CloseUI(WindowID.InGameLottery);
            }
            if (Waves.CurrentWaveId == chest) came++;
            // Each run is ended and cleared away before the next seed enters, whether the hero
            // lived or not.
            BattleManager.GameOver(false, true);
            BattleManager.GameFinish();
        }
        Assert.True(came > 1, $"{came} of 3 came to the chest.");
    }

    [Fact]
    public void A_boss_holds_the_clock()
    {
        Enter();
        Steps(120);
        float before = Waves.CurrentTime;
        var boss = EntityFactory.CreateEntity(30015, new(9, 0, 0), EntitySpawnKind.EnemyFollow)!;
        Steps(60);
        // Exactly equal is meant: in the sixty steps with the boss the clock may not move at all.
        Assert.Equal(before, Waves.CurrentTime);
        Assert.Equal(30015, Bar!.Value.Row.ID);
        BattleWorld.World.Get<CDestroy>(Go2Ecs.Find(boss.Index)).Destroy = true;
        Steps(60);
        Assert.True(Waves.CurrentTime > before);
        Assert.Null(Bar);
    }

    /// <summary>It would look as if the other one had healed.</summary>
    [Fact]
    public void The_bar_of_two_bosses_does_not_grow_when_one_of_them_falls()
    {
        GameTemplates.Register();
        Enter();
        Steps(120);
        Assert.True(QevGame.UI.TryGetUI(WindowID.InGameBossHp, out var window));
        var bar = ((InGameBossHpCtrl)window).HPSlider;
        int lesser = Send(30015), greater = Send(30017);
        Steps(1);
        // This is the full bar: at the end a single unhurt boss fills it to the same number. So
        // when the greater one falls, the bar must show less than that but at least 1, which is
        // the share of the one who is left.
        int before = bar.CurrentValue;
        Go2Ecs.DestroyEntityByGoIndex(greater);
        Steps(60);
        Assert.Equal(30015, Bar!.Value.Row.ID);
        Assert.InRange(bar.CurrentValue, 1, before - 1);
        Go2Ecs.DestroyEntityByGoIndex(lesser);
        Steps(60);
        Assert.Null(Bar);
        Send(30015);
        Steps(1);
        Assert.Equal(before, bar.CurrentValue);

        static int Send(int boss) => EntityFactory.CreateEntity(boss, new(9, 0, 0), EntitySpawnKind.EnemyFollow)!.Index;
    }

    /// <summary>Deaths of 1, 7 and 1, and then a second.</summary>
    [Theory]
    [InlineData("""{"Type":1,"KillId":7}""", 2)]
    [InlineData("""{"Type":3,"KillCount":3}""", 3)]
    [InlineData("""{"Type":2,"Time":0.9}""", 4)]
    [InlineData("""{"Type":0}""", 0)]
    [InlineData("""{"Type":9}""", 0)]
    [InlineData("{}", 0)]
    public void A_goal_is_reached_once(string goal, int when)
    {
        Enter();
        int step = 0;
        List<int> reached = [];
        // An unknown or missing type may give no condition at all, hence the question marks below;
        // such goals must simply never be reached.
        var condition = ConditionHandler.GetCondition(JsonNode.Parse(goal)!.AsObject(), () => reached.Add(step));
        condition?.Init();
        foreach (int dead in (int[])[1, 7, 1])
        {
            step++;
            BattleManager.NotifyEntityDead(dead, 5, default);
        }
        // The deaths are steps 1, 2 and 3, and the two seconds that follow are step 4. So the goal
        // of killing 7 is met at 2, the goal of three deaths at 3, and the goal of 0.9 seconds at
        // 4.
        step++;
        Steps(120);
        // Another 7 dies after everything. A goal that could be reached twice would add a 4 to its
        // list here.
        BattleManager.NotifyEntityDead(7, 5, default);
        Assert.Equal(when == 0 ? [] : [when], reached);
    }

    [Fact]
    public void A_run_that_goes_on_begins_with_its_wave()
    {
        Enter();
        Watch(60);
        int wave = Waves.CurrentWaveId;
        // The run goes on from the beginning of the wave, not from the moment of saving. After
        // sixty steps the clock may therefore be at most one second past this time.
        float begun = BattleManager.Mission.TimePart[Waves.CurrentControl!.WaveIndex];
        Battle.SaveData();
        Restart();
        GameDataHub.Mode.ResumeBattle();
        GameDataHub.Mode.Handler!.EnterGame();
        Steps(60);
        Assert.Equal(wave, Waves.CurrentWaveId);
        Assert.InRange(Waves.CurrentTime, begun, begun + 1);
    }

    [Fact]
    public void Some_come_side_by_side_from_all_four_sides()
    {
        List<Vector3> places = [];
        new FlushPosRectangle(10, 12, 20, 22).AddPlaces(default, 8, places);
        // The middle between 10 and 12 is 11 and between 20 and 22 it is 21, and the places lie at
        // these distances on the corners and sides. The order counts in this comparison.
        Assert.Equal([new(-11, 0, 21), new(-11, 0, -21), new(-11, 0, -21), new(11, 0, -21), new(0, 0, 21), new(0, 0, -21), new(-11, 0, 0), new(11, 0, 0)], places);
    }

    [Fact]
    public void One_alone_comes_from_any_side()
    {
        List<Vector3> places = [];
        for (int i = 0; i < 100; i++) new FlushPosRectangle(10, 12, 20, 22).AddPlaces(default, 1, places);
        Assert.DoesNotContain(places, place => Math.Abs(place.X) < 10 && Math.Abs(place.Z) < 20);
        // The product with a side is at least its squared length only beyond that side: for (10,
        // 0) it asks x * 10 >= 100, so x of 10 or more. Among a hundred single places each of the
        // four sides must occur.
        Assert.All([new(10, 0), new(-10, 0), new(0, 20), new Vector2(0, -20)], side => Assert.Contains(places, place => place.X * side.X + place.Z * side.Y >= side.LengthSquared()));
    }

    [Fact]
    public void Nobody_pops_up_in_sight_of_a_taller_window()
    {
        Offscreen.Resize(540, 1200);
        List<Vector3> places = [];
        new FlushPosRectangle(11, 13, 20, 22).AddPlaces(default, 8, places);
        new FlushPosCircle(23, 24).AddPlaces(default, 100, places);
        // Half the height that is seen grows with the window: it is the base view times Height /
        // LeastHeight. The strip between -11 and 11 has to stay empty up to there.
        float half = Constant.BaseScreenView * Screen.Height / Screen.LeastHeight;
        Assert.DoesNotContain(places, place => Math.Abs(place.X) < 11 && Math.Abs(place.Z) < half);
    }

    [Theory]
    [InlineData(11, 20)]
    [InlineData(60, 80)]
    public void Nobody_comes_from_beyond_the_walls(float min, float max)
    {
        Enter(4);
        List<Vector3> places = [];
        new FlushPosCircle(min, max).AddPlaces(default, 100, places);
        // The map lies around 0, so its walls stand at half its width to either side. The circle
        // of 60 to 80 checks the bound for places asked for much further out.
        Assert.All(places, place => Assert.InRange(place.X, -BattleManager.Mission.MapSize[0] / 2, BattleManager.Mission.MapSize[0] / 2));
    }

    /// <summary>What he left is kept, and could be won again and again.</summary>
    [Theory]
    [InlineData(3), InlineData(6)]
    public void An_elite_or_a_boss_who_has_fallen_does_not_come_again_when_the_run_goes_on(int wave)
    {
        Enter();
        GameDataHub.Battle.Counters.WaveIndex = wave;
        Assert.Equal(1, GoOn());
        // Great gives a new list, so the marks can be set while walking through it.
        foreach (var great in Great) BattleWorld.World.Get<CDestroy>(great).Destroy = true;
        Steps(5);
        BattleManager.SaveBattleCounters();
        // He goes on twice, because entering again must not lose the note that this one has
        // fallen.
        Assert.Equal((0, 0), (GoOn(), GoOn()));

        static int GoOn()
        {
            BattleManager.Leave();
            GameDataHub.Mode.SetMode(GameMode.MainMission, 1, isResume: true);
            GameDataHub.Mode.Handler!.EnterGame();
            Steps(120);
            Assert.Equal(GameDataHub.Battle.Counters.WaveIndex, Waves.CurrentControl!.WaveIndex);
            return Great.Count;
        }
    }

    /// <summary>Nobody is left whose fall would win it.</summary>
    [Theory]
    [InlineData(GameMode.MainMission, 1)]
    [InlineData(GameMode.Challenge, 13)]
    public void A_run_whose_last_boss_has_fallen_is_won_when_it_goes_on(GameMode mode, int id)
    {
        GameDataHub.User.Chapter.SetCurrentChapterId(2);
        GameDataHub.Mode.SetMode(mode, id, isResume: false);
        GameDataHub.Mode.Handler!.EnterGame();
        // The counters are set as if the run were in its last wave and all its bosses had been
        // felled. Nobody then remains whose death could end the battle, so going on has to notice
        // the victory by itself.
        var saved = GameDataHub.Battle.Counters;
        (saved.WaveIndex, saved.FallenGreat) = (BattleManager.Mission.WavePool.Length - 1, BattleManager.Affixes!.RuleConfig.GetBossCount(1));
        BattleManager.Leave();
        GameDataHub.Mode.ResumeBattle();
        GameDataHub.Mode.Handler!.EnterGame();
        Fight(8);
        Assert.Equal((BattleState.GameOver, true), (BattleManager.State, GameDataHub.Mode.GameOverResult.Finish));
    }

    static List<Entity> Great
    {
        get
        {
            List<Entity> great = [];
            // Those who already have CDestroyDelay are left out, so a dying boss no longer counts
            // as present.
            foreach (var entity in BattleWorld.World.All.With<CEntityEnemy, CId>().Without<CDestroyDelay>())
                if (ComponentFlags.ContainBossAndElite(BattleWorld.World.Get<CId>(entity).ComponentFlags)) great.Add(entity);
            return great;
        }
    }
}

/*
 * Checks the rules of a whole run: its phases, damage and levels, the reward after a defeat,
 * repeatability and memory. A run starts with Enter, moves on with Steps or Fight, and ends with
 * GameOver followed by GameFinish, which clears the state kept in BattleManager for the next one.
 * A few tests need no battle and check the drop plan, the number format, the cipher and the
 * mission table directly.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class RunTests : BattleTest
{
    /// <summary>
    /// Thresholds count from the kills already made, and those passed are dropped. After 250 kills
    /// 100 is gone, 300 - 250 leaves 50 and 800 - 250 leaves 550; after 900 none is left.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 100, 300, 800 })]
    [InlineData(250, new[] { 50, 550 })]
    [InlineData(900, new int[0])]
    public void Gifts_that_have_fallen_do_not_fall_again(int kills, int[] thresholds) =>
        Assert.Equal(thresholds, SpecialDropPlan.Create([], 3, 0, 0, kills)!.CoinThresholds);

    [Fact]
    public void A_run_that_cannot_begin_does_not_stand_in_the_way_of_the_next()
    {
        Assert.ThrowsAny<Exception>(() => BattleManager.EnterGame(new() { MissionId = 1 }));
        Enter();
        Fight(3);
        Assert.Equal((BattleState.InGame, true), (BattleManager.State, GoManager.EnemyCount > 0));
    }

    /// <summary>
    /// At least one decimal is written, so 250 becomes 250.0. The second value needs three, where
    /// the shortest text for that float would stop at 123456.79.
    /// </summary>
    [Theory]
    [InlineData(250, "250.0")]
    [InlineData(123456.789f, "123456.789")]
    [InlineData(.1f, "0.1")]
    public void The_server_reads_numbers_in_one_form(float value, string text) => Assert.Equal(text, BattleReport.Number(value));

    /// <summary>
    /// Sixteen characters make an AES key, and "42" fills one padded block of 16 bytes, which is 24
    /// characters in Base64. With fifteen the result is empty and nothing is thrown.
    /// </summary>
    [Theory]
    [InlineData("0123456789abcdef", 24)]
    [InlineData("0123456789abcde", 0)]
    public void A_wrong_key_leaves_a_report_empty(string key, int length) => Assert.Equal(length, AesStringCipher.Encrypt("42", key).Length);

    [Fact]
    public void Only_a_mission_with_sound_rows_can_be_played()
    {
        Assert.All(CsvAssistant.GetMissionCsv().GetTable(), mission => Assert.Null(MissionCheck.FindFault(mission.ID)));
        Assert.NotNull(MissionCheck.FindFault(999));
    }

    /// <summary>Whatever was played before, and whether somebody watches.</summary>
    [Fact]
    public void Same_chance_and_same_hands_make_the_same_battle()
    {
        const int boss = 30014;
        var first = Play();
        // A different battle, with a boss, is put between the two so that anything it leaves
        // behind would change the second course.
        Enter();
        EntityFactory.CreateEntity(boss, new Vector3[40], EntitySpawnKind.EnemyFollow, 0);
        Leave();
        Assert.Equal(first, Play());
        Close();
        Open(headless: false);
        Assert.Equal(first, Play());

        static string Play()
        {
            // A street with stalls.
            Rand.Seed(7);
            // Entered only after seeding, so that what is drawn while the battle is set up repeats
            // too.
            Enter(5);
            var hero = BattleManager.PlayerState!;
            hero.SetInvincible(40);
            for (int second = 0; second < 40; second++)
            {
                // The direction turns by one radian each second, starting at (0, 0, 1), so the
                // path is the same each time without a recorded input.
                var (sin, cos) = MathF.SinCos(second);
                hero.SetMoveDirection(new(sin, 0, cos));
                Fight(1);
            }
            var course = $"{hero.Position} {hero.Hp} {hero.Level} {hero.Exp} {BattleManager.KillCount} {BattleManager.RewardState!.GetGold()}";
            // Enemy positions are appended in the order the world yields them, so a changed order
            // breaks the comparison as well as a changed place.
            foreach (var unit in BattleWorld.World.All.With<CEntityEnemy, Translation>()) course += BattleWorld.World.Get<Translation>(unit).Value;
            Leave();
            return course;
        }

        static void Leave()
        {
            BattleManager.GameOver(false, true);
            BattleManager.GameFinish();
            Steps(2);
        }
    }

    [Fact]
    public void Battles_leave_no_memory_behind()
    {
        const long most = 500_000;
        // The first four battles fill what is loaded once, and their growth is ignored. Afterwards
        // one of three rounds has to stay under the limit, so a steady leak fails from 500,000 / 8
        // = 62,500 bytes a battle.
        Grow(battles: 4);
        // Others may load something meanwhile, once; a leak is there each time.
        Assert.Contains(Enumerable.Range(0, 3), _ => Grow(battles: 8) < most);
    }

    /// <returns>Bytes that are left.</returns>
    static long Grow(int battles)
    {
        long before = GC.GetTotalMemory(true);
        for (int i = 0; i < battles; i++)
        {
            Enter();
            for (int second = 0; second < 40; second++)
            {
                // Renewed every second for two, so the protection does not run out between rounds.
                BattleManager.PlayerState!.SetInvincible(2);
                Fight(1);
            }
            BattleManager.GameOver(false, true);
            BattleManager.GameFinish();
            Steps(60);
        }
        return GC.GetTotalMemory(true) - before;
    }

    [Fact]
    public void A_run_goes_through_its_phases_in_order()
    {
        // Outside a battle both calls are refused with a logged error instead of an exception,
        // hence exactly two.
        BattleManager.GameOver(true, false);
        BattleManager.GameFinish();
        Assert.Equal(2, Errors.Count(error => error.Contains("GameState Change Error")));
        Enter();
        Steps(10);
        Assert.Equal(BattleState.InGame, BattleManager.State);
        BattleManager.GameOver(true, false);
        // The first call decides. This one changes nothing, and after the wait Finish is still
        // true.
        BattleManager.GameOver(false, false);
        Assert.Equal(BattleState.InGame, BattleManager.State);
        Steps(190);
        Assert.Equal((BattleState.GameOver, true), (BattleManager.State, GameDataHub.Mode.GameOverResult.Finish));
        BattleManager.GameFinish();
        Assert.Equal((BattleState.Outside, null), (BattleManager.State, BattleManager.PlayerState));
        Enter();
    }

    [Fact]
    public void Who_leaves_while_he_is_still_celebrating_has_won()
    {
        Enter();
        BattleManager.GameOver(true, false);
        BattleManager.GameFinish();
        Assert.Equal((BattleState.Outside, true), (BattleManager.State, GameDataHub.Mode.GameOverResult.Finish));
    }

    [Fact]
    public void The_hero_levels_up_is_hurt_and_heals()
    {
        Enter();
        var hero = BattleManager.PlayerState!;
        int levels = 0;
        hero.LevelUpEvent += () => levels++;
        // Reaching ExpNeeded exactly is not enough; one point more gives the level and stays as
        // the first point of the next.
        hero.AddExp(hero.ExpNeeded);
        Assert.Equal((1, 0), (hero.Level, levels));
        hero.AddExp(1);
        Assert.Equal((2, 1, 1), (hero.Level, levels, (int)hero.Exp));

        hero.TakeDamage(10, 0, DamageSource.Bullet);
        float hurt = hero.Hp;
        hero.TakeDamage(10, 0, DamageSource.Bullet);
        Assert.Equal((hero.MaxHp - 10, hurt), (hurt, hero.Hp));
        // A hit right after another is ignored, so time must pass before the shield can be seen to
        // take one.
        Steps(10);
        hero.AddShield(1);
        hero.TakeDamage(10, 0, DamageSource.Collision);
        Assert.Equal((hurt, 0), (hero.Hp, hero.ShieldCount));
        hero.RecoverHp(100, HealSource.Skill);
        Assert.Equal(hero.MaxHp, hero.Hp);
    }

    [Fact]
    public void Half_the_reward_of_the_mission_is_left_for_a_lost_run()
    {
        Enter();
        BattleManager.RewardState!.AddGold(7, true, true);
        // The last argument decides whether gold also goes to ServerRewards: 7 + 2 = 9 are
        // dropped, but only 7 arrive there.
        BattleManager.RewardState.AddGold(2, true, false);
        BattleManager.GameOver(false, false);
        Steps(2);
        var result = GameDataHub.Mode.GameOverResult;
        Assert.Equal(BattleManager.Mission.FinishReward.Select(reward => reward[1] / 2), result.FinishRewardItems.Select(item => item.Count));
        Assert.Equal((9, 7), (result.DropRewards[0].Count, result.ServerRewards[0].Count));
        Assert.Equal("{\"items\":[]}", result.DropReport);
    }
}

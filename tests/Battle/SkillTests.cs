/*
 * Learns skills in a running battle and checks what level-ups and chests offer next. The
 * constructor enters the battle, and Skills reaches its manager, whose offers depend on what has
 * been learned so far. Tests that change the mode or restart enter a second battle and go on with
 * the manager of that one.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class SkillTests : BattleTest
{
    public SkillTests() => Enter();

    /// <summary>
    /// Read anew on each use, because the manager belongs to the current battle and a kept
    /// reference would be stale after entering another.
    /// </summary>
    static SkillLearnManager Skills => BattleManager.SkillLearn!;

    [Fact]
    public void Every_offer_can_be_learned_until_nothing_is_left()
    {
        for (int i = 0; i < 200; i++)
        {
            var offer = Skills.GetLevelUpLearnableSkills(3);
            Assert.Equal(offer.Distinct(), offer);
            Assert.All(offer, AssertIsSkill);
            // Nothing is left once a weapon is known and only supplies are offered, the first of
            // SupplyType 0. The offer must not be empty, since offer[0] is read unchecked.
            if (Skills.GetLearnedWeaponIds().Count > 0 && offer.TrueForAll(id => Skills.GetSupplyGroupOf(id) != null) && Skills.GetSupplyGroupOf(offer[0])!.SupplyType == 0) break;
            Skills.LearnSkill(offer[0]);
        }
        Assert.InRange(Skills.GetLearnedWeaponGroupIds().Count, 1, 6);
        Assert.DoesNotContain(-1, Skills.GetAllLearnedSkillIds());
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_challenge_offers_more_gold_only_for_the_sling_that_evolves_with_it()
    {
        // The constructor has already entered a battle, which has to end before the challenge
        // begins.
        BattleManager.Leave();
        GameDataHub.Mode.SetMode(GameMode.Challenge, 11, isResume: false);
        GameDataHub.Mode.Handler!.EnterGame();
        var hero = BattleManager.PlayerState!;
        while (hero.Level < 4) hero.AddExp(hero.ExpNeeded + 1);
        const int sling = 10081, pig = 11131;
        Assert.Equal((true, false), (Comes(sling), Comes(pig)));
        Skills.LearnSkill(sling);
        Assert.True(Comes(pig));
        Skills.LearnSkill(pig);
        Assert.False(Comes(pig + 1));
        Assert.DoesNotContain(Enumerable.Range(0, 50).SelectMany(_ => Skills.GetChestRewards(5)), prize => prize.Item1 == pig + 1);

        // Offers are drawn by chance. One hit proves that a skill can come; its absence rests on
        // 200 draws of three.
        bool Comes(int id) => Enumerable.Range(0, 200).Any(_ => Skills.GetLevelUpLearnableSkills(3).Contains(id));
    }

    [Fact]
    public void A_chest_gives_as_much_as_it_holds()
    {
        foreach (int count in new[] { 1, 3, 5 })
        {
            var rewards = Skills.GetChestRewards(count);
            Assert.Equal(count, rewards.Count);
            // Learning the prizes changes what the next, larger chest can choose from.
            foreach (var (_, id) in rewards) Skills.LearnSkill(id);
            Assert.All(Skills.GetChestDropAvaliableSkills(20), AssertIsSkill);
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_weapon_at_its_highest_level_evolves_with_the_supply_that_it_needs()
    {
        // All five levels are learned, yet 12091 stays out of the chest until supply 11111 is
        // known. Then it comes first, even in a chest of one.
        for (int id = 10091; id <= 10095; id++) Skills.LearnSkill(id);
        Assert.DoesNotContain((12091, 12091), Skills.GetChestRewards(5));
        Skills.LearnSkill(11111);
        Assert.Equal((12091, 12091), Skills.GetChestRewards(1)[0]);
        Skills.LearnSkill(12091);
        Assert.Equal(12091, Skills.GetLearnedWeaponIds()[^1]);
    }

    [Fact]
    public void Weapon_and_supply_know_each_other()
    {
        Assert.Equal(11111, Skills.GetEvolveSupply(10091)!.ID);
        Assert.True(Skills.CanEvolveWeapon(10091, [11111]));
    }

    [Fact]
    public void A_run_that_goes_on_has_learned_the_same()
    {
        for (int i = 0; i < 8; i++) Skills.LearnSkill(Skills.GetLevelUpLearnableSkills(3)[0]);
        Skills.ReselectCount = 1;
        var learned = Skills.GetAllLearnedSkillIds();
        BattleManager.SaveBattleCounters();
        Restart();
        GameDataHub.Mode.ResumeBattle();
        GameDataHub.Mode.Handler!.EnterGame();
        // Compares the order of learning too, not just the ids.
        Assert.Equal(learned, Skills.GetAllLearnedSkillIds());
        Assert.Equal(1, Skills.ReselectCount);
        Assert.InRange(BattleManager.PlayerState!.Hp, 1, BattleManager.PlayerState.MaxHp);
    }

    static void AssertIsSkill(int id) => Assert.True(Skills.GetWeaponGroupOf(id) != null || Skills.GetSupplyGroupOf(id) != null, $"{id}");
}

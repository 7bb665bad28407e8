/*
 * Tests what falls in a battle and what becomes of it: boss prizes, gold, chests and crystals, and
 * also the lending of effects. The constructor registers the templates, enters a battle, lets 60
 * steps pass and sets the wave manager's stop flag, so a test begins in a battle that is already
 * running. The tests put items down through EntityFactory, move time on with Steps, and read the
 * outcome from ItemWorld, RewardState or the indicator nodes.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class DropTests : BattleTest
{
    const int Crystal = 100, Magnet = 130, Chest = 151;

    public DropTests()
    {
        GameTemplates.Register();
        Enter();
        Steps(60);
        BattleManager.WaveManager!.SetStopFlushState(true);
    }

    static BattlePlayerState Hero => BattleManager.PlayerState!;
    static int Lying => ItemWorld.World.All.With<CItemMoveData>().Count;

    /// <summary>
    /// Arrows that are switched off do not count, even if they still hang below the node.
    /// </summary>
    static IEnumerable<DropItemIndicator> Arrows => UIIndicatorManager.Instance.Node.AllBelow<DropItemIndicator>().Where(arrow => arrow.Node.ActiveInTree);

    /// <summary>The first boss holds a better gun, until the chapter is won.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void The_first_prize_is_won_once(int chapter, bool always)
    {
        // Chapter 1 must give one of these two in all 30 tries. Chapter 2 passes as soon as one
        // try does not, so a chance find there is no failure.
        const int firstBoss = 30015, times = 30, betterKnife = 3010203, betterFlares = 3010303;
        GameDataHub.User.Chapter.SetCurrentChapterId(chapter);
        for (int i = 0; i < times; i++) BattleManager.SpawnEntityDrops(firstBoss, default, isBoss: true);
        var result = new GameOverResult();
        BattleManager.RewardState!.FillRewards(result);
        Assert.Equal(always, result.DropRewards.Count(item => item.ItemId is betterKnife or betterFlares) == times);
    }

    [Fact]
    public void An_arrow_leads_to_a_chest_that_is_out_of_sight()
    {
        EntityFactory.CreateItem(new(3, 0, 0), Chest);
        Steps(2);
        Assert.Empty(Arrows);

        EntityFactory.CreateItem(new(0, 0, -60), Chest);
        Steps(2);
        var arrow = Assert.Single(Arrows);
        // IEEERemainder brings the turn between -180 and 180, so that 270 passes as -90.
        Assert.Equal(-90, MathF.IEEERemainder(arrow.DirectionTransform.LocalTurn, 360), .01f);
        Assert.True(InGameCameraCtrl.Instance!.ContainInScreen(arrow.Node.Position));

        BattleManager.GameOver(false, true);
        BattleManager.GameFinish();
        Steps(2);
        Assert.Empty(Arrows);
    }

    /// <summary>The last wave of a chapter gives purses, and its challenges have the same waves.</summary>
    [Theory]
    [InlineData(GameMode.MainMission, 1, 100)]
    [InlineData(GameMode.Challenge, 11, 0)]
    public void No_gold_is_counted_that_the_player_does_not_get(GameMode mode, int id, int counted)
    {
        const int purse = 112;
        // The constructor has already entered a battle, which is left before another mode is set
        // and entered.
        BattleManager.Leave();
        GameDataHub.Mode.SetMode(mode, id, isResume: false);
        GameDataHub.Mode.Handler!.EnterGame();
        ItemManager.WaitCollect.Enqueue(purse);
        Steps(2);
        Assert.Equal(counted, BattleManager.RewardState!.GetGold());
    }

    [Fact]
    public void A_magnet_brings_all_crystals_and_nothing_else()
    {
        int lying = Lying;
        // The index is an angle in radians, which strews 199 crystals and, last, one chest over a
        // circle of radius 15. They must still lie there after 60 steps, or the magnet would prove
        // nothing.
        for (int i = 0; i < 200; i++) EntityFactory.CreateItem(new(15 * MathF.Sin(i), 0, 15 * MathF.Cos(i)), i < 199 ? Crystal : Chest);
        Steps(60);
        Assert.Equal(lying + 200, Lying);
        EntityFactory.CreateItem(Hero.Position, Magnet);
        int level = Hero.Level;
        Steps(120);
        Assert.True(Hero.Level > level);
        // Only the chest may be left, so whatever lay there beforehand has to be gone too.
        Assert.Equal(1, Lying);
    }

    [Fact]
    public void A_crystal_shies_away_and_then_comes()
    {
        int lying = Lying;
        EntityFactory.CreateItem(Hero.Position + new System.Numerics.Vector3(1, 0, 0), Crystal);
        var crystal = default(Entity);
        // Keeps the last item that the query yields and takes it for the new crystal.
        foreach (var item in ItemWorld.World.All.With<CItemMoveData>()) crystal = item;
        Steps(15);
        // It was put down 1 away, so a distance of 4 to 6 means that it moved off first.
        Assert.InRange(System.Numerics.Vector3.Distance(Hero.Position, ItemWorld.World.Get<CItemMoveData>(crystal).Position), 4, 6);
        Steps(30);
        Assert.Equal(lying, Lying);
    }

    /// <summary>A warning that has run out may be another's by now.</summary>
    [Fact]
    public void An_effect_is_lent_to_one_at_a_time()
    {
        const int spark = 2;
        var first = FxManager.Get(spark, default, 1, .1f);
        Steps(10);
        Assert.False(first.IsLent);
        // The effect ran out after .1 seconds and is back already. If this second return put it in
        // store twice, the two calls below would hand out the same one.
        first.Recycle();
        Assert.NotSame(FxManager.Get(spark, default, 1), FxManager.Get(spark, default, 1));
    }
}

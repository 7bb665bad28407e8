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

    [Theory]
    [InlineData(20001)]
    [InlineData(20002)]
    [InlineData(20003)]
    [InlineData(20004)]
    [InlineData(20005)]
    [InlineData(20006)]
    [InlineData(20007)]
    [InlineData(30001)]
    [InlineData(30002)]
    [InlineData(30004)]
    [InlineData(30014)]
    [InlineData(30015)]
    [InlineData(30017)]
    [InlineData(30019)]
    [InlineData(30020)]
    [InlineData(30026)]
    public void Each_of_them_attacks_and_leaves_nothing_behind(int id)
    {
        var monster = EntityFactory.CreateEntity(id, new(7, 0, 0), EntitySpawnKind.EnemyFollow)!;
        var hero = BattleManager.PlayerState!;
        for (int second = 0; second < 20 && hero.Hp == hero.MaxHp; second++) Steps(60);
        Assert.True(hero.Hp < hero.MaxHp, "The hero stood there for 20 seconds, and nothing happened to him.");

        Go2Ecs.DestroyEntityByGoIndex(monster.Index);
        Steps(60 * 5);
        Assert.False(monster.InUse);
        Assert.Equal(0, BattleWorld.World.All.With<CBulletEnemy>().Count);
        Assert.Empty(Errors);
    }
}

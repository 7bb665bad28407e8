/*
 * Checks object pools: how limits decide who is lent, waiting or destroyed, and how pooled
 * components return to their manager. The first test drives a bare pool with a string of steps,
 * and Thing notes its id in a shared list when it is destroyed. The second goes through Pools, a
 * manager that knows one pool and builds it from the config the test supplies.
 */
using Cobaltfin;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class CycledPoolTests : GameTest
{
    /// <summary>A letter lends one, a small one gives it back. Then who waits, who is lent, and who was destroyed.</summary>
    [Theory]
    [InlineData(3, null, PoolGenerateLimitType.eNoLimit, null, "", "1 2 3", "", "")]
    [InlineData(null, 2, PoolGenerateLimitType.eLimitReject, null, "A B C", "", "1 2", "")]
    [InlineData(null, 2, PoolGenerateLimitType.eNoLimit, null, "A B C", "", "1 2", "")]
    [InlineData(null, 2, PoolGenerateLimitType.eLimitCycle, null, "A B C", "", "2 1", "")]
    [InlineData(null, null, PoolGenerateLimitType.eNoLimit, 1, "A B a b", "2", "", "1")]
    [InlineData(1, null, PoolGenerateLimitType.eNoLimit, null, "A B a C", "", "2 1", "")]
    public void Limits_say_who_is_lent(int? atOnce, int? most, PoolGenerateLimitType limit, int? mostBack, string steps, string waiting, string lent, string destroyed)
    {
        var gone = new List<int>();
        var pool = new CycledObjectPool();
        pool.InitByConfig(new()
        {
            GenerateFunc = () => new Thing { Gone = gone }, InitCount = atOnce, LimitGenerateCount = most, GenerateLimitType = limit,
            GiveBackLimitType = mostBack == null ? PoolGiveBackLimitType.eNoLimit : PoolGiveBackLimitType.eLimitRemove, LimitGiveBackCount = mostBack,
        });
        var taken = new ICycledObject?[26];
        foreach (char step in steps.Replace(" ", ""))
        {
            // A refused taker leaves null in its slot, so the steps of a row must not give back
            // such a letter.
            if (char.IsUpper(step)) taken[step - 'A'] = pool.ObtainObject();
            else Assert.True(pool.GiveBackObject(taken[step - 'a']!));
        }
        Assert.Equal((waiting, lent, destroyed), (Ids(pool.CachedQueue), Ids(pool.UsedList), string.Join(" ", gone)));
    }

    [Fact]
    public void Components_come_back_by_themselves_and_only_once()
    {
        var root = new Node("waiting");
        var pools = new Node("pools").Add<Pools>();
        pools.Make = () => new()
        {
            PoolId = 7, GenerateFunc = static () => CycledGameObjectUtil.CreateCycledMono(new Node("thing"), false), Params = [root],
            AutoCollectTime = .5f, InitCount = 1, CollectType = PoolCollectType.eClearToInit,
        };
        var first = pools.ObtainObject(7)!;
        Assert.Null(first.Node.Parent);
        // Twenty steps stay below the AutoCollectTime of half a second, and the next twenty go
        // past it.
        Steps(20);
        Assert.Null(first.Node.Parent);
        Steps(20);
        Assert.Equal((root, 0f), (first.Node.Parent, first.UsedTime));
        // The object has already gone back by itself, so giving it back again is refused and
        // logged with pool id and object id.
        Assert.False(first.GiveBackSelf());
        Assert.Equal("PoolManager == Cannot find usedObject:7-1", Logged[^1].Text);

        for (int i = 0; i < 3; i++) pools.ObtainObject(7);
        pools.CollectAll();
        App.Step();
        // Three were lent, but eClearToInit keeps only as many as InitCount asks for, which is
        // one.
        Assert.Equal(1, root.ChildCount);
        // The object is still in the list of those lent, but it now names a pool that
        // IsPoolIdValid refuses, so it cannot be given back.
        pools.ObtainObject(7)!.PoolId = 8;
        Assert.False(pools.GiveBackObject(pools.GetPool(7)!.UsedList.First!.Value));
    }

    static string Ids(IEnumerable<ICycledObject> things) => string.Join(" ", things.Select(static thing => thing.ObjectId));

    sealed class Thing : BaseCycledObject
    {
        public required List<int> Gone;
        public override void OnObjectDestroy() => Gone.Add(ObjectId);
    }

    sealed class Pools : CycledMonoPoolManager
    {
        public Func<CycledPoolConfig> Make = null!;
        protected override bool IsPoolIdValid(int poolId) => poolId == 7;

        protected override CycledMonoPool DoCreatePool(int poolId)
        {
            var pool = new CycledMonoPool();
            pool.InitByConfig(Make());
            return pool;
        }
    }
}

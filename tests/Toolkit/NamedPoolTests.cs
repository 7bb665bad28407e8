/*
 * Checks three kinds of pool: GameObjectPool, which finds nodes by name, the Pool of
 * UI.ObjectPool, which grows from a model, and SimplePoolManager, which lends loot by entity type.
 * The tests follow an object from being lent to its return, and see what happens to it when the
 * pool is cleared or removed.
 */
using MyPool;
using Qev;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class NamedPoolTests : GameTest
{
    [Fact]
    public void What_comes_back_is_lent_again()
    {
        GameObjectPool.CreatePool("lamp", new Node("lamp"));
        var (one, two) = (GameObjectPool.Get("lamp")!, GameObjectPool.Get("lamp")!);
        Assert.NotSame(one, two);
        Assert.True(GameObjectPool.Release("lamp", one));
        // A returned node is switched off and parked under the pool; when lent again it is
        // switched on and has no parent.
        Assert.Equal((false, GameObjectPool.Instance.trans), (one.Active, one.Parent));
        Assert.Same(one, GameObjectPool.Get("lamp"));
        Assert.Equal((true, null), (one.Active, one.Parent));
        GameObjectPool.Release("lamp", two);
        GameObjectPool.Clear();
        // The step lets the destruction take place before it is checked.
        App.Step();
        // Clear destroys only two, which was parked; one was lent out and lives on. The pool
        // itself is gone, so it takes nothing back and lends nothing.
        Assert.Equal((true, false, false), (two.IsDestroyed, one.IsDestroyed, GameObjectPool.Release("lamp", one)));
        Assert.Null(GameObjectPool.Get("lamp"));
    }

    /// <summary>
    /// Three objects and the model make 4 waiting. Three loans leave 1, and the fourth makes the
    /// pool grow first so that one always remains: by one to 2, which leaves 1, or from four in all
    /// to eight, which leaves 4.
    /// </summary>
    [Theory]
    [InlineData(global::UI.ObjectPool.PoolInflationType.Increment, 1, 4)]
    [InlineData(global::UI.ObjectPool.PoolInflationType.Double, 4, 4)]
    public void A_pool_always_keeps_a_model(global::UI.ObjectPool.PoolInflationType type, int waiting, int lent)
    {
        var pool = new global::UI.ObjectPool.Pool("Sub/Coin.prefab", new Node("coin"), null, 3, type);
        Assert.Equal(("Coin", 4), (pool.poolName, pool.Waiting));
        var last = Enumerable.Range(0, lent).Select(_ => pool.NextAvailableObject(true)).ToList()[^1]!;
        Assert.Equal((waiting, lent), (pool.Waiting, pool.objectsInUsed));
        var coin = last.Get<global::UI.ObjectPool.PoolObject>()!;
        pool.ReturnObjectToPool(coin);
        // The coin already waits, so the second return must not queue it again; otherwise it could
        // be lent to two at once.
        pool.ReturnObjectToPool(coin);
        Assert.Equal((waiting + 1, lent - 2), (pool.Waiting, pool.objectsInUsed));
        coin.poolName = "Gem";
        // An object is taken back only under the name of its own pool; the mismatch is logged.
        pool.ReturnObjectToPool(coin);
        Assert.Equal("Trying to add object to incorrect pool Gem Coin", Logged[^1].Text);
    }

    [Fact]
    public void Loot_lies_for_a_second()
    {
        var pool = SimplePoolManager<DropItem>.Instance.GetPool(EntityType.DropItem);
        pool.SetParent(null);
        pool.PreCreatObj(1);
        var item = pool.GetObj();
        // The object made in advance is the one lent, so none is left over. It has a parent of its
        // own although null was set.
        Assert.Equal(("DropItemParent", 1, 0), (item.Place!.Parent!.Name, pool.ActiveArray.Count, pool.RecycleArray.Count));
        item.Show();
        Steps(50);
        Assert.True(item.IsValid());
        Steps(20);
        // Between steps 50 and 70 the item runs out and leaves the active ones by itself, while
        // its node stays active.
        Assert.Equal((false, true, 0), (item.IsValid(), item.Place.ActiveInTree, pool.ActiveArray.Count));
        SimplePoolManager<DropItem>.Instance.RemovePool(EntityType.DropItem);
        App.Step();
        Assert.True(item.Place.IsDestroyed);
        // After a removal the next request makes a new pool.
        Assert.NotSame(pool, SimplePoolManager<DropItem>.Instance.GetPool(EntityType.DropItem));
    }
}

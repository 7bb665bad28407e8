/*
 * Checks the pools for plain objects, lists, cells and components: what they lend again, and what
 * becomes of it when they are cleared or the scene changes. The pools are reached through static
 * members, so the tests share them; ListPool is used with this class as its element type, which
 * keeps its lists apart from those of other types.
 */
using Qev;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class PoolTests : GameTest
{
    [Fact]
    public void Only_a_pull_for_its_class_finds_a_plain_object()
    {
        var pools = PoolManager.Instance;
        List<int> list = [1];
        // The list is filed under its real class, List<int>, whatever type the call names, so a
        // pull for the interface finds nothing.
        pools.PushNormalObject<System.Collections.IList>(list);
        Assert.Null(pools.PullNormalObject<System.Collections.IList>());
        Assert.Same(list, pools.PullNormalObject<List<int>>());
        Assert.Null(pools.PullNormalObject<List<int>>());
    }

    [Fact]
    public void Borrowed_lists_come_back_empty_and_only_once()
    {
        var list = ListPool<PoolTests>.Get();
        list.Add(this);
        ListPool<PoolTests>.Release(list);
        // The second return is logged as an error and must not store the list again, or two
        // borrowers would get the same one.
        ListPool<PoolTests>.Release(list);
        Assert.Single(Logged, entry => entry.Kind == LogKind.Error);
        Assert.Same(list, ListPool<PoolTests>.Get());
        Assert.Empty(list);
        Assert.NotSame(list, ListPool<PoolTests>.Get());
    }

    [Fact]
    public void Cells_that_are_cleared_are_made_anew_until_their_pattern_is_forgotten()
    {
        var pattern = new Node("pattern") { Active = false };
        pattern.Add<Box>();
        var pool = LocalEngineObjctPool.Create(new Node("screen"));
        pool.CreateCache<Box>(pattern);
        var cells = Enumerable.Range(0, 3).Select(i => pool.DeQueueWithName<Box>($"cell {i}")).ToArray();
        Assert.Equal("cell 2", cells[2].Node.Name);
        // Destroys the cells although they are lent out, but keeps the pattern, so the next
        // DeQueue can make a new one. ClearAllCache forgets the pattern as well.
        pool.ClearCache<Box>();
        Assert.All(cells, cell => Assert.True(cell.IsDestroyed));
        Assert.True(pool.DeQueue<Box>().Alive());
        pool.ClearAllCache();
        Assert.False(pool.IsHavePool<Box>());
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 2)]
    public void Parked_components_go_with_the_scene_unless_the_pool_is_global(bool global, int cleared)
    {
        int gone = 0;
        // The last argument is called for each component that is cleared, and counts them in gone.
        var pool = global ? PoolAssistant.GetMonoGlobalPool("", Create, null, _ => gone++) : PoolAssistant.GetMonoScenePool("", Create, null, _ => gone++);
        var (a, b) = (pool.Get(), pool.Get());
        pool.Recycle(a);
        pool.Recycle(b);
        Assert.Equal((false, pool.Parent), (b.Node.Active, b.Node.Parent));
        Scene.Change();
        Assert.Equal(cleared, gone);
        // The one parked last is lent first, so b comes before a, and it is active again.
        if (global) Assert.Equal((b, true), (pool.Get(), b.Node.ActiveInTree));

        static Box Create() => new Node("item").Add<Box>();
    }
}

/*
 * Covers the pools that lend things out and take them back: LRUObjectPool alone, the same behind
 * PoolManager, the cell cache for lists, and SequencePool for motions. The first test plays a
 * string of steps against a pool and reads the outcome from the nodes: inactive ones wait,
 * destroyed ones were dropped. The others check what a later caller gets, or what becomes of
 * things when the pool is cleared.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class PoolTests : GameTest
{
    /// <summary>What happens to two kinds of things, A and B: a letter takes one, a small one gives the oldest back. Then who waits, and who was destroyed.</summary>
    [Theory]
    [InlineData("AAA aaa A", 0, 0, "A2 A3", "")]                  // what came first is given first
    [InlineData("AAA aaa", 0, 2, "A1 A2", "A3")]                  // there is room for two of a kind
    [InlineData("AAB aab", 2, 0, "A2 B1", "A1")]                  // those go that were needed longest ago
    [InlineData("BA ab", 1, 0, "A1", "B1")]                       // and that is what came last
    [InlineData("AB ab B b A a", 1, 0, "A2", "A1 B1")]            // a kind that is forgotten begins anew
    public void A_full_pool_keeps_what_was_needed_last(string steps, int most, int mostOfAKind, string waiting, string destroyed)
    {
        var made = new List<Node>();
        var pool = new LRUObjectPool<Node>(id => Make(made, id), most, mostOfAKind);
        var used = new Queue<Node>[] { new(), new() };
        // In the rows above a limit of 0 means none. The last one runs so: A1 and B1 are taken;
        // giving B1 back exceeds 1, and A was needed longer ago, so A1 goes. B1 is lent and
        // returned, A2 is made, and its return drives out B1.
        foreach (char step in steps.Replace(" ", ""))
        {
            int id = char.ToUpperInvariant(step) - 'A';
            if (char.IsLower(step)) pool.pushObject(id, used[id].Dequeue());
            else
            {
                used[id].Enqueue(pool.pullObject(id)!);
                // A node in use is taken out of any parent, so that ActiveInTree tells it from
                // those waiting.
                used[id].Last().SetParent(null);
            }
        }
        App.Step();
        Assert.Equal(waiting, Names(made.Where(node => node is { IsDestroyed: false, ActiveInTree: false })));
        Assert.Equal(destroyed, Names(made.Where(node => node.IsDestroyed)));
        pool.Clear();
        Assert.DoesNotContain(made, node => node is { IsDestroyed: false, ActiveInTree: false });
    }

    [Fact]
    public void Things_given_back_twice_or_destroyed_meanwhile_are_not_given_out()
    {
        var pool = PoolManager.Instance;
        pool.RegisterLRUObjectPool(PoolId.Effect, id => new Node($"{id}"), 0, 50);
        var (one, two) = (pool.PullLRUObject<Node>(PoolId.Effect, 7)!, pool.PullLRUObject<Node>(PoolId.Effect, 7)!);
        // one is destroyed while it waits and two is given back twice: the next pull must skip the
        // first, and the one after it must not hand out two again.
        foreach (var node in new[] { one, two, two }) pool.PushLRUObject(PoolId.Effect, 7, node);
        one.DestroyNow();
        Assert.Equal(two, pool.PullLRUObject<Node>(PoolId.Effect, 7));
        Assert.NotEqual(two, pool.PullLRUObject<Node>(PoolId.Effect, 7));
        Assert.Null(pool.PullLRUObject<Node>(99, 7));
    }

    [Fact]
    public void Lists_are_shown_again_with_the_same_cells()
    {
        var pattern = new Node("pattern") { Active = false };
        pattern.Add<Box>();
        var pool = LocalEngineObjctPool.Create(new Node("screen"));
        pool.CreateCache<Box>(pattern);
        var first = Enumerable.Range(0, 3).Select(_ => pool.DeQueue<Box>()).ToArray();
        Assert.All(first, cell => Assert.True(cell.Node.ActiveInTree));
        pool.Collect<Box>();
        Assert.All(first, cell => Assert.False(cell.Node.ActiveInTree));
        // The cell used last comes back first.
        Assert.Equal(first.Reverse(), Enumerable.Range(0, 3).Select(_ => pool.DeQueue<Box>()));
        pool.EnQueue("gone", pattern);
        Assert.Equal("enqueue gone dont have", Logged[^1].Text);
    }

    [Fact]
    public void A_screen_that_closes_stops_its_motions_and_completes_those_that_must_arrive()
    {
        var pool = new SequencePool();
        float stopped = 0, completed = 0;
        pool.Get().Append(Tween.Float(() => stopped, v => stopped = v, 1, 1));
        pool.GetComplete().Append(Tween.Float(() => completed, v => completed = v, 1, 1));
        Steps(6);
        pool.Clear();
        Steps(60);
        // Under way after six steps but far from its end, and the 60 steps after Clear have not
        // moved it on.
        Assert.InRange(stopped, .01f, .5f);
        Assert.Equal(1, completed);
    }

    static Node Make(List<Node> made, int id)
    {
        // The number is counted before the node is added, so each kind starts at 1: A1, A2, B1.
        made.Add(new Node($"{(char)('A' + id)}{made.Count(node => node.Name[0] == 'A' + id) + 1}"));
        return made[^1];
    }

    static string Names(IEnumerable<Node> nodes) => string.Join(" ", nodes.Select(node => node.Name).Order());
}

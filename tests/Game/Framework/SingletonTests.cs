/*
 * Checks how long the three kinds of singletons live: a plain one for one App.Start, a locked one
 * across threads, and a component across scenes until its node is destroyed.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class SingletonTests : GameTest
{
    [Fact]
    public void Managers_live_for_one_run()
    {
        var first = Plain.Instance;
        Assert.Same(first, Plain.Instance);
        App.Start(new AppOptions());
        Assert.NotSame(first, Plain.Instance);
    }

    [Fact]
    public void All_threads_get_the_same_one()
    {
        var found = new Locked[16];
        // Holds the 16 threads until the last has arrived, so that they race for the first
        // creation.
        using var start = new Barrier(found.Length);
        var threads = Enumerable.Range(0, found.Length).Select(i => new Thread(() => { start.SignalAndWait(); found[i] = Locked.Instance; })).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());
        Assert.Single(found.Distinct());
    }

    [Fact]
    public void Components_survive_the_scene_and_are_made_anew_when_they_are_destroyed()
    {
        var first = Global.Instance;
        Assert.Same(first, Global.Instance);
        Scene.Change();
        Assert.True(first.Alive());
        first.Node.DestroyNow();
        // Asking again after the destruction makes a new node, named "Singleton" plus the name of
        // the type.
        Assert.Equal("SingletonGlobal", Global.Instance.Node.Name);
    }

    sealed class Plain : CInstance<Plain>;
    sealed class Locked : Pellack.Framework.Core.Singleton<Locked>;
    sealed class Global : MonoGlobalSingleton<Global>;
}

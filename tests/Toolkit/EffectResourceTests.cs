/*
 * Checks effects that are pulled from a pool by id, live for a set time and go back. The
 * constructor registers a pool whose maker counts the nodes it makes, so a test can tell reuse
 * from a new node. Time moves only through OnUpdate for the lifetimes and through App.Step for
 * nodes that despawn by themselves, so a test may drive either alone.
 */
namespace Brimwold.Toolkit.Tests;

/// <summary>Effects that are shown by their id and go back to the pool.</summary>
[Collection("Game")]
public sealed class EffectResourceTests : GameTest
{
    static GameResourcesMgr Effects => QevGame.GameResource;
    int _made;

    public EffectResourceTests()
    {
        QevGame.Pool.RegisterLRUObjectPool(PoolId.Effect, id =>
        {
            // A negative id stands for an effect that does not exist, so that PullEffectLife has
            // nothing to return.
            if (id < 0) return null;
            _made++;
            var effect = new Node("new");
            // Only this effect also ends by itself, after one second, whatever lifetime it was
            // pulled with.
            if (id == 2) effect.Add<AutoDespawn>().SetDespawnTime(1);
            return effect;
        }, 0, 50);
        Effects.Init(1);
    }

    [Fact]
    public void Timed_effects_go_back_by_themselves()
    {
        var effect = Effects.PullEffectLife(1, 3)!;
        Assert.Equal(("1", QevGame.Node.GetEffectParent(), true), (effect.Name, effect.Parent, effect.ActiveInTree));
        // After three updates the time is just used up and the effect still shows. Only the fourth
        // goes beyond 3 and takes it away.
        for (int second = 1; second <= 3; second++) Effects.OnUpdate(1);
        Assert.True(effect.ActiveInTree);
        Effects.OnUpdate(1);
        Assert.False(effect.ActiveInTree);
        Assert.Same(effect, Effects.Pull(1));
        Assert.Equal(1, _made);
    }

    [Fact]
    public void One_that_ends_before_its_time_is_not_taken_away_from_its_next_user()
    {
        var effect = Effects.PullEffectLife(2, 1.5f)!;
        var life = Effects._effectLifes[^1];
        // 66 steps are a little more than the one second of the despawn, but less than the
        // lifetime of 1.5.
        for (int i = 0; i < 66; i++)
        {
            App.Step();
            Effects.OnUpdate(Time.Delta);
        }
        Assert.False(effect.ActiveInTree);
        Assert.Same(effect, Effects.Pull(2));
        // The old lifetime would run out here, and then it is even pushed by hand. The node
        // already belongs to its next user, so neither may put it away.
        Effects.OnUpdate(10);
        Effects.PushEffectLife(life);
        Assert.True(effect.ActiveInTree);
    }

    [Fact]
    public void Effects_of_the_map_end_together_and_the_others_stay()
    {
        var (map, other) = (Effects.PullEffectMapLife(1, 9)!, Effects.PullEffectLife(1, new(1, 2, 3), 9)!);
        Effects.PushAllMapLifes();
        Assert.Equal((false, true), (map.ActiveInTree, other.ActiveInTree));
        Assert.Equal(new(1, 2, 3), other.Position);
    }

    [Fact]
    public void What_is_not_there_is_not_shown_and_what_has_another_name_is_told()
    {
        Assert.Null(Effects.PullEffectLife(-1, 1));
        var effect = Effects.Pull(1)!;
        // A pulled effect carries its id as its name, and Push reads the id back from there, so a
        // renamed one cannot find its pool.
        effect.Name = "Sparkle";
        Effects.Push(effect);
        Assert.EndsWith("EffectMgr.Push name:[Sparkle] can not try parse int.", Logged[^1].Text);
    }
}

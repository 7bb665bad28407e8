/*
 * Checks the entity world: handles, components, queries, changes put off through Later, and
 * systems. The random test keeps a plain list beside the world and compares the two; others build
 * small cases with Create, walk queries with Walk and put code into a step by way of Rule. Changes
 * made straight on the world count at once, those through Later after the last system of a step.
 * App.Step is also what frees the slots of deleted entities.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class EntityWorldTests : EngineTest
{
    readonly EntityWorld _world;

    public EntityWorldTests() => _world = new EntityWorld("Test");

    record struct Health(int Points);
    record struct Pace(float Speed);
    struct Dying;

    /// <summary>Some thousand random changes, after each of which the world must tell the same as plain lists.</summary>
    [Fact]
    public void QueriesFollowEveryChange()
    {
        var chance = new Random(7);
        var expected = new List<(Entity Entity, int? Health, float? Pace, bool Dying)>();
        var walkers = _world.All.With<Health, Pace>().Without<Dying>();
        var dying = _world.All.With<Dying>();
        for (int round = 0; round < 5000; round++)
        {
            // While the list is empty, Next(0) gives 0 and the entity is a default one, on which
            // the changes below have no effect.
            int i = chance.Next(expected.Count);
            var one = expected.ElementAtOrDefault(i);
            switch (chance.Next(9))
            {
                // Four cases of nine create and one deletes, so the world grows. These skip the
                // comparison, which then comes with the next change of another kind.
                case 0 or 1 or 2:
                    expected.Add((_world.Create(new Blueprint(_world).With(new Health(round)).With(new Pace(round))), round, round, false));
                    continue;
                case 3: expected.Add((_world.Create(), null, null, false)); continue;
                case 4: _world.Add(one.Entity, new Health(round)); one.Health = round; break;
                case 5: _world.Remove<Pace>(one.Entity); one.Pace = null; break;
                case 6: _world.Add<Dying>(one.Entity); one.Dying = true; break;
                // Without a Health, Get refers to something that belongs to no entity, and null
                // plus one stays null, so both sides still agree.
                case 7: _world.Get<Health>(one.Entity).Points++; one.Health++; break;
                case 8:
                    _world.Delete(one.Entity);
                    if (expected.Count > 0) expected.RemoveAt(i);
                    // Its slot is taken again from the next step on.
                    if (round % 3 == 0) App.Step();
                    continue;
            }
            if (expected.Count > 0) expected[i] = one;
            // The order is compared too: a query goes by creation, even where a new entity took an
            // old slot.
            Assert.Equal(expected.Where(e => e is { Health: not null, Pace: not null, Dying: false }).Select(e => e.Entity), Walk(walkers));
            Assert.Equal(expected.Where(e => e.Dying).Select(e => e.Entity), Walk(dying));
            Assert.Equal(expected.Count, _world.All.Count);
        }
        // A missing component reads as zero.
        Assert.All(expected, e => Assert.Equal((e.Health ?? 0, e.Pace ?? 0), (_world.Get<Health>(e.Entity).Points, _world.Get<Pace>(e.Entity).Speed)));
        _world.Clear();
        Assert.Empty(Walk(_world.All));
    }

    [Fact]
    public void WhatStandsForNothingIsHarmless()
    {
        var (deleted, elsewhere) = (_world.Create(new Blueprint(_world).With(new Health(1))), new EntityWorld().Create());
        _world.Delete(deleted);
        App.Step();
        var heir = _world.Create(new Blueprint(_world).With(new Health(5)));
        // The slot has a new owner now, so from here on the old handle must not reach it.
        Assert.Equal(deleted.Slot, heir.Slot);
        foreach (var nobody in new[] { deleted, elsewhere, default, new Entity(100_000, 3) })
        {
            // The write goes nowhere: the read further down still gives 0.
            _world.Get<Health>(nobody).Points = 9;
            _world.Add(nobody, new Health(9));
            _world.Later.Add(nobody, new Health(9));
            _world.Remove<Health>(nobody);
            _world.Later.Delete(nobody);
            _world.Delete(nobody);
            // Carries out what was put off through Later, which must have just as little effect.
            App.Step();
            Assert.False(_world.Exists(nobody) || _world.Has<Health>(nobody));
            Assert.Equal(0, _world.Get<Health>(nobody).Points);
        }
        Assert.Equal(5, _world.Get<Health>(heir).Points);
        Assert.Equal([heir], Walk(_world.All));
        Assert.Empty(Logged);
    }

    [Fact]
    public void ChangesOnTheWayCountAtOnceButTheNewComeNextTime()
    {
        var all = Create(5);
        var query = _world.All.With<Health>();
        var met = new List<Entity>();
        var inner = new List<Entity>();
        foreach (var entity in query)
        {
            met.Add(entity);
            // The changes happen once, at the second entity. The first has been met by then;
            // all[2] and all[3] drop out before the walk comes to them. all[5] is new, so the
            // outer walk misses it and the inner one, begun afterwards, finds it.
            if (entity != all[1]) continue;
            _world.Delete(all[0]);
            _world.Delete(all[2]);
            _world.Remove<Health>(all[3]);
            all.Add(_world.Create(new Blueprint(_world).With<Health>()));
            inner = Walk(query);
        }
        Assert.Equal([all[0], all[1], all[4]], met);
        Assert.Equal([all[1], all[4], all[5]], inner);
        Assert.Equal(inner, Walk(query));
    }

    [Fact]
    public void AReferenceNeverEndsUpInAnotherEntity()
    {
        var (kept, doomed) = (Create(1)[0], Create(1)[0]);
        ref var health = ref _world.Get<Health>(kept);
        ref var gone = ref _world.Get<Health>(doomed);
        _world.Delete(doomed);
        // 5000 new entities need room while both references are held, and neither may go astray.
        // No step runs in between, so the slot of the deleted one is not given away yet and the
        // write to gone hits nobody.
        var others = Create(5000);
        health.Points = 3;
        gone.Points = 3;
        Assert.Equal(3, _world.Get<Health>(kept).Points);
        Assert.All(others, other => Assert.Equal(0, _world.Get<Health>(other).Points));
    }

    [Fact]
    public void LaterChangesWaitForTheLastSystem()
    {
        var (first, second) = (Create(1)[0], Create(1)[0]);
        Entity born = default;
        var seen = new List<string>();
        _world.Add(new Rule(_ =>
        {
            if (born != default) return;
            // The handle can be used at once and its Health set to 7, though queries do not show
            // the entity before the next step.
            born = _world.Later.Create(new Blueprint(_world).With(new Health(1)));
            _world.Get<Health>(born).Points = 7;
            _world.Later.Delete(first);
            _world.Later.Add(second, new Health(2));
            _world.Later.Add(second, new Health(3));
            _world.Later.Remove<Health>(second);
            _world.Later.Add(second, new Pace(4));
        }), new Rule(_ => seen.Add(string.Join(' ', Walk(_world.All).Select(e => $"{_world.Get<Health>(e).Points}/{_world.Get<Pace>(e).Speed}")))));
        Steps(2);
        // Later keeps the order of the calls: the Health of second becomes 2, then 3, then is
        // removed, and its Pace is 4, which gives 0/4. The new entity comes after it with 7/0, and
        // first is gone.
        Assert.Equal(["0/0 0/0", "0/4 7/0"], seen);

        _world.Later.Create();
        _world.Later.Delete(born);
        // What still waits in Later must not bring anything back after Clear: the third step sees
        // an empty world.
        _world.Clear();
        Steps(1);
        Assert.Equal("", seen[2]);
    }

    [Fact]
    public void SystemsRunInTheirOrderWhileTimeGoesOn()
    {
        var calls = new List<string>();
        var other = new EntityWorld();
        // The exception of the second rule becomes one line in the log, and the third rule still
        // runs. At half speed the first is given half of a sixtieth of a second.
        _world.Add(new Rule(seconds => calls.Add($"first {seconds * 60:0.##}")), new Rule(_ => throw new InvalidOperationException("no")), new Rule(_ => calls.Add("last")));
        other.Add(new Rule(_ => calls.Add("other world")));
        Time.Scale = .5f;
        App.Step();
        Assert.Equal(["first 0.5", "last", "other world"], calls);
        Assert.Contains("no", Assert.Single(Logged).Text);

        _world.Paused = true;
        App.Step();
        Time.Scale = 0;
        App.Step();
        // Of these two steps the first runs the other world alone, since _world is paused, and the
        // second runs neither, since the scale is 0.
        Assert.Equal(["other world"], calls[3..]);
    }

    [Fact]
    public void ASteadyStepLeavesNoGarbage()
    {
        var blueprint = new Blueprint(_world).With(new Health(3)).With(new Pace(1));
        var query = _world.All.With<Health>();
        var created = new Entity[50];
        _world.Add(new Rule(_ =>
        {
            // Health is met as 3, 2, 1 and 0, so an entity goes in the fourth step after its own.
            // With 50 new ones a step, 200 are alive after each step once the rule has settled.
            foreach (var entity in query)
                if (_world.Get<Health>(entity).Points-- == 0) _world.Later.Delete(entity);
            _world.Create(blueprint, created);
            _world.Later.Add<Dying>(created[7]);
        }));
        // These steps let the storage reach its full size; in the next hundred not one byte may be
        // allocated on this thread.
        Steps(200);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Steps(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    List<Entity> Create(int count)
    {
        var entities = new Entity[count];
        _world.Create(new Blueprint(_world).With<Health>(), entities);
        return [.. entities];
    }

    /// <summary>
    /// Also makes sure that Count agrees with what the walk meets.
    /// </summary>
    static List<Entity> Walk(Query query)
    {
        var all = new List<Entity>();
        foreach (var entity in query) all.Add(entity);
        Assert.Equal(all.Count, query.Count);
        return all;
    }

    sealed class Rule(Action<float> update) : IEntitySystem
    {
        public void Update(float seconds) => update(seconds);
    }
}

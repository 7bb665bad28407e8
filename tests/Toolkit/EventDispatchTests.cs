/*
 * Checks event dispatch by writing what each receiver hears into _heard and comparing the whole
 * list, order included. Receivers belong to an owner object and run newest first, which both tests
 * lean on. The dispatcher is shared through EventDispatch.Eventdp, so each test takes its owners
 * out before it ends.
 */
using Quarn.Event;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class EventDispatchTests : GameTest
{
    readonly List<string> _heard = [];

    [Fact]
    public void Events_go_by_their_type_and_end_with_their_owner()
    {
        object first = new(), second = new();
        first.RegEvent<Animal>(_ => Hear("first"));
        first.RegEvent<Animal>(_ => Hear("never: one receiver for each owner"));
        second.RegEvent<Animal>(data => Hear(data == null ? "second, nothing" : "second"));
        second.RegEvent<Dog>(_ => Hear("dog"));

        // Delivered as a Dog only, so both Animal receivers stay silent; the next line sends a Dog
        // as an Animal and reaches them instead.
        this.SendEvent(new Dog());
        this.Send<Animal>(new Dog());
        this.Send<Animal>(null);
        this.SendEvent(null);
        second.UnRegEvent<Animal>();
        this.Send(new Animal());
        second.UnRegAllEvent();
        first.UnRegEvent<Animal>();
        this.SendEvent(new Dog());
        this.Send(new Animal());
        Assert.Equal(["dog", "second", "first", "second, nothing", "first", "first"], _heard);
        Assert.Equal(0, EventDispatch.Eventdp.OwnerCount);
    }

    [Fact]
    public void A_receiver_that_fails_or_takes_others_out_ends_nothing()
    {
        object[] owners = [new(), new(), new(), new()];
        owners[0].RegEvent<Dog>(_ => Hear("last"));
        owners[1].RegEvent<Dog>(_ => Hear("never: taken out"));
        // Runs after owners[3] has thrown and before owners[1], so owners[1] is removed in the
        // middle of the send that would have reached it.
        owners[2].RegEvent<Dog>(_ => owners[1].UnRegAllEvent());
        owners[3].RegEvent<Dog>(_ => throw new InvalidOperationException("no"));
        this.Send(new Dog());
        Assert.Equal(["last"], _heard);
        Assert.StartsWith("[QuarnLog][DownLoad]: System.InvalidOperationException: no", Assert.Single(Logged).Text);
        foreach (object owner in owners) owner.UnRegAllEvent();
    }

    void Hear(string what) => _heard.Add(what);

    class Animal;
    sealed class Dog : Animal;
}

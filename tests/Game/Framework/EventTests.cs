/*
 * Checks how the dispatcher passes arguments, calls its receivers and holds back delayed events.
 * PushEvent calls the receivers at once, while PushEventDelay leaves the event for Update.
 * Receivers note their calls in _calls, and Take returns and empties that list, so each comparison
 * sees only what happened since the last.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class EventTests : GameTest
{
    enum Tip : short { Late = -14 }

    readonly EventDispatcher _events = EventManager.Dispatcher;
    readonly List<string> _calls = [];

    [Fact]
    public void Arguments_read_as_other_kinds_of_numbers()
    {
        EventDispatcher.Event evt = default;
        _events.AddReceiver(1, e => evt = e);

        _events.PushEvent(1, 300, -2.75f, ulong.MaxValue);
        // The fraction is cut towards zero, so -2.75 reads as -2, and the largest ulong wraps to
        // -1.
        Assert.Equal((3, 300, true, -2, -1), (evt.narg, evt.GetInt(0), evt.GetBool(0), evt.GetInt(1), evt.GetInt(2)));
        // An index outside the arguments, negative ones included, gives a default or null and does
        // not throw.
        Assert.Equal((0, false, null, null), (evt.GetInt(5), evt.GetBool(-1), evt.TryGetBool(5), evt.GetString(5)));

        _events.PushEvent(1, "text", Tip.Late, (object)5);
        Assert.Equal(("text", "text", 0), (evt.GetString(0), evt.GetObject(0), evt.GetInt(0)));
        // An enum stays an object: GetInt gives 0 and not its -14.
        Assert.Equal((Tip.Late, null, 0), (evt.GetObject(1), evt.GetString(1), evt.GetInt(1)));
        // What is declared as an object stays one.
        Assert.Equal((5, 0), (evt.GetObject(2), evt.GetInt(2)));
    }

    [Fact]
    public void Receivers_come_and_go_while_they_are_called()
    {
        var third = Receiver("third");
        var late = Receiver("late");
        // Declared before it is assigned, because the lambda has to name itself to be removed.
        EventDispatcher.EventDelegate first = null!;
        first = _ =>
        {
            _calls.Add("first");
            _events.RemoveReceiver(7, first);
            _events.RemoveReceiver(7, third);
            _events.AddReceiver(7, late);
            _events.AddReceiver(8, third);
            _events.PushEvent(8);
        };
        _events.AddReceiver(7, first);
        _events.AddReceiver(7, _ => throw new InvalidOperationException("broken"));
        _events.AddReceiver(7, third);
        _events.AddReceiver(7, Receiver("fourth"));
        _events.AddReceiver(7, third);

        _events.PushEvent(7);
        // This "third" comes from event 8, pushed inside "first"; for event 7 it was removed
        // before its turn, though it had been added twice. "late" joined during the call and is
        // still reached, and the receiver that throws stops nobody.
        Assert.Equal("first third fourth late", Take());
        Assert.Equal("InvalidOperationException: broken", Assert.Single(Logged).Text);
        _events.AddReceiver(7, third);
        _events.PushEvent(7);
        Assert.Equal("fourth late third", Take());
    }

    /// <summary>
    /// The rate limits the events of one update: -1 sets no limit, 2 delivers two and 0 none.
    /// </summary>
    [Theory]
    [InlineData(-1, "a b c d")]
    [InlineData(2, "a b")]
    [InlineData(0, "")]
    public void Delayed_events_wait_for_the_update_and_come_in_order(int rate, string delivered)
    {
        var events = new EventDispatcher(rate);
        events.AddReceiver(1, e => _calls.Add(e.GetString(0)!));
        // "d" is queued while "a" is being delivered; without a limit it still comes in the same
        // update, after "c".
        events.AddReceiver(1, e => { if (e.GetString(0) == "a") events.PushEventDelay(1, "d"); });
        foreach (string name in (string[])["a", "b", "c"]) events.PushEventDelay(1, name);
        Assert.Empty(_calls);
        events.Update();
        Assert.Equal(delivered, Take());
    }

    [Fact]
    public void A_number_travels_without_a_box()
    {
        long sum = 0;
        _events.AddReceiver(1, e => sum += e.GetInt(0));
        // One push before measuring keeps first-time allocations out of the count.
        _events.PushEvent(1, 1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++) _events.PushEvent(1, i);
        // An average of up to 80 bytes for each event is accepted.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 1000, 0, 80);
    }

    EventDispatcher.EventDelegate Receiver(string name) => _ => _calls.Add(name);

    string Take()
    {
        string calls = string.Join(" ", _calls);
        _calls.Clear();
        return calls;
    }
}

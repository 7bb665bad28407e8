/*
 * Pins down how Listener orders its work: what a callback asks for during a broadcast takes effect
 * after that broadcast, and a stored message waits until somebody listens. The callbacks write
 * into _calls, whose order is the result.
 */
using Pellack.Framework.Game;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class ListenerTests : GameTest
{
    readonly Listener _listener = new();
    readonly List<string> _calls = [];

    [Fact]
    public void What_callbacks_ask_for_waits_for_its_turn()
    {
        Action<object[]> second = p => _calls.Add("second " + p[0]), late = p => _calls.Add("late " + p[0]);
        _listener.Add("other", p => _calls.Add("other"));
        _listener.Add("key", p =>
        {
            _calls.Add("first " + p[0]);
            _listener.Broadcast("other");
            _listener.Remove("key", second);
            _listener.Add("key", late);
            if ((int)p[0] == 1) throw new InvalidOperationException("broken");
        });
        _listener.Add("key", second);
        // Added twice, yet called once per broadcast.
        _listener.Add("key", second);

        // The first callback throws after its requests; the error is logged, second still runs,
        // and only then come "other", the removal and the adding of late.
        _listener.Broadcast("key", 1);
        Assert.Equal(["first 1", "second 1", "other"], _calls);
        Assert.Single(Logged);
        _calls.Clear();
        _listener.Broadcast("key", 2);
        Assert.Equal(["first 2", "late 2", "other"], _calls);
    }

    [Fact]
    public void A_kept_message_goes_to_the_first_who_comes()
    {
        object[] message = ["kept"];
        Action<object[]> first = p => _calls.Add("first " + p[0]);
        _listener.Broadcast("key", "lost");
        _listener.BroadcastStorageMessage("key", message);
        // The same array stored twice arrives once, and only at the first receiver.
        _listener.BroadcastStorageMessage("key", message);
        _listener.Add("key", first);
        _listener.Add("key", p => _calls.Add("second " + p[0]));
        _listener.BroadcastStorageMessage("key", "now");
        Assert.Equal(["first kept", "first now", "second now"], _calls);

        _listener.Clear();
        _listener.BroadcastStorageMessage("key", "again");
        _listener.Add("key", first);
        Assert.Equal("first again", _calls[^1]);
    }
}

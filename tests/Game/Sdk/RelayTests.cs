/*
 * Checks how the bridge to the platform hands answers to those registered for an event, by name.
 * The nested Bridge stands in for the platform: Tell answers a row of events and then steps the
 * game once. The handlers write what they hear into a list, whose order and length show who was
 * called.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class RelayTests : GameTest
{
    readonly Bridge _bridge = new();
    readonly List<string> _heard = [];

    [Fact]
    public void WhoFailsTakesTheAnswerFromNobodyElse()
    {
        _bridge.AddInterestEvent("paid", (_, _) => throw new InvalidOperationException(), SdkRelayDefine.CallBackType.Forever);
        Assert.True(_bridge.AddInterestEvent("paid", Hear, SdkRelayDefine.CallBackType.Forever));
        // The same handler is not taken twice for one event.
        Assert.False(_bridge.AddInterestEvent("paid", Hear, SdkRelayDefine.CallBackType.Forever));
        Assert.True(_bridge.AddInterestEvent("chosen", Hear));
        _bridge.Tell("paid", "chosen", "paid", "chosen");
        // The failing handler comes first and must not keep "paid" from Hear. Registered without a
        // type, Hear gets "chosen" only once, so the fourth event adds nothing.
        Assert.Equal(["paid", "chosen", "paid"], _heard);
    }

    [Fact]
    public void WhoWaitsForOneAnswerMayAskAgainWhenHeHearsIt()
    {
        _bridge.AddInterestEvent("chosen", (_, _) => Assert.Fail("he has given up"), SdkRelayDefine.CallBackType.Forever);
        _bridge.AddInterestEvent("chosen", Again);
        _bridge.Tell("chosen", "chosen", "chosen");
        Assert.Equal(["chosen", "chosen"], _heard);

        void Again(int code, string name)
        {
            _heard.Add(name);
            // Registering from within the call must outlast the removal of the used entry. The
            // first event registers Again once more, the second does not, and so the third adds
            // nothing.
            if (_heard.Count < 2) _bridge.AddInterestEvent("chosen", Again);
        }
    }

    void Hear(int code, string name) => _heard.Add(name);

    sealed class Bridge : SdkRelayBridge
    {
        public void Tell(params string[] events)
        {
            foreach (string name in events) Answer(name, 0, name);
            Steps(1);
        }

        public override int CallFunction(string functionName, string jsonStrMsg) => 0;
        public override string GetString(string name) => "";
        public override int GetInt(string name) => 0;
        public override bool GetBool(string name) => false;
    }
}

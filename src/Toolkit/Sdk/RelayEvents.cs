namespace Brimwold;

/// <summary>Whoever waits for the platform's services need not any more; switches that they keep; coins for the report of a wave.</summary>
public static class RelayEvents
{
    extension(SdkRelayBridge bridge)
    {
        /// <summary>False when he did not wait.</summary>
        public bool RemoveEventAction(string eventName, Action<int, string> action) =>
            bridge._receivers.TryGetValue(eventName, out var receivers) && receivers.RemoveAll(receiver => receiver.Action == action) > 0;

        /// <summary>Nobody waits any more; false when nobody did.</summary>
        public bool RemoveInterestEvent(string eventName) => bridge._receivers.Remove(eventName, out var receivers) && receivers.Count > 0;

        /// <summary>For <see cref="SdkRelayBridge.GetBool"/>, also in later runs.</summary>
        public void SetBool(string name, bool value) => Prefs.SetInt(name, value ? 1 : 0);
    }

    extension(SdkAnalytics analytics)
    {
        public void SetCoinGetCurrentWave(int value) => analytics._coinGetCurrentWave = value;
    }
}

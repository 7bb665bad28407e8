namespace Brimwold;

/// <summary>Whoever waits for the platform's services need not any more; switches that they keep; more for the reports.</summary>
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

    extension(SdkRelay)
    {
        /// <summary>Whether the game server can be reached: any answer will do.</summary>
        /// <param name="seconds">For which it is waited.</param>
        public static void PintTest(Action<bool> callback, float seconds = .4f) =>
            new HttpCall("GET", NetworkGlobalDefine.HTTP_SERVER_URL) { Timeout = seconds }.Send(call => callback(call.Result != HttpResult.NoConnection));
    }

    extension(SdkAnalytics analytics)
    {
        /// <summary>How often the daily mission can still be played today; -1 in other battles.</summary>
        public int GetInGameSourceTimes() =>
            analytics.m_inGameSource == GameMode.Daily ? DailyMissionManager.Instance.GetMissionData(DailyMissionItemData.GoldMission)?.ChallengeCount ?? 0 : -1;

        public int GetUserCurrentHp() => BattleManager.PlayerState?.GetHp() ?? 0;

        public void SetCoinGetCurrentWave(int value) => analytics._coinGetCurrentWave = value;

        public void Track_StartLoading() => TGAManager.Instance.Track("app_start_loading");
    }
}

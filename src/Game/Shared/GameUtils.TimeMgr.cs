namespace Brimwold;

/// <summary>What the whole game needs between its server and its windows. Each concern has a class of its own.</summary>
public static partial class GameUtils
{
    /// <summary>The clock of the server, by which all offers and countdowns run. Times are seconds since the beginning of 1970.</summary>
    public static class TimeMgr
    {
        public static long LocalUTC => Utils.GetLocalTime();

        /// <summary>The server's time; the device's own until the server has told its.</summary>
        public static long FakeServeUTC => LocalUTC + ServerClock.Instance.Ahead;
        public static DateTime FakeServerTime => Utils.TimeStamp2DateTime(FakeServeUTC);

        /// <summary>Takes over what the server's clock shows now; 0 means that it did not tell.</summary>
        public static void SynTimestamp(long serverUTC)
        {
            if (serverUTC > 0) ServerClock.Instance.Ahead = serverUTC - LocalUTC;
        }

        sealed class ServerClock : CInstance<ServerClock>
        {
            public long Ahead;
        }
    }
}

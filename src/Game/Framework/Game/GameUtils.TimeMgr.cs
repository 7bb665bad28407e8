namespace Brimwold;

public static partial class GameUtils
{
    /// <summary>Seconds since the beginning of 1970.</summary>
    public static partial class TimeMgr
    {
        public static long LocalUTC => Time.Clock.GetUtcNow().ToUnixTimeSeconds();
    }
}

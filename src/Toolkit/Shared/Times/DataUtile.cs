using Pellack.Framework.Utility.Crypto;

namespace Quarn.Tool;

public static class DataUtile
{
    /// <summary>Milliseconds since the beginning of 1970 on the same clock, whatever its zone.</summary>
    public static long GetTimestamp(DateTime dateTime) => (dateTime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    public static DateTime NewDate(long timestamp) => new DateTime(1970, 1, 1).AddMilliseconds(timestamp);

    public static string GetMD5(string pStr) => PellackCrypto.MD5Encode(pStr);
}

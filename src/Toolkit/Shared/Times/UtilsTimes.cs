namespace Qev.Util;

/// <summary>Days, clocks and durations that begin with <see cref="Utils"/>.</summary>
public static class UtilsTimes
{
    extension(Utils)
    {
        public static TimeSpan GetTime(long second) => TimeSpan.FromSeconds(second);

        /// <summary>Hours, minutes and seconds; a day has more than 24 hours if need be.</summary>
        public static string GetSecond3String(long second) => $"{second / 3600:D2}:{second % 3600 / 60:D2}:{second % 60:D2}";

        /// <summary>The day on which so many seconds are over.</summary>
        public static string NormalizeTimpstamp0(long timpStamp) => DateTime.UnixEpoch.AddSeconds(timpStamp).ToString("yyyy-MM-dd");

        /// <summary>The local clock at that moment.</summary>
        public static DateTime ConvertIntDateTime(double d) => DateTime.UnixEpoch.ToLocalTime().AddSeconds(d);

        /// <summary>The seconds since the beginning of 1970 on the same clock.</summary>
        public static double ConvertDateTimeInt(DateTime time) => (time - DateTime.UnixEpoch).TotalSeconds;

        /// <summary>A moment on the same kind of clock as the target.</summary>
        public static DateTime UnixTimestampToDateTime(DateTime target, long timestamp) => DateTime.SpecifyKind(DateTime.UnixEpoch, target.Kind).AddSeconds(timestamp);

        /// <summary>The whole days between two moments, each 24 hours long.</summary>
        public static int GetPassDay(long time1, long time2) => Math.Abs(Utils.GetTime(time1 - time2).Days);
    }
}

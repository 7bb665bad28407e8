/*
 * Reads dates written in the manner of many countries, and counts time since 1970. ParseToDateTime
 * goes from the strict to the unusual: the form with a bar, then the parser of the current culture
 * together with the list of patterns, and at last ParseInOtherCalendars. A text that fits nowhere
 * gives the default DateTime, not an exception. The GetTime_ methods count from
 * TimerHelper.GetNowTime through timeDistance, while the Get1970ToNow methods ask Time.Clock for
 * UTC, so the two families should not be mixed.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Brimwold;

/// <summary>Times as other countries write them, and what the clock has counted.</summary>
public static class TimesOfCountries
{
    // The first that fits counts: 3/4/2020 is in April.
    static readonly string[] datetimePatterns =
    [
        "d.M.yyyy 'г.' H:mm:ss", "d/M/yyyy H:mm:ss", "yyyy/M/d tt hh:mm:ss", "dd.MM.yyyy H:mm:ss", "dd-MM-yyyy HH:mm:ss",
        "dd.MM.yyyy HH:mm:ss", "d/M/yyyy h:mm:ss tt", "M/d/yyyy h:mm:ss tt", "d.M.yyyy H.mm.ss", "dd/MM/yyyy HH:mm:ss",
        "yyyy. MM. dd. H:mm:ss", "d.M.yyyy HH:mm:ss", "yyyy/MM/dd H:mm:ss", "yyyy-MM-dd tt h:mm:ss", "d-M-yyyy HH:mm:ss",
        "dd.MM.yyyy HH.mm.ss", "d.M.yyyy. H:mm:ss", "yyyy-MM-dd HH:mm:ss", "d.MM.yyyy HH:mm:ss", "dd/MM/yyyy h:mm:ss tt",
        "dd/MM/yyyy HH.mm.ss", "dd.MM.yy HH:mm:ss", "d. MM. yyyy HH:mm:ss", "dd.MM.yyyy H:mm.ss", "dd/MM/yyyy hh:mm:ss tt",
        "yyyy/MM/dd HH:mm:ss", "d.M.yyyy H:mm:ss", "dd.M.yyyy HH:mm:ss", "yyyy-MM-dd h:mm:ss tt", "d/MM/yyyy h:mm:ss tt",
        "d-MMM yy HH:mm:ss", "dd.MM.yy 'ý.' HH:mm:ss", "dd-MM-yy HH.mm.ss", "dd-MM-yy HH:mm:ss", "dd-MM-yyyy tt h:mm:ss",
        "yyyy/M/d HH:mm:ss", "dd/MM/yy HH:mm:ss", "yyyy-MM-dd tt h.mm.ss", "d/M/yyyy HH:mm:ss", "yyyy/M/d tt h:mm:ss",
        "yyyy-M-d H:mm:ss", "yyyy/M/d H:mm:ss", "d/MM/yyyy H:mm:ss", "d/M/yy h:mm:ss tt", "d. M. yyyy HH:mm:ss",
        "dd-MM-yy h.mm.ss tt", "d-M-yyyy h:mm:ss tt", "dd/MM/yyyy H:mm:ss", "d/M/yyyy tt h:mm:ss", "dd.MM.yyyy. HH:mm:ss",
        "dd-MM-yyyy H:mm:ss", "MM/dd/yyyy h:mm:ss tt", "d.M.yyyy. HH:mm:ss", "yyyy/MM/dd h:mm:ss tt", "d.M.yyyy. HH.mm.ss",
        "dd.MM.yyyy. H:mm:ss", "MM/dd/yyyy HH:mm:ss",
    ];

    extension(TimerHelper)
    {
        /// <summary>The earliest time there is for a text that nobody can read.</summary>
        public static DateTime ParseToDateTime(string? s)
        {
            if (string.IsNullOrEmpty(s)) return default;
            var invariant = CultureInfo.InvariantCulture;
            if (s.Contains('|'))
            {
                // Some cultures write 10.20.30 for the time. If the text still does not fit, the
                // later attempts see it with the colons.
                s = s.Replace('.', ':');
                if (DateTime.TryParseExact(s, "yyyy-MM-dd|HH:mm:ss", invariant, DateTimeStyles.None, out var exact)) return exact;
            }
            // This parser follows the current culture, so the same text can give another day on
            // another device.
            bool general = DateTime.TryParse(s, out var one), listed = false;
            DateTime other = default;
            foreach (string pattern in datetimePatterns)
                if (listed = DateTime.TryParseExact(s, pattern, invariant, DateTimeStyles.AdjustToUniversal, out other)) break;
            // Day and month may be swapped between the two readings, and the earlier one wins.
            // With US culture 3/4/2020 10:00:00 is 4 March here and 3 April by the list, so 4
            // March is returned.
            if (general && listed) return one <= other ? one : other;
            return general ? one : listed ? other : TimerHelper.ParseInOtherCalendars(s);
        }

        /// <summary>Arabia counts lunar years, Thailand those of Buddha: some of their days do not exist in our calendar.</summary>
        static DateTime ParseInOtherCalendars(string s)
        {
            var match = Regex.Match(s, @"^(\d{1,2})/(\d{1,2})/(\d{4}) (\d{1,2}):(\d{2}):(\d{2})(?: ?(ص|م|AM|PM))?$");
            if (!match.Success) return default;
            // Group 0 is the whole match and is skipped; n then holds day, month, year, hour,
            // minute and second.
            int[] n = [.. match.Groups.Values.Skip(1).Take(6).Select(group => int.Parse(group.Value))];
            // Twelve o'clock is the reason for the remainder: 12 AM becomes 0, 12 PM becomes 12,
            // and 3 PM becomes 15. Without a mark the hour stays as written.
            int hour = match.Groups[7].Value switch { "" => n[3], "ص" or "AM" => n[3] % 12, _ => n[3] % 12 + 12 };
            // The order decides by the year: 29/02/2567 is beyond the range of UmAlQuraCalendar,
            // which throws, and the Thai calendar then makes it 29 February 2024.
            foreach (var calendar in (Calendar[])[new UmAlQuraCalendar(), new ThaiBuddhistCalendar()])
                try { return calendar.ToDateTime(n[2], n[1], n[0], hour, n[4], n[5], 0); }
                catch (ArgumentOutOfRangeException) { }
            return default;
        }

        /// <summary>What the local clock has counted since the beginning of 1970.</summary>
        public static TimeSpan timeDistance() => TimerHelper.GetNowTime() - new DateTime(1970, 1, 1);
        // All hours since 1970, not the hour of the day; the cast drops the unfinished one.
        public static int GetTime_Hour() => (int)TimerHelper.timeDistance().TotalHours;
        public static long GetTime_Sec() => (long)TimerHelper.timeDistance().TotalSeconds;
        public static int GetTime_Day() => TimerHelper.timeDistance().Days;

        public static long Get1970ToNowSeconds() => Time.Clock.GetUtcNow().ToUnixTimeSeconds();
        public static long Get1970ToNowMilliseconds() => Time.Clock.GetUtcNow().ToUnixTimeMilliseconds();

        /// <summary>Like 01 : 02 : 05; there may be more than 24 hours.</summary>
        public static string FormatTime(long sec) => $"{TimerHelper.AddZero((int)(sec / 3600))} : {TimerHelper.AddZero((int)(sec / 60 % 60))} : {TimerHelper.AddZero((int)(sec % 60))}";

        // Pads single digits: 7 gives 07, while 12 and -3 stay as they are.
        public static string AddZero(int a) => a is >= 0 and <= 9 ? $"0{a}" : $"{a}";

        // Equal times give false; the Kind of the two is not compared.
        public static bool IsEarlierThan(DateTime time, DateTime value) => time < value;
    }
}

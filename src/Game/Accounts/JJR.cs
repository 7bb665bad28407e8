/*
 * Tells whether a date is a day of play, from a table of public holidays and the day of the week.
 * IsHoliday asks Determine, which picks the list of the date's year and lets Check search it;
 * either a match or a weekday from Friday to Sunday is enough.
 */
using System.Globalization;

namespace Quarn.CNUser;

/// <summary>The days on which the young may play: public holidays, Fridays, Saturdays and Sundays.</summary>
public sealed class JJR
{
    public const int UNKNOWN = 0, WORKDAY = 1, HOLIDAY = 2;

    /// <summary>
    /// Written as year, month, day. IsSameDay skips the first four characters, so it is the key
    /// that ties an entry to its year.
    /// </summary>
    static readonly Dictionary<int, string[]> Holidays = new()
    {
        [2020] = ["20200101", "20200125", "20200126", "20200127", "20200404", "20200501", "20200625", "20201001", "20201002", "20201003"],
        [2021] = ["20210101", "20210212", "20210213", "20210214", "20210404", "20210501", "20210614", "20210921", "20211001", "20211002", "20211003"],
        [2022] = ["20220101", "20220201", "20220202", "20220203", "20220405", "20220501", "20220603", "20220910", "20221001", "20221002", "20221003"],
        [2023] = ["20230101", "20230204", "20230205", "20230206", "20230405", "20230501", "20230622", "20230929", "20231001", "20231002", "20231003"],
        [2024] = ["20240101", "20240210", "20240211", "20240212", "20240404", "20240501", "20240610", "20240917", "20241001", "20241002", "20241003"],
        [2025] = ["20250101", "20250129", "20250130", "20250131", "20250404", "20250501", "20250531", "20251001", "20251002", "20251003", "20251006"],
    };

    /// <summary>In other years only the day of the week counts.</summary>
    public static bool KnowsHolidays(int year) => Holidays.ContainsKey(year);

    public bool IsHoliday(DateTime date) => Determine(date) == HOLIDAY;

    /// <summary>
    /// Wednesday 1 January 2025 is in the list and gives HOLIDAY, Thursday 2 January gives WORKDAY,
    /// and Friday 3 January gives HOLIDAY by its weekday. A year without a list gets an empty one.
    /// </summary>
    public int Determine(DateTime date) =>
        Check(Holidays.GetValueOrDefault(date.Year, []), date) == HOLIDAY || date.DayOfWeek is DayOfWeek.Friday or DayOfWeek.Saturday or DayOfWeek.Sunday ? HOLIDAY : WORKDAY;

    /// <summary>
    /// UNKNOWN means only that the list lacks the day; Determine still has to look at the weekday.
    /// </summary>
    public static int Check(IEnumerable<string> list, DateTime date) => list.Any(day => IsSameDay(date, day)) ? HOLIDAY : UNKNOWN;

    /// <summary>Whatever the year is.</summary>
    public static bool IsSameDay(DateTime date, string text) => text[4..] == date.ToString("MMdd", CultureInfo.InvariantCulture);
}

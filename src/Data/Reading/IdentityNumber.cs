using System.Globalization;

namespace Brimwold;

/// <summary>Resident identity numbers: they tell the birthday, and the last digit checks the others.</summary>
public static class IdentityNumber
{
    public const int Length = 18, OldLength = 15;

    const int DateStart = 6;
    const string CheckDigits = "10X98765432";

    static readonly int[] Weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

    /// <returns>False when there is no such number.</returns>
    public static bool TryGetBirthday(string number, out DateOnly birthday)
    {
        birthday = default;
        // The old ones have only two digits for the year, and none to check.
        if (number.Length == OldLength) return number.All(char.IsAsciiDigit) && TryParse("19" + number[DateStart..(DateStart + 6)], out birthday);
        if (number.Length != Length || !number[..^1].All(char.IsAsciiDigit)) return false;
        int sum = Weights.Select((weight, i) => weight * (number[i] - '0')).Sum();
        return CheckDigits[sum % CheckDigits.Length] == char.ToUpperInvariant(number[^1]) && TryParse(number[DateStart..(DateStart + 8)], out birthday);
    }

    /// <summary>A day like 20240229.</summary>
    public static bool TryParse(string text, out DateOnly date) => DateOnly.TryParseExact(text, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out date);

    /// <summary>In whole years; on the birthday the new one counts.</summary>
    public static int AgeOn(DateOnly day, DateOnly birthday) => day.Year - birthday.Year - ((day.Month, day.Day).CompareTo((birthday.Month, birthday.Day)) < 0 ? 1 : 0);
}

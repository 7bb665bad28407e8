using System.Globalization;

namespace Brimwold.Server;

/// <summary>Resident identity numbers: they tell the birthday, and the last digit checks the others.</summary>
static class IdentityNumber
{
    const int Length = 18, OldLength = 15, DateStart = 6;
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

    public static bool TryParse(string text, out DateOnly date) => DateOnly.TryParseExact(text, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out date);
}

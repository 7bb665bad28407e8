using System.Globalization;

namespace Quarn.CNUser;

/// <summary>Looks on the device whether what a player has entered can be true.</summary>
public static class IdentityChecker
{
    const int PhoneLength = 11, ShortestName = 2;

    static readonly int[] Regions = [11, 12, 13, 14, 15, 21, 22, 23, 31, 32, 33, 34, 35, 36, 37, 41, 42, 43, 44, 45, 46, 50, 51, 52, 53, 54, 61, 62, 63, 64, 65, 71, 81, 82, 91];

    public static bool CheckPhoneNumber(string? number) => number is { Length: PhoneLength } && number[0] == '1';

    /// <summary>Two Chinese characters or more, and nothing else.</summary>
    public static bool CheckRealName(string? name) => name is { Length: >= ShortestName } && name.All(static letter => letter is >= '\u4e00' and <= '\u9fa5');

    public static bool CheckId(string? number) =>
        number is { Length: IdentityNumber.Length } && number[0] != '0' && IdentityNumber.TryGetBirthday(number, out _)
        && Regions.Contains(int.Parse(number.AsSpan(0, 2), CultureInfo.InvariantCulture));

    /// <summary>-1 when the number does not tell it.</summary>
    public static int GetAge(string? number) => number is { Length: IdentityNumber.Length } && LocalIdentityUtil.GetBirthdayAgeSex(number) is { } person ? person.Age : -1;

    public static UserAccount.AgeLevel GetAgeLevel(int age) => age == -1 ? UserAccount.AgeLevel.Unknown : UserAccount.ParseAgeLevel(age);
}

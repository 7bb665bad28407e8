using System.Globalization;
using Quarn.CNUser;

namespace Brimwold;

/// <param name="Birthday">Like 2008-05-20.</param>
/// <param name="Age">In whole years.</param>
/// <param name="Sex">男 or 女.</param>
public sealed record BirthdayAgeSex(string Birthday, int Age, string Sex);

/// <summary>Reads in an identity number what it tells of its owner, without asking anybody.</summary>
public static class LocalIdentityUtil
{
    const string DateFormat = "yyyy-MM-dd";

    /// <summary>Null when it cannot be read. Whether there is such a number is not asked here.</summary>
    public static BirthdayAgeSex? GetBirthdayAgeSex(string? number)
    {
        var (date, sequence) = number?.Length switch
        {
            IdentityNumber.Length => (number[6..14], number[14..17]),
            IdentityNumber.OldLength => ("19" + number[6..12], number[12..15]),
            _ => ("", ""),
        };
        if (!IdentityNumber.TryParse(date, out var birthday) || !sequence.All(char.IsAsciiDigit)) return null;
        return new(birthday.ToString(DateFormat, CultureInfo.InvariantCulture), AgeOf(birthday), (sequence[^1] - '0') % 2 == 1 ? "男" : "女");
    }

    /// <exception cref="FormatException">The text is no day.</exception>
    public static int CalculateAge(string birthday) => AgeOf(DateOnly.ParseExact(birthday, DateFormat, CultureInfo.InvariantCulture));

    /// <summary>Takes the player's age from the number in his account; one that cannot be read changes nothing.</summary>
    public static void LocalValidateIdentity(UserAccount account)
    {
        if (GetBirthdayAgeSex(account.IdCard) is { } person) account.AgeRange = UserAccount.ParseAgeLevel(person.Age);
        QuarnAntiAddictionPopupManager.Instance.CloseIndicator();
    }

    static int AgeOf(DateOnly birthday) => IdentityNumber.AgeOn(DateOnly.FromDateTime(TimerHelper.GetNowTime()), birthday);
}

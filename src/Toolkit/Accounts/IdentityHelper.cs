/*
 * Passes each question straight to IdentityChecker, so a rule changed there holds here too,
 * including the -1 from GetAge for an unreadable number.
 */
namespace Quarn.CNUser;

/// <summary>Other names for <see cref="IdentityChecker"/>.</summary>
public static class IdentityHelper
{
    public static bool IsValidPhoneNumber(string? number) => IdentityChecker.CheckPhoneNumber(number);
    public static bool IsRealName(string? name) => IdentityChecker.CheckRealName(name);
    public static bool IsValidIdCard(string? number) => IdentityChecker.CheckId(number);
    public static int GetAge(string? number) => IdentityChecker.GetAge(number);
}

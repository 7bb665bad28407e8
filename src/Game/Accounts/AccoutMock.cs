using System.Security.Cryptography;

namespace Quarn.CNUser;

/// <summary>Makes accounts up: for trying things out, and names and passwords for players who want none of their own.</summary>
public static class AccoutMock
{
    const string Letters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

    public static string randomAccount(int length) => randomstring(length);

    /// <summary>No letter stands in it twice, so there are at most 62.</summary>
    public static string randomstring(int length)
    {
        char[] letters = [.. Letters];
        RandomNumberGenerator.Shuffle(letters.AsSpan());
        return new(letters, 0, Math.Min(length, letters.Length));
    }
}

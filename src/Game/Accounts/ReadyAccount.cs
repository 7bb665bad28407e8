using System.Security.Cryptography;

namespace Quarn.CNUser;

/// <summary>An adult who has signed in on this device before. Tests, tours and measurements play with him, so that nothing asks who they are.</summary>
public static class ReadyAccount
{
    /// <summary>Puts him on the disk, unless somebody is there already.</summary>
    /// <returns>His token, for the server to know.</returns>
    public static string Prepare()
    {
        if (FileSaveLoad.LoadAccount() is { AccessToken: not "" } known) return known.AccessToken;
        string token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
        FileSaveLoad.SaveAccount(new() { LoginChannel = UserAccount.ChannelTraditional, AccessToken = token, AgeRange = UserAccount.AgeLevel.Adult });
        return token;
    }
}

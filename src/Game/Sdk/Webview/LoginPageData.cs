using Quarn.CNUser;

namespace Quarn.WebView;

// What the game tells the sign-in page, and what comes back to it, as JSON.

/// <param name="loginSelect">The known accounts, by channel.</param>
/// <param name="showChannels">The ways to sign in that are offered.</param>
/// <param name="isAgree">The user agreement is accepted.</param>
public sealed record ChooseData(IReadOnlyDictionary<string, List<WebviewUserData>> loginSelect, string[] showChannels, int messagesNumber, bool isAgree, int channelId,
    string versionName, string versionCode, string packageName, int os);

/// <summary>A code was asked for.</summary>
/// <param name="code">0 = it was sent; -2 = the player has to send <paramref name="targetCode"/> to <paramref name="targetPhone"/> himself; -1 = it failed.</param>
/// <param name="leftcount">How many more the service sends today.</param>
public sealed record SendedUserSMSResult(int code, string? phone, int leftcount, string? targetPhone, string? targetCode)
{
    public const int Sent = 0, Failed = -1, NoFreeCodes = -2;
}

public sealed record NotInstallApp(string msg);

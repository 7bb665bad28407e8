namespace Quarn.CNUser;

/// <summary>An account of the account service as this device knows it. Stored as a whole; the file is encrypted.</summary>
public sealed partial class UserAccount
{
    // The ways to sign in, as the account service calls them. One more is a build setting: the chat app.
    public const string ChannelTapTap = "taptap", ChannelQQ = "qq", ChannelAppleId = "appleid", ChannelPhone = "phone",
        ChannelTraditional = "traditional";

    /// <summary>Proves to the services who plays. Never to be logged.</summary>
    public string AccessToken { get; set; } = "";

    public string RefreshToken { get; set; } = "";
    public string UID { get; set; } = "";
    public string UnionId { get; set; } = "";

    /// <summary>As a file time; 0 before the first login.</summary>
    public long LoginTime { get; set; }

    public string NickName { get; set; } = "";
    public UserLoginState LoginState { get; set; }
    public GameLevel Level { get; set; }
    public string PhoneNumber { get; set; } = "";

    /// <summary>Only of an account that the game has made up for the player.</summary>
    public string Password { get; set; } = "";

    // What the player has entered to show his age.
    public string RealName { get; set; } = "";
    public string IdCard { get; set; } = "";

    public string LoginChannel { get; set; } = "";
    public AgeLevel AgeRange { get; set; }

    // Null until there is something to count.
    public UserGachaData? Gacha { get; set; }
    public UserExpenseData? IAP { get; set; }
    public UserOnlineData? Online { get; set; }

    public void SaveLoginTime() => LoginTime = Time.Clock.GetUtcNow().ToFileTime();

    /// <param name="money">In hundredths of a yuan.</param>
    public void AddIap(double money) => (IAP ??= new()).Add(money);

    public void AddOnline(int seconds) => (Online ??= new()).Add(seconds);

    /// <summary>The account service knows it better. In hundredths of a yuan.</summary>
    public void ResetExpense(long total, long monthly, long today)
    {
        (IAP ??= new()).Refresh();
        (IAP.Total, IAP.Monthly, IAP.Daily) = (total, monthly, today);
    }

    public void ResetOnline(int totalSeconds, int todaySeconds)
    {
        (Online ??= new()).Refresh();
        (Online.Total, Online.Today) = (totalSeconds, todaySeconds);
    }

    public override string ToString() => $"{UID} {NickName} {LoginChannel} {AgeRange}";
}

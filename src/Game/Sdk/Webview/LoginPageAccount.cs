/*
 * Fills one row of the known accounts with channel picture, name, last login and two buttons. The
 * row decides nothing itself: both buttons hand the account to the callbacks given to Show.
 */
using Quarn.CNUser;

namespace Quarn.WebView;

/// <summary>Somebody who has played here before.</summary>
public sealed class LoginPageAccount : Component
{
    public Image Channel = null!;
    public Text Name = null!, Time = null!;
    public ButtonCtrl login = null!, deleteRecord = null!;

    /// <param name="isNewest">He is probably here again.</param>
    public void Show(WebviewUserData account, bool isNewest, Action<WebviewUserData> onLogin, Action<WebviewUserData> onForget)
    {
        Channel.Sprite = Sprites.Get(account.type switch
        {
            UserAccount.ChannelPhone => "ui/Start_Phone",
            UserAccount.ChannelQQ => "ui/Start_Social",
            _ when account.type == BuildSettings.ChatAppChannel => "ui/Start_Chat",
            _ => "ui/Start_Device",
        });
        Name.Value = account.name != "" ? account.name : account.id;
        // logintime is a Windows file time, in steps of 100 nanoseconds since 1601; FromFileTime
        // turns it into local time, so HH:mm is the player's clock.
        var last = DateTimeOffset.FromFileTime(account.logintime);
        Time.Value = $"{LanguageManager.Instance.FormatDate(last.ToUnixTimeSeconds())} {last:HH:mm}";
        login.Get<Image>()!.Sprite = Sprites.Get(isNewest ? "ui/ButtonSmall_Orange" : "ui/ButtonSmall_Blue");
        // Assigned rather than added, so a row shown again acts for its latest account.
        login.onClick = () => onLogin(account);
        deleteRecord.onClick = () => onForget(account);
        // Nobody could find the account of this computer again.
        deleteRecord.Node.Active = account.type != UserAccount.ChannelTraditional;
    }
}

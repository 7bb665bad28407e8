using Quarn.CNUser;

namespace Brimwold;

// What the platform knows of device and store, and what the player has agreed to.
public sealed partial class SdkRelay
{
    const string AgreeChannelKey = "USER_AGREE_GAME_CHANNEL", AgreeUserKey = "USER_AGREE_USER", FirstOpenKey = "KEY_FIRST_OPEN", VerifyingAgeKey = "KEY_VERIFYING_AGE";

    // Empty until they are refreshed.
    public string Imei { get; private set; } = "";
    public string Oaid { get; private set; } = "";

    public bool isFirstAgree => PlatformBridge.GetBool("IS_FIRST_OPEN");

    public static bool IsUserAgreeChannelAgreement { get => Prefs.GetText(AgreeChannelKey) == bool.TrueString; set => Prefs.SetText(AgreeChannelKey, $"{value}"); }
    public static bool IsUserAgreeUserAgreement { get => Prefs.GetText(AgreeUserKey) == bool.TrueString; set => Prefs.SetText(AgreeUserKey, $"{value}"); }

    /// <summary>The player was asked before.</summary>
    public static bool HasUserAgreementData => Prefs.Has(AgreeUserKey);

    public static int IsFirstOpen { get => Prefs.GetInt(FirstOpenKey); set => Prefs.SetInt(FirstOpenKey, value); }

    /// <summary>A <see cref="UserAccount.AgeLevel"/>; -1 as long as nobody has signed in.</summary>
    public static int VerifyingAge { get => Prefs.GetInt(VerifyingAgeKey, -1); set => Prefs.SetInt(VerifyingAgeKey, value); }

    public void RefreshDeviceIds() => (Imei, Oaid) = (PlatformBridge.GetString("imei"), PlatformBridge.GetString("oaid"));

    public string GetVersionName() => PlatformBridge.GetString("VersionName");
    public int GetVersionCode() => PlatformBridge.GetInt("VersionCode");

    /// <summary>An <see cref="EnumPlatformType"/>.</summary>
    public int GetPlatformType() => PlatformBridge.GetInt("PlatformType");
    public string GetOfficalStoreName() => PlatformBridge.GetString("AF_STORE");
    public int GetOfficalStoreId() => PlatformBridge.GetInt("STORE_ID");
}

using Quarn.CNUser;

namespace Brimwold;

// What the platform knows of the device, and what the player has agreed to.
public sealed partial class SdkRelay
{
    const string AgreeKey = "USER_AGREE_USER", FirstOpenKey = "KEY_FIRST_OPEN", VerifyingAgeKey = "KEY_VERIFYING_AGE";

    /// <summary>By which advertisers know the device; empty until it is refreshed.</summary>
    public string Oaid { get; private set; } = "";

    /// <summary>Number of a phone; empty where there is none.</summary>
    public string Imei { get; private set; } = "";

    public static bool IsUserAgreeUserAgreement { get => Prefs.GetText(AgreeKey) == bool.TrueString; set => Prefs.SetText(AgreeKey, $"{value}"); }

    /// <summary>The player was asked before.</summary>
    public static bool HasUserAgreementData => Prefs.Has(AgreeKey);

    /// <summary>1 when the first start was reported, or was long ago.</summary>
    public static int IsFirstOpen { get => Prefs.GetInt(FirstOpenKey); set => Prefs.SetInt(FirstOpenKey, value); }

    /// <summary>A <see cref="UserAccount.AgeLevel"/>; -1 as long as nobody has signed in.</summary>
    public static int VerifyingAge { get => Prefs.GetInt(VerifyingAgeKey, -1); set => Prefs.SetInt(VerifyingAgeKey, value); }

    public void RefreshDeviceIds() => (Imei, Oaid) = (PlatformBridge.GetString("imei"), PlatformBridge.GetString("oaid"));
    public string GetVersionName() => PlatformBridge.GetString("VersionName");
    public int GetVersionCode() => PlatformBridge.GetInt("VersionCode");

    /// <summary>An <see cref="EnumPlatformType"/>.</summary>
    public int GetPlatformType() => PlatformBridge.GetInt("PlatformType");

    // The store from which the game came.
    public string GetOfficalStoreName() => PlatformBridge.GetString("AF_STORE");
    public int GetOfficalStoreId() => PlatformBridge.GetInt("STORE_ID");
}

using Quarn.CNUser;

namespace Brimwold;

// What the platform knows of the device, and what the player has agreed to.
public sealed partial class SdkRelay
{
    const string AgreeKey = "USER_AGREE_USER", VerifyingAgeKey = "KEY_VERIFYING_AGE";

    /// <summary>By which advertisers know the device; empty until it is refreshed.</summary>
    public string Oaid { get; private set; } = "";

    public static bool IsUserAgreeUserAgreement { get => Prefs.GetText(AgreeKey) == bool.TrueString; set => Prefs.SetText(AgreeKey, $"{value}"); }

    /// <summary>The player was asked before.</summary>
    public static bool HasUserAgreementData => Prefs.Has(AgreeKey);

    /// <summary>A <see cref="UserAccount.AgeLevel"/>; -1 as long as nobody has signed in.</summary>
    public static int VerifyingAge { get => Prefs.GetInt(VerifyingAgeKey, -1); set => Prefs.SetInt(VerifyingAgeKey, value); }

    public void RefreshDeviceIds() => Oaid = PlatformBridge.GetString("oaid");
    public string GetVersionName() => PlatformBridge.GetString("VersionName");
    public int GetVersionCode() => PlatformBridge.GetInt("VersionCode");

    /// <summary>An <see cref="EnumPlatformType"/>.</summary>
    public int GetPlatformType() => PlatformBridge.GetInt("PlatformType");
}

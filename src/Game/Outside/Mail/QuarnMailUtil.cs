using Quarn.Mail;

namespace QuarnSDK.QuarnMail;

/// <summary>What the mail service has to know of the channel through which the game came.</summary>
public static partial class QuarnMailUtil
{
    const int Android = 2;

    public static void InitMailExtraParameter() => Tell((int)PlatformHelper.GetPlatformType());

    /// <summary>The makers' own channels differ in their settings by the store that handed out the game.</summary>
    public static void InitCloudConfigExtraParameter() => Tell(PlatformHelper.IsOffical() ? SdkRelay.Instance.GetOfficalStoreId() : (int)PlatformHelper.GetPlatformType());

    static void Tell(int channelId)
    {
        MailManager.SetCustomField("os", Android);
        MailManager.SetCustomField("channelId", channelId);
    }
}

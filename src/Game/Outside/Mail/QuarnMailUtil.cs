using Quarn.Mail;

namespace QuarnSDK.QuarnMail;

/// <summary>What the mail service has to know of the channel through which the game came.</summary>
public static partial class QuarnMailUtil
{
    const int Android = 2;

    public static void InitCloudConfigExtraParameter()
    {
        MailManager.SetCustomField("os", Android);
        MailManager.SetCustomField("channelId", (int)PlatformHelper.GetPlatformType());
    }
}

namespace Brimwold;

/// <summary>The mail of the player.</summary>
public sealed partial class QuarnMailManager : CInstance<QuarnMailManager>
{
    /// <summary>Where the mail service is.</summary>
    public static string GetMailUrl() =>
        FeatureSwitches.IsDebug && PlayerPrefsManager.Instance.GetDebugMailUrl() is not "" and var chosen ? chosen : BuildSettings.MailServerUrl;

    /// <summary>Mails that are new or still hold something.</summary>
    public int GetRedDotCount() => 0;
}

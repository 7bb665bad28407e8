/*
 * Shows the privacy texts with links to the policy, and records the player's consent when he
 * agrees. Start sets texts and buttons; OnAgree does the rest and raises Agreed.
 */
namespace Brimwold;

/// <summary>What becomes of the player's data; he agrees, and it is gone.</summary>
public sealed class GDPR_Root : Component
{
    public Text GdprTitle = null!, GdprContent = null!, GdprDesc1 = null!, GdprDesc2 = null!, GdprAgree = null!;
    public ButtonCtrl AgreeBtn = null!, GdprDescBtn1 = null!, GdprDescBtn2 = null!;

    public event Action? Agreed;

    protected override void Start()
    {
        (GdprTitle.Key, GdprContent.Key, GdprDesc1.Key, GdprDesc2.Key, GdprAgree.Key) = ("GDPR_Title", "GDPR_Content", "GDPR_Desc1", "GDPR_Desc2", "Text_Agree");
        GdprDescBtn1.onClick = GdprDescBtn2.onClick = static () => GameUtils.UI.OpenWebView(Const.Url.PrivacyPolicy_Url);
        AgreeBtn.onClick = OnAgree;
    }

    void OnAgree()
    {
        // The answer is stored and passed to the ads before Agreed is raised, so listeners that
        // close the window find both done.
        PlayerPrefsManager.Instance.IfShowGdpr.SetValue(true);
        AdsRequestHelper.GrantGDPRConsent();
        Node.Active = false;
        Agreed?.Invoke();
    }
}

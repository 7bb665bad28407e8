/*
 * Links the invitation panel to ShareLinkManager, which supplies the number of gems and hears of a
 * tap on the invite button. The number is written at each showing, the words in OnLanguageChange.
 * The close button and the mask both close the panel.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Asks the player to invite others, and tells what he gets for it.</summary>
public sealed class ShareLinkPanelCtrl : UIBase
{
    public Text TitleText = null!, GemCount = null!, DescText = null!, InviteBtnText = null!;
    public ButtonCtrl InviteBtn = null!, CloseBtn = null!, CloseMask = null!;

    public override void OnInit()
    {
        CloseBtn.onClick = CloseMask.onClick = CloseSelf;
        InviteBtn.onClick = ShareLinkManager.Instance.OnShared;
    }

    public override void OnShow() => GemCount.Value = $"{ShareLinkManager.Instance.RewardGems}";

    public override void OnLanguageChange()
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage("ShareLinkPanel_Title");
        DescText.Value = MultiLanguageAssistant.GetLanguage("ShareLinkPanel_Desc");
        InviteBtnText.Value = MultiLanguageAssistant.GetLanguage("ShareLinkPanel_ShareBtn");
    }
}

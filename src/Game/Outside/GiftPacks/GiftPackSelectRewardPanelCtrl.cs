using Brimwold.UI;

namespace Brimwold;

/// <summary>Lets the player choose one thing out of a pack. No pack offers anything here as yet, and it says so.</summary>
public sealed class GiftPackSelectRewardPanelCtrl : UIBase
{
    public Text TitleText = null!, TipsText = null!, ConfirmText = null!;
    public ButtonCtrl CloseButton = null!;

    /// <summary>What he has chosen.</summary>
    public RewardItemCtrl SelectedItemCtrl = null!;

    /// <summary>Around it: all that can be chosen, and the button that gives it.</summary>
    public Node Choices = null!;

    public override void OnInit() => CloseButton.onClick = CloseSelf;
    public override void OnShow() => Choices.Active = false;

    public override void OnLanguageChange()
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage("GiftPackSelectRewardUIPanel_Title");
        TipsText.Value = MultiLanguageAssistant.GetLanguage(Choices.Active ? "GiftPackSelectRewardUIPanel_Desc" : "GiftPackSelectRewardUIPanel_None");
        ConfirmText.Value = MultiLanguageAssistant.GetLanguage("EquipInvestReward_GetBtn");
    }
}

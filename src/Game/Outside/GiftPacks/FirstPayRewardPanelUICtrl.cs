/*
 * Lists the rewards held by FirstPayRewardManager and offers one button with two uses: claim the
 * present, or go to the shop. CanReceiveFirstPayReward decides both the label, in
 * OnLanguageChange, and the action, in OnClickConfirm, so the two have to ask the same question.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Shows the present for the first purchase, and gives it to whoever has bought something.</summary>
public sealed class FirstPayRewardPanelUICtrl : UIBase
{
    public Text TitleText = null!, ContentText = null!, ContentText2 = null!, ConfirmBtnText = null!;
    public ButtonCtrl Button_Mask = null!, CloseBtn = null!, ConfirmBtn = null!;

    /// <summary>The rewards, and the place of one with its cell.</summary>
    public Node RewardRoot = null!, RewardOne = null!;

    static FirstPayRewardManager Present => FirstPayRewardManager.Instance;

    public override void OnInit()
    {
        Button_Mask.onClick = CloseBtn.onClick = CloseSelf;
        ConfirmBtn.onClick = OnClickConfirm;
    }

    /// <summary>
    /// One place is copied for each reward, so both lists that go to Fill have the same length and
    /// order.
    /// </summary>
    public override void OnShow() => RewardCells.Fill([.. Present.Rewards.Select(_ => AddCell())], Present.Rewards);

    public override void OnLanguageChange()
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage("FirstPayReward_Title");
        ContentText.Value = MultiLanguageAssistant.GetLanguage("FirstPayReward_Desc");
        ContentText2.Value = MultiLanguageAssistant.GetLanguage("FirstPayReward_Value");
        ConfirmBtnText.Value = MultiLanguageAssistant.GetLanguage(Present.CanReceiveFirstPayReward() ? "FirstPayReward_ClaimReward" : "FirstPayReward_GoToShop");
    }

    RewardItemCtrl AddCell()
    {
        var place = RewardOne.Copy(RewardRoot);
        place.Active = true;
        // The cell sits below the copied place, not on it.
        return place.GetBelow<RewardItemCtrl>()!;
    }

    void OnClickConfirm()
    {
        if (Present.CanReceiveFirstPayReward())
        {
            // Closing is left to the success callback, so the window stays open until the server
            // has answered.
            Present.RequestShopReceiveFirstPayGift(CloseSelf);
            return;
        }
        CloseSelf();
        QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eShop);
    }
}

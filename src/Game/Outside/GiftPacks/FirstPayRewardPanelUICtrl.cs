using Brimwold.UI;

namespace Brimwold;

/// <summary>Shows the present for the first purchase, and gives it to whoever has bought something.</summary>
public sealed class FirstPayRewardPanelUICtrl : UIBase
{
    public Text TitleText = null!, ContentText = null!, ContentText2 = null!, ConfirmBtnText = null!;
    public ButtonCtrl Button_Mask = null!, CloseBtn = null!, ConfirmBtn = null!;

    /// <summary>The rewards, and the pattern of one, which tells how wide they are.</summary>
    public Node RewardRoot = null!;
    public Box RewardOne = null!;

    static FirstPayRewardManager Present => FirstPayRewardManager.Instance;

    public override void OnInit()
    {
        Button_Mask.onClick = CloseBtn.onClick = CloseSelf;
        ConfirmBtn.onClick = OnClickConfirm;
    }

    public override void OnShow()
    {
        for (int i = 0; i < Present.Rewards.Count; i++)
        {
            var place = RewardOne.Node.Copy(RewardRoot);
            place.Active = true;
            place.Box!.AnchoredPosition = new((i - (Present.Rewards.Count - 1) / 2f) * RewardOne.Width, 0);
            var cell = place.AllBelow<RewardItemCtrl>().First();
            cell.SetData(Present.Rewards[i]);
            cell.OnClickAction = RewardItemCtrl.ShowInfo;
        }
    }

    public override void OnLanguageChange()
    {
        var language = LanguageManager.Instance;
        TitleText.Value = language.GetLanguageByTID("FirstPayReward_Title");
        ContentText.Value = language.GetLanguageByTID("FirstPayReward_Desc");
        ContentText2.Value = language.GetLanguageByTID("FirstPayReward_Value");
        ConfirmBtnText.Value = language.GetLanguageByTID(Present.CanReceiveFirstPayReward() ? "FirstPayReward_ClaimReward" : "FirstPayReward_GoToShop");
    }

    void OnClickConfirm()
    {
        if (Present.CanReceiveFirstPayReward())
        {
            Present.RequestShopReceiveFirstPayGift(CloseSelf);
            return;
        }
        CloseSelf();
        QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eShop);
    }
}

namespace Brimwold;

// The same box once more.
public sealed partial class OpenRewardBoxPanel
{
    public ButtonCtrl buttonAgain = null!, buttonKeySmall = null!, buttonKeyBig = null!;
    public GoldTextCtrl TextPrice = null!, TextKeySmallCount = null!, TextKeyBigCount = null!;
    public Text TextRemainCount = null!;

    ShopBox? Again => _openParam.again is { } box ? ShopBox.Of(box) : null;

    void BindAgainButtons()
    {
        buttonAgain.onClick = buttonKeySmall.onClick = buttonKeyBig.onClick = OpenAgain;
        RefreshAgainButtons(false);
    }

    /// <summary>Keys are taken before diamonds.</summary>
    void RefreshAgainButtons(bool show)
    {
        buttonAgain.Node.Active = buttonKeySmall.Node.Active = buttonKeyBig.Node.Active = false;
        if (!show || _showIndex < rewardList.Count || Again is not { } box) return;
        if (box.HasKeys)
        {
            (box.IsSmall ? TextKeySmallCount : TextKeyBigCount).SetKeyValue(box.Keys, box.Draws);
            (box.IsSmall ? buttonKeySmall : buttonKeyBig).Node.Active = true;
            return;
        }
        TextPrice.SetValue(box.Diamonds);
        TextRemainCount.Value = box.TellTimes();
        TextRemainCount.Node.Active = TextRemainCount.Value != "";
        buttonAgain.Node.Active = Currency.GetDiamond() >= box.Diamonds;
    }

    /// <summary>Without a box the pieces stay, and nothing is offered any more.</summary>
    void OpenAgain()
    {
        if (IsSurprised) return;
        RefreshAgainButtons(false);
        BoxDraw.Buy(Again!);
    }
}

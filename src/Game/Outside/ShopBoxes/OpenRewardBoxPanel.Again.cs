namespace Brimwold;

// The same box once more.
public sealed partial class OpenRewardBoxPanel
{
    public ButtonCtrl buttonAgain = null!, buttonKeySmall = null!, buttonKeyBig = null!;
    public GoldTextCtrl TextPrice = null!, TextKeySmallCount = null!, TextKeyBigCount = null!;
    public Text TextRemainCount = null!;

    /// <summary>To this one he came while it was there. Whoever only taps on where it has come wants to go on, however calm he is.</summary>
    ButtonCtrl? _meant;

    ShopBox? Again => _openParam.again is { } box ? ShopBox.Of(box) : null;

    void BindAgainButtons()
    {
        foreach (var button in (ButtonCtrl[])[buttonAgain, buttonKeySmall, buttonKeyBig]) button.onClick = () => OpenAgain(button);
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
    void OpenAgain(ButtonCtrl button)
    {
        if (!Input.TapsOn) _meant = button;
        if (IsSurprised) return;
        if (button != _meant)
        {
            if (ContinueBtn.Node.Active) OnClickContinue();
            return;
        }
        // Whoever opens one piece after the other with it knows what he does; through several he taps on.
        if (rewardList.Count > 1) _meant = null;
        RefreshAgainButtons(false);
        BoxDraw.Buy(Again!);
    }
}

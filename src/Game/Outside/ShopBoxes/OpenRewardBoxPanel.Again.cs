using Proto.Shop;

namespace Brimwold;

// The same box once more.
public sealed partial class OpenRewardBoxPanel
{
    /// <summary>What a box costs.</summary>
    /// <param name="Times">Its number where the draws of a day are asked for.</param>
    readonly record struct Price(ShopBoxType Box, int Diamonds, int Keys, int Times);

    static readonly Price Small = new(ShopBoxType.eSmallBox, 80, 1, 1), Large = new(ShopBoxType.eLargeBox, 300, 1, 2), Ten = new(ShopBoxType.eTenBox, 2680, 10, 3);

    public ButtonCtrl buttonAgain = null!, buttonKeySmall = null!, buttonKeyBig = null!;
    public GoldTextCtrl TextPrice = null!, TextKeySmallCount = null!, TextKeyBigCount = null!;
    public Text TextRemainCount = null!;

    bool _canRequestOpenBox = true;

    Price Again => _openParam.kind == OpenBoxKind.eSmallBox ? Small : rewardList.Count == 10 ? Ten : Large;

    void BindAgainButtons()
    {
        buttonAgain.onClick = () => OpenAgain(ShopBoxCostType.eDiamond);
        buttonKeySmall.onClick = buttonKeyBig.onClick = () => OpenAgain(ShopBoxCostType.eKey);
        RefreshAgainButtons(false);
    }

    /// <summary>Keys are taken before diamonds.</summary>
    void RefreshAgainButtons(bool show)
    {
        buttonAgain.Node.Active = buttonKeySmall.Node.Active = buttonKeyBig.Node.Active = false;
        if (!show || _showIndex < rewardList.Count || QevGame.User?.Info is not { } info) return;
        bool isSmall = _openParam.kind == OpenBoxKind.eSmallBox;
        int keys = isSmall ? info.Item6Count : info.Item7Count;
        if (keys >= Again.Keys)
        {
            (isSmall ? TextKeySmallCount : TextKeyBigCount).SetKeyValue(keys, Again.Keys);
            (isSmall ? buttonKeySmall : buttonKeyBig).Node.Active = true;
            return;
        }
        TextPrice.SetValue(Again.Diamonds);
        var shop = ShopDataManager.Instance;
        TextRemainCount.Value = LanguageManager.Instance.GetLanguageByTID("MainUI_Shop_DailyRemainTimes", shop.GetBoxRemainTimes(Again.Times), shop.GetBoxMaxTimes(Again.Times));
        buttonAgain.Node.Active = info.Diamond >= Again.Diamonds;
    }

    void OpenAgain(ShopBoxCostType costType)
    {
        if (IsSurprised) return;
        RefreshAgainButtons(false);
        RequestOpenBox(Again.Box, costType);
    }

    void RequestOpenBox(ShopBoxType boxType, ShopBoxCostType costType)
    {
        if (!_canRequestOpenBox)
        {
            GLog.Log("ShopDiamondBoxBase  ifRequestOpenBox  = {0}", _canRequestOpenBox);
            return;
        }
        _canRequestOpenBox = false;
        var analytics = QevGame.Sdk.Analytics;
        analytics?.SetShopBoxType(boxType);
        analytics?.SetShopCostType(costType);
        NetworkManager.RequestShopOpenBox((int)boxType, (int)costType, answer =>
        {
            _canRequestOpenBox = true;
            analytics?.SetDropItems(answer.CommonData);
            analytics?.Track_Open_Box(SdkAnalytics.Const_Success, "");
            ShowAgain(answer);
        }, error =>
        {
            _canRequestOpenBox = true;
            analytics?.Track_Open_Box(SdkAnalytics.Const_Fail, error.Response == null ? SdkAnalytics.Const_Null : $"{error.Code}");
            GLog.LogError("RequestShopOpenBox == Error");
        });
    }

    void ShowAgain(ShopOpenBoxResponse answer)
    {
        ShopDataManager.Instance.UpdateByOpenBoxResponse(answer);
        QevGame.Event.PushEvent(EventType.UIMain_UpdateRedNode);
        // The player may have left before the answer came; what he drew is his all the same.
        if (IsOpen)
        {
            SetData(OpenBoxParam.From(_openParam.kind, answer.CommonData.Reward));
            OnShow();
            OnLanguageChange();
        }
        QevGame.Event.PushEvent(EventType.UIShop_UpdateDiamondBoxAll);
    }
}

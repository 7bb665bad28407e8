using Brimwold.UI;

namespace Brimwold;

/// <summary>The packs of a period, and the time until the next ones.</summary>
public sealed class MonthGiftPackUICtrl : Component
{
    public Text TitleText = null!, TitleText1 = null!, TimeCountTitle = null!;
    public TimeCountDownCtrl TimeCtrl = null!;
    public Node ScrollViewRootRect = null!;
    public MonthGiftPackUIPageCtrl GiftPackUICtrl = null!;

    /// <summary>On a page without packs.</summary>
    public ButtonCtrl ShopBtn = null!;

    /// <summary>Thanks for days with a purchase; not every page has them.</summary>
    public DayChargeRewardCtrl? dayChargeRewardCtrl;

    DailyGiftPackData? _data;

    /// <summary>Hidden while the packs are fetched.</summary>
    public void SetShow(bool shown)
    {
        ScrollViewRootRect.Active = TimeCtrl.Node.Active = shown;
        if (dayChargeRewardCtrl.Alive()) dayChargeRewardCtrl.Node.Active = shown && MonthGiftPackManager.IsChargeDaysRewardOpen;
        RefreshTime();
    }

    public void SetData(GiftPackPeriod period, DailyGiftPackData data)
    {
        _data = data;
        GiftPackUICtrl.SetData(period, data);
        if (dayChargeRewardCtrl.Alive()) dayChargeRewardCtrl.SetData(data);
        RefreshTime();
    }

    public void LanguageChange(GiftPackPeriod period)
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage($"GiftPackTitle_{period}");
        TitleText1.Value = MultiLanguageAssistant.GetLanguage("GiftPackTime_Count_Down");
        TimeCountTitle.Value = MultiLanguageAssistant.GetLanguage("ShopUI_DailyStoreTimeTitle", "");
    }

    // A clock stands still while it is hidden.
    protected override void OnEnable() => RefreshTime();

    void RefreshTime()
    {
        if (_data != null && TimeCtrl.IsOn) TimeCtrl.ShowTimeCountDown(_data.endTime, OnTimeOver);
    }

    /// <summary>Again and again, until there are others.</summary>
    void OnTimeOver()
    {
        MonthGiftPackManager.Instance.EndTimeRequest();
        RefreshTime();
    }
}

/*
 * Adds an advert button to a diamond box. A tap asks for an advert at Placement, whose callback
 * has BoxDraw open the box at advert cost. UpdateUI derives countdown, button, red dot and gray
 * from the time in Info, so it must run repeatedly to stay current.
 */
using Qev.UI;

namespace Brimwold.UI;

/// <summary>A box that also opens for adverts, with a long pause between two of them.</summary>
public abstract class ShopAdvertBoxBase : ShopDiamondBoxBase
{
    public ButtonCtrl AdBtn = null!;
    public Text Text_FreeTime = null!;
    public RedNodeCtrl RedDotCtrl_Ad = null!;
    public GrayChildColor m_adGray = null!;

    private protected abstract AdPlacement Placement { get; }
    private protected abstract ShopDiamondBoxInfo Info { get; }

    /// <summary>In China the button is there only while an advert can be shown.</summary>
    protected virtual bool HidesAdvert => false;

    /// <summary>None is left today.</summary>
    protected bool HasNoAdvert => AdsPlatformHelper.IfAdsShowOff(Placement);

    public override void OnInit()
    {
        base.OnInit();
        RedDotCtrl_Ad.SetType(RedNodeType.eWarning);
        AdBtn.onClick = () =>
        {
            var analytics = QevGame.Sdk.Analytics;
            analytics?.SetShopBoxType(Box.Type);
            // When Watch returns false, the failure is reported under the box type set just
            // before.
            if (!AdsPlatformHelper.Watch(Placement, () => BoxDraw.RequestOpenBox(Box, ShopBoxCostType.eAd))) analytics?.Track_Open_Box(SdkAnalytics.Const_Fail, SdkAnalytics.Const_Ad_Not_Ready);
        };
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        // Seconds still to wait: a TimeStamp of 1000 at clock 940 gives 60 and shows the
        // countdown; from 1000 on it is hidden.
        long wait = (long)Info.TimeStamp - GameUtils.TimeMgr.FakeServeUTC;
        bool isReady = ShopDataManager.Instance.CanOpenBoxByAd(Box.Type);
        Text_FreeTime.Node.Active = wait > 0;
        if (wait > 0) Text_FreeTime.Value = MultiLanguageAssistant.GetLanguage("Time_Count_Down", LanguageManager.Instance.FormatTimeSpan(TimeSpan.FromSeconds(wait)));
        // Without HidesAdvert only the wait counts, and isReady drives just the red dot.
        AdBtn.Node.Active = HidesAdvert ? isReady : wait <= 0;
        RedDotCtrl_Ad.Value = isReady ? 1 : 0;
        m_adGray.Enabled = HidesAdvert ? HasNoAdvert : wait > 0;
    }
}

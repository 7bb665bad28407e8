/*
 * Runs the window with the Day, Week and Month pages, of which the Day page is the one that is
 * given packs. OnShow listens for changes, selects that page and requests the packs. The manager
 * stores the answer, calls back into ShowNet and then pushes the refresh event, on which
 * RefreshPages hands the data to DayPage. The receiver added in OnShow is removed in OnClose, and
 * the two must stay paired.
 */
using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>Sells the gift packs, with a page for each period. It fetches them whenever it opens.</summary>
public sealed class MonthGiftPackagePanelCtrl : UIBase
{
    const string Chosen = "UIFX_MonthGiftPack_ButtonSelected", NotChosen = "UIFX_MonthGiftPack_ButtonInit";

    public ButtonCtrl DayBtn = null!, WeekBtn = null!, MonthBtn = null!, BackBtn = null!, m_netRetryBtn = null!;

    // Each of these by period.
    public List<MonthGiftPackUICtrl> giftCtrlList = [];
    public List<Text> GiftBtnTextList = [];
    public List<Node> BtnBg = [];
    public List<RedNodeCtrl> RedCtrlList = [];
    public List<Animator> ButtonAni = [];

    /// <summary>Stands in place of the packs while they are fetched, or when that has failed.</summary>
    public Node m_netNode = null!, m_netLoading = null!, m_netRetry = null!;

    MonthGiftPackUICtrl DayPage => giftCtrlList[(int)GiftPackPeriod.Day];

    public override void OnInit()
    {
        BackBtn.onClick = CloseSelf;
        DayBtn.onClick = () => ShowGiftPack(GiftPackPeriod.Day);
        WeekBtn.onClick = () => ShowGiftPack(GiftPackPeriod.Week);
        MonthBtn.onClick = () => ShowGiftPack(GiftPackPeriod.Month);
        m_netRetryBtn.onClick = RequestGiftPackInfo;
        foreach (var page in giftCtrlList) page.ShopBtn.onClick = GoToShop;
        foreach (var red in RedCtrlList) red.SetType(RedNodeType.eWarning);
    }

    public override void OnShow()
    {
        // Comes before the request, so that the event that follows the answer finds its receiver.
        QevGame.Event.AddReceiver(EventType.RefreshMonthGiftPackagePanel, OnPacksChanged);
        QevGame.UI.ShowCurrency();
        ShowGiftPack(GiftPackPeriod.Day);
        RequestGiftPackInfo();
    }

    public override void OnLanguageChange()
    {
        // The index is cast to GiftPackPeriod and goes into the text keys, so the lists must keep
        // the order of that enum, and GiftBtnTextList must be no shorter than giftCtrlList.
        for (int i = 0; i < giftCtrlList.Count; i++)
        {
            giftCtrlList[i].LanguageChange((GiftPackPeriod)i);
            GiftBtnTextList[i].Value = MultiLanguageAssistant.GetLanguage($"GiftPackBtn_{(GiftPackPeriod)i}");
        }
        // The items write their own words and prices when they are filled, so they are filled
        // again from the stored packs.
        RefreshPages();
    }

    public override void OnClose()
    {
        QevGame.Event.RemoveReceiver(EventType.RefreshMonthGiftPackagePanel, OnPacksChanged);
        QevGame.UI.CloseCurrency();
    }

    void GoToShop()
    {
        CloseSelf();
        QevGame.Event.PushEvent(EventType.GotoShop, ShopSectionData.ChapterBox.Key);
    }

    void ShowGiftPack(GiftPackPeriod period)
    {
        for (int i = 0; i < giftCtrlList.Count; i++)
        {
            bool chosen = i == (int)period;
            BtnBg[i].Active = giftCtrlList[i].Node.Active = chosen;
            ButtonAni[i].Play(chosen ? Chosen : NotChosen);
        }
    }

    void RequestGiftPackInfo()
    {
        ShowNet(waits: true, failed: false);
        // On success the page is shown before the manager pushes its event. That order matters to
        // the clock, which MonthGiftPackUICtrl starts only while it is on.
        MonthGiftPackManager.Instance.RequestGiftPackGetInfo(_ => ShowNet(waits: false, failed: false), _ => ShowNet(waits: false, failed: true));
    }

    /// <summary>Whoever has closed the window does not see it.</summary>
    void ShowNet(bool waits, bool failed)
    {
        // A call that begins a wait goes through whatever IsOpen says, as OnShow makes one.
        if (!IsOpen && !waits) return;
        // Waiting shows the loading sign, failure shows the retry button, and with neither the
        // packs take their place.
        m_netNode.Active = waits || failed;
        (m_netLoading.Active, m_netRetry.Active) = (waits, failed);
        DayPage.SetShow(!m_netNode.Active);
    }

    void OnPacksChanged(Event evt) => RefreshPages();

    void RefreshPages()
    {
        // Until a first answer has been stored there are no packs, and the page is left alone.
        if (MonthGiftPackManager.Instance.TryGetPeriodData(GiftPackPeriod.Day, out var packs)) DayPage.SetData(GiftPackPeriod.Day, packs);
    }
}

/*
 * Shows the accrued rewards and lets the player claim them. OnShow calls Load, which hides the
 * chest until HangUpManager has stored the server's answer; Refresh then draws from the manager,
 * not from the answer itself. Two countdowns lead back to the server: the one to the next find,
 * and the one that ends the lock after a claim, whose end is kept in the player prefs. Answers can
 * arrive after closing, so the callbacks check IsOpen before they redraw or close the panel.
 */
using System.Globalization;
using Brimwold.UI;
using Proto.HangUp;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>The patrol chest: what came together while the player was away, and a look at the street.</summary>
public sealed partial class OfflineEarningsUIPanelCtrl : UIBase
{
    const string ClaimTarget = "OfflineEarningsButtonReceive";

    public Text Text_Title = null!, Text_Content = null!, Text_Time = null!, Text_IncomeGold = null!, Text_IncomeExp = null!, Text_TimeDesc = null!,
        Text_Claim = null!, Text_QuickEarnings = null!;
    public ButtonCtrl Button_Retry = null!, Button_Receive = null!, Button_QuickEarnings = null!, Button_Close = null!, Button_Mask = null!;
    public RedNodeCtrl ReceiveRedCtrl = null!, QuickEarningsRedCtrl = null!;
    public TimeCountDownCtrl ReceiveTimeCtrl = null!, ItemRefreshTimeCtrl = null!;
    public RewardItemCtrl RewardItem = null!;
    public Node RewardRoot = null!, m_offlineNode = null!, m_quickNode = null!;

    /// <summary>In place of the chest, while its content is asked for and when there is no answer.</summary>
    public Node m_netNode = null!, m_net_loading = null!, m_net_retry = null!;

    /// <summary>
    /// Kept in a field because OnClose must remove the very delegate that OnShow added; a second
    /// lambda would be another object.
    /// </summary>
    readonly EventDelegate _onQuickRefresh;

    public OfflineEarningsUIPanelCtrl() => _onQuickRefresh = _ => ShowQuick();

    static HangUpManager Patrol => HangUpManager.Instance;
    static SdkAnalytics? Analytics => QevGame.Sdk.Analytics;

    /// <summary>After a claim the chest stays locked until the next find, unless there is something in it.</summary>
    static long LockedUntil
    {
        // Text that is no number reads as 0, which lies before the present time and so means no
        // lock.
        get => long.TryParse(PlayerPrefsManager.Instance.GetOfflineReceiveTime(), CultureInfo.InvariantCulture, out long time) ? time : 0;
        set => PlayerPrefsManager.Instance.SetOfflineReceiveTime(value == 0 ? "" : value.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Finds come at even times since the patrol began.</summary>
    static long NextFind
    {
        get
        {
            long pause = OfflineEarn.GetOfflineItemEarningsTime(), begin = Patrol.HangUpTimestamp;
            // Whole pauses already past, plus one. With begin 1000, pause 600 and now 2500, 1500 /
            // 600 gives 2, so the next find is at 1000 + 3 * 600 = 2800. At exactly 2200 the
            // result is also 2800: a find that is just due counts as past. The pause must not be
            // 0, as it divides.
            return begin + ((GameUtils.TimeMgr.FakeServeUTC - begin) / pause + 1) * pause;
        }
    }

    public override void OnInit()
    {
        ReceiveRedCtrl.SetType(RedNodeType.eWarning);
        QuickEarningsRedCtrl.SetType(RedNodeType.eWarning);
        Button_Close.onClick = Button_Mask.onClick = CloseSelf;
        Button_Retry.onClick = Load;
        Button_Receive.onClick = Claim;
        Button_QuickEarnings.onClick = static () => QevGame.UI.OpenUI(WindowID.QuickEarningsUIPanel);
        Button_QuickEarnings.onDisable = static () => QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_QuickOfflineEarningsEmpty);
        m_monsterCtrl.OnInit();
    }

    public override void OnShow()
    {
        QevGame.UI.ShowCurrency();
        QevGame.Event.AddReceiver(EventType.QuickEarnings_Refresh, _onQuickRefresh);
        Load();
        ShowStreet();
        GuideManager.Instance.RegisterTarget(ClaimTarget, Button_Receive.Node);
        Analytics?.Track_Harvest(SdkAnalytics.Const_Show, "", "", 0);
    }

    public override void OnLanguageChange()
    {
        var row = Patrol.GetOfflineEarnRow();
        Text_Title.Value = MultiLanguageAssistant.GetLanguage("OfflineEarningsPanel_Title");
        Text_Content.Value = MultiLanguageAssistant.GetLanguage("OfflineEarningsPanel_Content");
        Text_QuickEarnings.Value = MultiLanguageAssistant.GetLanguage("QuickEarningsPanel_Title");
        Text_Claim.Value = MultiLanguageAssistant.GetLanguage("Btn_Task_Take");
        Text_IncomeGold.Value = MultiLanguageAssistant.GetLanguage("OfflineEarningsPanel_Time_H", row.hour_gold);
        Text_IncomeExp.Value = MultiLanguageAssistant.GetLanguage("OfflineEarningsPanel_Time_H", row.hour_exp);
        Text_TimeDesc.Value = MultiLanguageAssistant.GetLanguage("OfflineEarningsPanel_TimeDesc", Constant.idel_time_max / 3600);
        // The time line holds translated text too, so it is rebuilt at once and does not wait for
        // the next tick.
        ShowTime();
    }

    public override void OnNewDay() => ShowQuick();

    public override void OnClose()
    {
        QevGame.UI.CloseCurrency();
        QevGame.Event.RemoveReceiver(EventType.QuickEarnings_Refresh, _onQuickRefresh);
        GuideManager.Instance.UnregisterTarget(ClaimTarget);
        // Ends the walk that ShowStreet bound to this panel, so that it does not go on to Shoot
        // after closing.
        Tweens.Kill(this);
    }

    /// <summary>Asks what is in the chest, and hides it meanwhile.</summary>
    void Load()
    {
        ShowConnection(waits: true);
        Patrol.RequestHangUpGetInfo(_ =>
        {
            if (!IsOpen) return;
            m_netNode.Active = false;
            m_offlineNode.Active = true;
            Refresh();
            if (Patrol.HasRewards) GuideManager.Instance.SendGuideEvent("OfflineEarningsUIOpen");
            else GuideManager.Instance.CompleteSpecialString("OfflineEarningsFinish", true);
        }, _ =>
        {
            if (IsOpen) ShowConnection(waits: false);
        });
    }

    /// <summary>Asks again when there should be something new. Without an answer all stays as it is.</summary>
    void LoadAgain() => Patrol.RequestHangUpGetInfo(_ =>
    {
        if (IsOpen) Refresh();
    }, null);

    void ShowConnection(bool waits)
    {
        (m_netNode.Active, m_offlineNode.Active) = (true, false);
        (m_net_loading.Active, m_net_retry.Active) = (waits, !waits);
    }

    void Refresh()
    {
        ShowQuick();
        ShowTime();
        ShowClaim();
        RewardCells.Fill(RewardItem, RewardRoot, Patrol.GetAccruedRewards());
        ItemRefreshTimeCtrl.Node.Active = !Patrol.IsHangUpTimeFull;
        // When the countdown ends, LoadAgain fetches the new content and its Refresh comes back
        // here with the following find. So the countdown renews itself until the patrol is full.
        if (ItemRefreshTimeCtrl.Node.Active) ItemRefreshTimeCtrl.ShowTimeCountDown(NextFind, LoadAgain);
    }

    void ShowQuick()
    {
        m_quickNode.Active = SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.QuickOffineEarns);
        // One way of paying is enough to keep the button live. With both used up, a tap gives the
        // tip that OnInit has set.
        Button_QuickEarnings.SetEnable(Patrol.CanQuickReceive || Patrol.IsQuickAdLeft);
        QuickEarningsRedCtrl.Value = AdsPlatformHelper.TryGetAdStatus(AdPlacement.eQuickEarnings, out _) ? 1 : 0;
    }

    void ShowClaim()
    {
        long end = LockedUntil;
        bool locked = !Patrol.HasRewards && GameUtils.TimeMgr.FakeServeUTC < end;
        Button_Receive.SetEnable(!locked);
        (Text_Claim.Node.Active, ReceiveTimeCtrl.Node.Active) = (!locked, locked);
        if (locked) ReceiveTimeCtrl.ShowTimeCountDown(end, () =>
        {
            // Cleared before ShowClaim, which reads it again: if the server clock were still a
            // moment short of the end, the old value would lock the button once more.
            LockedUntil = 0;
            ShowClaim();
            LoadAgain();
        });
    }

    void Claim()
    {
        // The button is also live when the chest is empty and no lock runs; a tap then sends
        // nothing.
        if (!Patrol.HasRewards) return;
        Analytics?.Track_Harvest("CLICK_NORMAL", "", "", 0);
        Patrol.RequestHangUpReceive(OnClaimed, static error => Analytics?.Track_Harvest(SdkAnalytics.Const_Reward, SdkAnalytics.Const_Fail, HangUpManager.Reason(error), 0));
    }

    void OnClaimed(HangUpReceiveResponse answer)
    {
        Analytics?.SetDropItems(answer.CommonData);
        Analytics?.Track_Harvest(SdkAnalytics.Const_Reward, SdkAnalytics.Const_Success, "", 0);
        // The manager has already taken over the answer's timestamp, so this counts from the
        // patrol as it stands after the claim. It must be set before Refresh, whose ShowClaim
        // reads it, and it is stored even if the panel has closed meanwhile.
        LockedUntil = NextFind;
        // The claim succeeded but brought no reward data to show. The user's data is asked for
        // anew, and the panel stays open with its redrawn chest.
        if (answer.CommonData == null)
        {
            GLog.LogError("OfflineEarningsUIPanelCtrl == RequestHangUpReceive  response.CommonData == null");
            GameUtils.User.DoRequestUserGetInfo(static _ => GLog.Log("RequestUserGetInfo Success"));
            if (IsOpen) Refresh();
            return;
        }
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
        QevGame.UI.ShowCommonRewardDtos(answer.CommonData.Reward, trunk: "Patrol");
        if (IsOpen) CloseSelf();
    }
}

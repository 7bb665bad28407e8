/*
 * Draws one row of the daily missions and keeps it current. The row holds the same
 * DailyMissionItemData that DailyMissionManager updates, so on UIMainRefreshMode it can simply
 * redraw from it. In between, Update renews the countdowns and the stamina price about once a
 * second. The start button hands the mission to OnClickEvent, while buying a play is requested
 * from here.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>A daily mission: what it is, what it may bring, how often it can still be played, and the button that begins it or buys a play.</summary>
public sealed class MainDailyItemCtrl : ItemRender
{
    public Node root = null!, commingSoon = null!, lockRoot = null!, startRoot = null!, buyRoot = null!, rewardRoot = null!;
    public Text dailyName = null!, resetTime = null!, rewardDesc = null!, lockDesc = null!, startBtnLanguage = null!, battleNum = null!, BuyNum = null!;
    public Image background = null!, icon = null!, lockImage = null!;
    public DailyMissionRewardItemCtrl rewardTemp = null!;
    public RedNodeCtrl red = null!;
    public ButtonCtrl startBtn = null!, buyButton = null!;
    public GoldTextCtrl BuyPrice = null!;
    public PriceCtrl startPrice = null!;

    readonly List<Node> _rewards = [];
    /// <summary>
    /// Begins as a mission without a config, so that Update, Buy and the refresh event do nothing
    /// until real data is set.
    /// </summary>
    DailyMissionItemData _mission = new(null);
    float _sinceRefresh;

    public override void Init(int index, object data, Action<object>? click, Action<object>? use)
    {
        base.Init(index, data, click, use);
        UpdateData(data);
    }

    public override void UpdateData(object data)
    {
        base.UpdateData(data);
        (_mission, _sinceRefresh) = ((DailyMissionItemData)data, 0);
        // The entry without a config closes the list and shows nothing but commingSoon. The return
        // below keeps it from RefreshView, which needs a row of the table.
        root.Active = _mission.Config != null;
        commingSoon.Active = _mission.Config == null;
        if (_mission.Config == null) return;
        // UpdateData also runs on each refresh event, so the guide can be told more than once
        // while gold plays are left.
        if (_mission is { Config.MissionType: DailyMissionItemData.GoldMission, ChallengeCount: > 0 })
        {
            GuideManager.Instance.RegisterTarget("DailyMissionGoldStartBtn", startBtn.Node);
            GuideManager.Instance.SendGuideEvent("DailyMissionUIOpen");
        }
        RefreshView(_mission.Config);
    }

    protected override void Wake()
    {
        // Reads _mission at the moment of the tap, so a row that was given other data starts the
        // mission it shows now.
        startBtn.onClick = () => OnClickEvent?.Invoke(_mission);
        buyButton.onClick = Buy;
        QevGame.Event.AddReceiver(EventType.UIMainRefreshMode, OnMissionDataChanged);
    }

    /// <summary>
    /// Undoes the registration in Wake; otherwise the event would still reach a destroyed row.
    /// </summary>
    protected override void OnDestroy() => QevGame.Event.RemoveReceiver(EventType.UIMainRefreshMode, OnMissionDataChanged);

    protected override void Update()
    {
        _sinceRefresh += Time.Delta;
        if (_sinceRefresh <= 1 || _mission.Config == null) return;
        _sinceRefresh = 0;
        RefreshTimes();
    }

    void OnMissionDataChanged(EventDispatcher.Event _)
    {
        if (_mission.Config != null) UpdateData(_mission);
    }

    void RefreshView(DailyConfigRow row)
    {
        background.Sprite = SpriteManager.GetDailyMissionUI(row.Background);
        lockImage.Sprite = SpriteManager.GetDailyMissionUI(row.LockBg);
        icon.Sprite = SpriteManager.GetDailyMissionUI(row.Icon);
        dailyName.Value = MultiLanguageAssistant.GetLanguage(row.NameLanguageId);
        rewardDesc.Value = _mission.GetDescText();
        startBtnLanguage.Value = _mission.GetStartButtonText();
        battleNum.Value = _mission.GetChallengeCountText();
        BuyNum.Value = _mission.GetBuyCountText();
        BuyPrice.SetValue(_mission.BuyCostDiamonds);
        red.SetType(RedNodeType.eRedCount);
        // Plays that cannot be used now, because the mission is locked or closed, do not light the
        // red mark.
        red.Value = _mission.CanPlay ? _mission.ChallengeCount : 0;
        // Buying is offered when no play is left but some can be bought: 0 plays and 2 purchases
        // show the buy button. With 0 and 0 the start button stays, and tapping it tells that the
        // count is not enough.
        buyRoot.Active = _mission is { ChallengeCount: < 1, BuyCount: > 0 };
        startRoot.Active = !buyRoot.Active;
        RefreshTimes();
        RefreshRewards(row.rewardIcon);
    }

    void RefreshTimes()
    {
        // This call does more than make text: once the reset time has passed, it asks the server
        // for the new counts. The refresh each second thus carries an open window into the new
        // day, and the answer returns as UIMainRefreshMode.
        resetTime.Value = _mission.GetResetTimeText();
        lockDesc.Value = _mission.GetLockText();
        lockRoot.Active = _mission.IsClosed;
        resetTime.Node.Active = !_mission.IsClosed;
        // Stamina comes with time, and with coffee.
        startPrice.ShowPrice((int)CurrencyType.Power, _mission.CostLifeValue, Currency.GetVitality() >= _mission.CostLifeValue);
    }

    void RefreshRewards(int[] items)
    {
        // The cells are built anew on each refresh, so the old copies must go first or they would
        // pile up under rewardRoot.
        foreach (var cell in _rewards) cell.Destroy();
        _rewards.Clear();
        foreach (int item in items)
        {
            var cell = rewardTemp.Node.Copy(rewardRoot);
            cell.Active = true;
            cell.Get<DailyMissionRewardItemCtrl>()!.SetItemId(item);
            _rewards.Add(cell);
        }
    }

    void Buy()
    {
        if (_mission.Config is not { } row) return;
        // With a price of 50 and 30 diamonds, 20 are missing and the way to the shop is offered.
        // At zero or below, the purchase is sent.
        int missing = _mission.BuyCostDiamonds - Currency.GetDiamond();
        if (missing > 0) QevGame.UI.OpenMaterialNeededPop(GoToShop, missing, (int)CurrencyType.Diamond);
        else NetworkManager.MissionDailyPlayBuyCountRequest(row.ID, answer =>
        {
            DailyMissionManager.Instance.UpdateMissionData(answer.DailyPlayDto);
            // The manager takes the new counts even if this row is gone by then. It does not push
            // UIMainRefreshMode for them, so a living row redraws itself.
            if (this.Alive()) RefreshView(row);
        }, static error => GLog.LogError($"Network MissionDailyPlayBuyCountRequest Error {error.Code} {error} "));
    }

    static void GoToShop()
    {
        QevGame.UI.CloseUI(WindowID.DailyMissionPanel);
        QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eShop);
    }
}

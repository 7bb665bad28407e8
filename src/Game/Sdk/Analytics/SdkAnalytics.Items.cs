using Proto.Common;

namespace Brimwold;

// What the player gets and what it costs him.
public sealed partial class SdkAnalytics
{
    readonly List<DropItemData> _allItems = [];
    readonly AnalyticsItemsData _dropItems = new(), _getItems = new(), _costItems = new();
    int _useCoin, _useDiamond, _useDna;
    bool _getIsAd;

    /// <summary>The request whose answer is taken over, or <see cref="Mail"/>.</summary>
    public int m_get_request_id { get; private set; }
    public int m_levelupAfter { get; private set; }
    public AdPlacement m_adsShowType { get; private set; }

    public void SetGetRequestId(int value) => m_get_request_id = value;
    public void SetLevelUpAfter(int value) => m_levelupAfter = value;
    public void SetAdsShowType(AdPlacement value) => (m_adsShowType, _getIsAd) = (value, true);

    /// <summary>Whether the next reward comes from an advert.</summary>
    public bool GetIsAd() => Take(ref _getIsAd);
    public void ClearIsAd() => _getIsAd = false;

    // What the upgrade, draw or purchase at hand costs. Each value is told once.
    public void SetUseCoin(int value) => _useCoin = value;
    public void SetUseDiamond(int value) => _useDiamond = value;
    public void SetUseDNA(int value) => _useDna = value;
    public int GetUseCoin() => Take(ref _useCoin);
    public int GetUseDiamond() => Take(ref _useDiamond);
    public int GetUseDNA() => Take(ref _useDna);

    /// <summary>The goods that the next event is about.</summary>
    public void SetAllItems(CommonData? data)
    {
        _allItems.Clear();
        if (data == null) return;
        _allItems.AddRange(GameUtils.Item.ToDropItemDataList(data.Reward));
        _allItems.AddRange(data.Equipment.Select(piece => new DropItemData((int)piece.EquipId, 1)));
    }

    public void SetDropItems(CommonData? data) => _dropItems.SetDropItems(data?.Reward);

    /// <summary>What the hero has picked up in a run.</summary>
    public void SetInGameDropItems(List<DropItemData> items) => _dropItems.SetInGameDropItems(items);

    public void SetDropItemsLevelUp(CommonData? data) => _dropItems.SetDropItems(data?.UpdateUserLevel?.LevelUpReward);

    /// <summary>An answer has brought something; perhaps a new level, too.</summary>
    public void Track_Get(CommonData data)
    {
        _getItems.SetDropItems(data.Reward);
        if (!_getItems.IsValid) return;
        Send("get", _getItems.Tell(), new { source = GetOrCostSource(), product_id = m_iap_product_id, shop_id = m_iapShopId, if_ad = GetIsAd(), chapter = m_id, wave = m_wave });
        if (data.UpdateUserLevel is not { IsChange: true, LevelUpReward.Count: > 0 } level) return;
        SetDropItemsLevelUp(data);
        SetLevelUpAfter((int)(level.UserLevel?.Level ?? 0));
        Send("levelup", _dropItems.Tell(), new { level = m_levelupAfter });
    }

    public void Track_Cost(CommonData data)
    {
        _costItems.SetCostItems(data);
        if (_costItems.IsValid) Send("cost", _costItems.Tell(), new { source = GetOrCostSource(), if_ad = GetIsAd(), chapter = m_id, wave = m_wave });
    }

    public void Track_ChapterBox_Get() => Send("chapter_get", new { source = GetInGameSource(), chapter = m_id, difficulty = m_difficulty, wave = m_wave }, _dropItems.Tell());

    /// <param name="id">Of the chapter or the challenge to which the box belongs.</param>
    public void Track_ChapterBox_Get(GameMode source, int id, int wave, CommonData? data)
    {
        SetInGameSource(source);
        SetId(id);
        SetWave(wave);
        SetDropItems(data);
        Track_ChapterBox_Get();
    }

    public void Track_Ad(string step, string result, string error_code)
    {
        Send("ad", new { item_num = GetAllItems(), source = GetAdsShowType(), chapter = m_id, step, result, error_code });
        if (step == Const_Reward) ClearIsAd();
        Milestones.send_ad(step, result);
    }

    /// <param name="powers">The stamina paid for it.</param>
    public void Track_Harvest(string step, string result, string error_code, int powers) =>
        Send("harvest", new { step, result, error_code, powers, times = HangUpManager.Instance.GetQuickEarnCountLeft() }, _dropItems.Tell());

    public void Track_Carnival_Get(string step, string result, string error_code) =>
        Send("carnival_task_get", new { item_num = GetAllItems(), carnival_id = m_carnivalId, source = $"{m_carnivalGetType}", step, result, error_code });

    object[]? GetAllItems()
    {
        var told = AnalyticsItemsData.ToTGAData(_allItems);
        _allItems.Clear();
        return told;
    }
}

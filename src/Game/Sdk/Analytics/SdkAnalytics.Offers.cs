/*
 * Holds what the player is doing with the shop, purchases, stamina, talents and equipment, and
 * reports the outcome. A feature calls the setters that belong to its action and then the matching
 * Track method, which builds the event from them. Most setters just overwrite a value that stays,
 * so a note that is not set again is told again as it was. Coins, diamonds, DNA and the goods from
 * SetAllItems differ: they are emptied as an event reads them.
 */
using System.Globalization;

namespace Brimwold;

// Shop, purchases, talents and equipment: the window at hand.
public sealed partial class SdkAnalytics
{
    public ShopBoxCostType m_shopCostType { get; private set; }
    /// <summary>
    /// Starts as eInvalid, for which GetShopBoxType has no name: until a box is set, it logs a
    /// warning and gives Const_Null.
    /// </summary>
    public ShopBoxType m_shopBoxType { get; private set; } = ShopBoxType.eInvalid;
    public int m_talentId { get; private set; }
    public bool m_talentIsBig { get; private set; }
    public int m_equipLevelUpBeforeCoin { get; private set; }
    public EEquipLevelUpType m_equipLevelUpType { get; private set; }
    public int m_equipId { get; private set; }
    public int m_equipLevelAfter { get; private set; }
    public int m_equipLevelUpCount { get; private set; }
    public int m_equipLevelUpNeedScrollId { get; private set; }
    public int m_equipLevelUpScrollNum { get; private set; }
    public EEquipMergeType m_equipMergeType { get; private set; }
    /// <summary>
    /// Starts empty rather than null because Describe reads its Count; an empty list leaves
    /// equipment_get out of the event.
    /// </summary>
    public List<EquipItemData> m_equipMergeGetList { get; private set; } = [];
    public List<EquipItemData> m_equipMergeDelList { get; private set; } = [];
    public int m_equipDownId { get; private set; }
    public int m_equipDownLevel { get; private set; }
    public int m_equipDownScrollId { get; private set; }
    public int m_equipDownScrollNum { get; private set; }
    public int m_equipDownCoin { get; private set; }
    /// <summary>
    /// Must not be null, since Track_Iap calls ToLowerInvariant on it; the get event sends it in
    /// the case in which it was set.
    /// </summary>
    public string m_iap_product_id { get; private set; } = "";
    public EIAPTYpe m_iap_type { get; private set; }
    public int m_iap_price_cny { get; private set; }
    /// <summary>
    /// Also the key of the shop row from which GetIapPrice reads the dollar price.
    /// </summary>
    public int m_iapShopId { get; private set; }
    public PowerBuyType m_powerBuyType { get; private set; }
    public int m_powerBuyCount { get; private set; }
    public int m_carnivalId { get; private set; }
    public ECarnivalGetType m_carnivalGetType { get; private set; }

    public void SetShopCostType(ShopBoxCostType value) => m_shopCostType = value;
    public void SetShopBoxType(ShopBoxType value) => m_shopBoxType = value;
    public void SetTalentId(int value) => m_talentId = value;
    public void SetTalentBig(bool value) => m_talentIsBig = value;
    public void SetEquipLevelUpBeforeCoin(int value) => m_equipLevelUpBeforeCoin = value;
    public void SetEquipLevelUpType(EEquipLevelUpType value) => m_equipLevelUpType = value;
    public void SetEquipId(int value) => m_equipId = value;
    public void SetEquipLevelAfter(int value) => m_equipLevelAfter = value;
    public void SetEquipLevelUpCount(int value) => m_equipLevelUpCount = value;
    public void SetEquipLevelUpNeedScrollId(int value) => m_equipLevelUpNeedScrollId = value;
    public void SetEquipLevelUpScrollNum(int value) => m_equipLevelUpScrollNum = value;
    public void SetEquipMergeType(EEquipMergeType value) => m_equipMergeType = value;
    /// <summary>
    /// Keeps the caller's list itself, so it must not be changed before Track_Equip_merge has
    /// described it.
    /// </summary>
    public void SetEquipMergeGetList(List<EquipItemData> value) => m_equipMergeGetList = value;
    public void SetEquipMergeDelList(List<EquipItemData> value) => m_equipMergeDelList = value;
    public void SetEquipDownId(int value) => m_equipDownId = value;
    public void SetEquipDownLevel(int value) => m_equipDownLevel = value;
    public void SetEquipDownScrollId(int value) => m_equipDownScrollId = value;
    public void SetEquipDownScrollNum(int value) => m_equipDownScrollNum = value;
    public void SetEquipDownCoin(int value) => m_equipDownCoin = value;
    public void SetIapProductId(string value) => m_iap_product_id = value;
    public void SetIapType(EIAPTYpe value) => m_iap_type = value;

    /// <summary>In yuan.</summary>
    public void SetIapPriceCny(int value) => m_iap_price_cny = value;
    public void SetIapShopId(int value) => m_iapShopId = value;
    public void SetPowerBuyType(PowerBuyType value) => m_powerBuyType = value;

    /// <summary>How often stamina was bought today.</summary>
    public void SetPowerBuyCount(int value) => m_powerBuyCount = value;
    public void SetCarnivalId(int value) => m_carnivalId = value;
    public void SetCarnivalGetType(ECarnivalGetType value) => m_carnivalGetType = value;

    public void Track_Open_Box(string result, string error_code)
    {
        // SetUseDiamond and SetDropItems have to come first. The diamond note is shared with
        // buy_power: after SetUseDiamond(80) this event tells 80, and the next of either kind
        // tells 0 unless it is set again.
        Send("open_box", new { source = GetShopCostType(), box_type = GetShopBoxType() }, _dropItems.TellEquipment(), new { result, error_code, diamond_num = GetUseDiamond() });
        Milestones.send_open_box(result);
    }

    public void Track_Talent_Learn(string result, string error_code)
    {
        // A failed try also takes the noted DNA and coins, so the cost has to be set before each
        // try.
        Send("talent_learn", new { talentid = m_talentId, type = GetTalentType(), result, error_code, talent_stone_num = GetUseDNA(), coin_num = GetUseCoin() });
        Milestones.send_talent_learn(result);
    }

    /// <summary>
    /// Only coin_num is emptied by the reading, from the note shared with talent_learn; the other
    /// values stay until they are set again.
    /// </summary>
    public void Track_Equip_levelUp(string result, string error_code) => Send("equip_levelup", new
    {
        coin_count = m_equipLevelUpBeforeCoin,
        source = $"{m_equipLevelUpType}",
        equipment_id = m_equipId,
        level = m_equipLevelAfter,
        level_num = m_equipLevelUpCount,
        scrolls_id = m_equipLevelUpNeedScrollId,
        scroll_count = m_equipLevelUpScrollNum,
        coin_num = GetUseCoin(),
        result,
        error_code,
    });

    public void Track_Equip_merge(string result, string error_code) => Send("equip_merge",
        new { equipment_get = Describe(m_equipMergeGetList), equipment_cost = Describe(m_equipMergeDelList), source = $"{m_equipMergeType}", result, error_code });

    /// <summary>
    /// Nothing is emptied here, so all five values have to be set each time; one left out would be
    /// told with that of the piece before.
    /// </summary>
    public void Track_Equip_LevelDown() => Send("equip_leveldown", new
    {
        equipment_id = m_equipDownId,
        equipment_lv = m_equipDownLevel,
        scrolls_id = m_equipDownScrollId,
        scroll_count = m_equipDownScrollNum,
        coin_num = m_equipDownCoin,
    });

    public void Track_Iap(string step, string result, string error_code)
    {
        // GetAllItems empties the goods, so each step that should name them needs its own
        // SetAllItems. product_price is looked up by m_iapShopId, while product_price_cny is
        // whatever SetIapPriceCny noted last.
        Send("iap", new
        {
            item_num = GetAllItems(),
            product_id = m_iap_product_id.ToLowerInvariant(),
            shop_id = m_iapShopId,
            source = GetIapType(),
            product_price = GetIapPrice(),
            product_price_cny = m_iap_price_cny,
            step,
            result,
            error_code,
        });
        Milestones.send_iap(step, result);
    }

    public void Track_Buy_Power(string result, string error_code)
    {
        // times is told as noted and not raised here, so the caller decides whether this purchase
        // is already counted in it.
        Send("buy_power", new { source = $"{m_powerBuyType}", result, error_code, diamond_num = GetUseDiamond(), times = m_powerBuyCount });
        Milestones.send_buy_power(result);
    }

    /// <summary>
    /// Takes everything as arguments and reads no notes, so no setter has to come before it.
    /// </summary>
    public void Track_Invest_Get(string source, string step, string result, string error_code, int reward_id, int diamond_num) =>
        Send("invest_get", new { source, step, result, error_code, reward_id, diamond_num });

    /// <summary>In dollars; 0 when the shop does not tell it.</summary>
    public float GetIapPrice() =>
        float.TryParse(CsvAssistant.GetShopCsv().GetRowByKey(m_iapShopId)?.Price, NumberStyles.Float, CultureInfo.InvariantCulture, out float price) ? price : 0;
}

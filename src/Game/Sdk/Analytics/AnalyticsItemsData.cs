using Proto.Common;

namespace Brimwold;

/// <summary>Goods, sorted as the events tell them. Of two stacks of one currency the later one counts.</summary>
public sealed class AnalyticsItemsData
{
    const int KeyType = 3, ScrollType = 2, StoneType = 1;

    readonly List<DropItemData> _inGame = [], _scrolls = [], _equipments = [], _others = [];
    int _coin, _diamond, _dna, _smallKeys, _largeKeys, _exp, _power;

    /// <summary>There is something to tell.</summary>
    public bool IsValid => _inGame.Count + _scrolls.Count + _equipments.Count + _others.Count > 0
        || ((int[])[_coin, _diamond, _dna, _smallKeys, _largeKeys, _exp, _power]).Max() > 0;

    public void ClearDropItems()
    {
        foreach (var items in (List<DropItemData>[])[_inGame, _scrolls, _equipments, _others]) items.Clear();
        (_coin, _diamond, _dna, _smallKeys, _largeKeys, _exp, _power) = (0, 0, 0, 0, 0, 0, 0);
    }

    public void SetDropItems(IEnumerable<DropItemData>? items)
    {
        ClearDropItems();
        foreach (var item in items ?? []) AddDropItem(item);
    }

    public void SetDropItems(IEnumerable<RewardDto>? rewards) => SetDropItems(GameUtils.Item.ToDropItemDataList(rewards));

    /// <summary>What it has cost.</summary>
    public void SetCostItems(CommonData data) => SetDropItems(
        [.. data.CostItems.Select(cost => new DropItemData((int)cost.Key, (int)cost.Value)), .. data.DeleteEquipIds.Select(id => new DropItemData((int)id, 1))]);

    /// <summary>What lay on the field, whatever it is.</summary>
    public void SetInGameDropItems(IEnumerable<DropItemData> items)
    {
        _inGame.Clear();
        _inGame.AddRange(items);
    }

    /// <summary>What the table does not know is left out.</summary>
    public void AddDropItem(DropItemData item)
    {
        if (CsvAssistant.GetItemCsv().GetRowByKey(item.DropId) is not { } row) return;
        switch ((ItemType)row.type, row.type2, row.id)
        {
            case (ItemType.eCurrency, _, (int)CurrencyType.Diamond): _diamond = item.DropCount; break;
            case (ItemType.eCurrency, _, (int)CurrencyType.Gold): _coin = item.DropCount; break;
            case (ItemType.eCurrency, _, (int)CurrencyType.Power): _power = item.DropCount; break;
            case (ItemType.eCurrency, _, (int)CurrencyType.Exp): _exp = item.DropCount; break;
            case (ItemType.eItem, KeyType, (int)CurrencyType.LargeKey): _largeKeys = item.DropCount; break;
            case (ItemType.eItem, KeyType, (int)CurrencyType.SmallKey): _smallKeys = item.DropCount; break;
            case (ItemType.eItem, StoneType, _): _dna = item.DropCount; break;
            case (ItemType.eItem, ScrollType, _): _scrolls.Add(item); break;
            case (ItemType.eEquip, _, _): _equipments.Add(item); break;
            case (ItemType.eInGame, _, _): _inGame.Add(item); break;
            default: _others.Add(item); break;
        }
    }

    /// <summary>What an event says of the goods; afterwards they are forgotten.</summary>
    public object Tell()
    {
        if (!IsValid) return new();
        var told = new
        {
            coin_num = _coin,
            diamond_num = _diamond,
            dna_num = _dna,
            exp_num = _exp,
            small_key_num = _smallKeys,
            large_key_num = _largeKeys,
            power_num = _power,
            scrolls_num = ToTGAData(_scrolls),
            equipment_num = ToTGAData(_equipments),
            item_num = ToTGAData(_others),
        };
        ClearDropItems();
        return told;
    }

    /// <summary>Only the equipment, also when there is none.</summary>
    public object TellEquipment()
    {
        var told = new { equipment_num = ToTGAData(_equipments) ?? [] };
        ClearDropItems();
        return told;
    }

    /// <summary>What lay on the field.</summary>
    public object? TellInGame() => ToTGAData(_inGame);

    /// <summary>Null when there are none: the event then has no such property.</summary>
    public static object[]? ToTGAData(IReadOnlyCollection<DropItemData> items) =>
        items.Count == 0 ? null : [.. items.Select(item => new { id = item.DropId, count = item.DropCount })];
}

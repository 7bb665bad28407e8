using Proto.Common;

namespace Brimwold;

/// <summary>The scrolls that the player owns.</summary>
public sealed class EquipScrollInfo : JsonRecord<EquipScrollInfo>
{
    /// <summary>By the id of the item.</summary>
    public Dictionary<int, EquipScrollOneInfo> EquipScrollDic { get; set; } = [];

    public bool RemoveEquipScroll(EquipScrollOneInfo one) => EquipScrollDic.Remove(one.EquipScrollID);
    public void CoverEquipScroll(EquipScrollOneInfo one) => EquipScrollDic[one.EquipScrollID] = one;

    /// <summary>From all that the player owns.</summary>
    public void UpdateByResponse(IEnumerable<ItemDto> items)
    {
        EquipScrollDic.Clear();
        UpdateByResponseScroll(items);
    }

    /// <summary>From what has changed; other items do not count.</summary>
    public void UpdateByResponseScroll(IEnumerable<ItemDto> items)
    {
        foreach (var item in items)
        {
            var row = CsvAssistant.GetItemCsv().GetRowByKey((int)item.ItemId);
            if (row == null) GLog.LogError("{0}.UpdateByResponseScroll itemData.ItemId：{1}  == null.", GetType().Name, item.ItemId);
            if (row is not { type: 2, type2: 2 }) continue;
            var one = new EquipScrollOneInfo(item);
            if (one.Count == 0) RemoveEquipScroll(one);
            else CoverEquipScroll(one);
        }
    }
}

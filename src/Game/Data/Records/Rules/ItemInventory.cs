using Proto.Common;

namespace Brimwold;

/// <summary>The items that the player owns, one stack of each.</summary>
public static class ItemInventory
{
    static UserItemsData Owned => GameDataHub.User.Items;

    public static int GetItemCount(int itemId) => Find(itemId)?.Count ?? 0;
    public static int GetDnaCount() => GetItemCount(Constant.ItemDNAId);

    public static ItemData GetOrCreateItem(int itemId)
    {
        if (Find(itemId) is { } item) return item;
        item = new ItemData(itemId, 0);
        Owned.Items.Add(item);
        return item;
    }

    public static void AddItemCount(int itemId, int delta)
    {
        var item = GetOrCreateItem(itemId);
        item.Count += delta;
        if (delta != 0) OnItemChanged(item);
    }

    /// <summary>Tells those who show it or pay with it.</summary>
    public static void OnItemChanged(ItemData item)
    {
        Owned.SetDirty();
        if (item.ItemId == Constant.ItemDNAId) QevGame.Event.PushEvent(EventType.Main_Currency_SetTalentStone, item.Count);
        else if (item.ItemId == (int)CurrencyType.SmallKey) GameDataHub.User.Info.SetItem6Count(item.Count);
        else if (item.ItemId == (int)CurrencyType.LargeKey) GameDataHub.User.Info.SetItem7Count(item.Count);
    }

    /// <summary>Takes over all that the player owns.</summary>
    public static void OnLoginUpdate(IEnumerable<ItemDto>? items)
    {
        if (items == null) return;
        Owned.Items.Clear();
        GameDataHub.User.Info.SetItem6Count(0);
        GameDataHub.User.Info.SetItem7Count(0);
        UpdateByResponse(items);
    }

    /// <summary>Takes over what has changed. Nobody hears of the rest: its counter may wait for what still flies there.</summary>
    public static void UpdateByResponse(IEnumerable<ItemDto> items)
    {
        foreach (var dto in items)
        {
            if (dto.RowId == 0) GLog.LogError("UpdateByResponse Item RowId is 0");
            var item = GetOrCreateItem((int)dto.ItemId);
            if ((item.Count, item.RowId) == ((int)dto.Count, dto.RowId)) continue;
            (item.Count, item.RowId) = ((int)dto.Count, dto.RowId);
            OnItemChanged(item);
        }
    }

    static ItemData? Find(int itemId) => Owned.Items.Find(item => item.ItemId == itemId);
}

namespace Brimwold;

/// <summary>How an item looks and what it is called. Equipment has pictures of its own, all others have theirs in the table of items.</summary>
public sealed class CommonItemData(ItemRow item)
{
    readonly EquipCfgRow? _equip = item.type == (int)ItemType.eEquip ? CsvAssistant.GetEquipCfgCsv().GetRowByKey(item.id) : null;
    readonly ColorQualityRow? _quality = CsvAssistant.GetColorQualityCsv().GetRowByKey(item.quality);

    public int ItemId => item.id;
    public ItemType ItemType => (ItemType)item.type;
    public int Quality => item.quality;
    public string Name => ItemText.GetItemName(item.id);
    public string Desc => MultiLanguageAssistant.GetLanguage(item.desc);

    public string AtlasIcon => _equip != null ? SpriteManager.ATLAS_EQUIP_ICON : item.atlasId;
    public string Icon => _equip?.icon ?? item.iconId;

    /// <summary>The frame of its quality.</summary>
    public string AtlasBg => _equip != null ? SpriteManager.ATLAS_EQUIPUI : _quality?.itemBgAtlas ?? "";
    public string IconBg => (_equip != null ? _quality?.equipBgName : _quality?.itemBgName) ?? "";
}

namespace Brimwold;

/// <summary>Some items of one kind: a reward, a price, what was dropped. Lists, windows and cells share one object.</summary>
public sealed class DropItemData(int dropId, int dropCount)
{
    public int DropId = dropId, DropCount = dropCount;

    public ItemType DropType => CommonItemDataUtil.GetItemType(DropId);
    public ItemType PropType => DropType;

    /// <summary>The pictures of a cell; null where there is none. Only equipment tells the part of the body that wears it.</summary>
    /// <returns>False when the table does not know the item.</returns>
    public bool GetSprites(out Sprite? icon, out Sprite? background, out Sprite? partBackground, out Sprite? partIcon)
    {
        icon = background = partBackground = partIcon = null;
        if (CommonItemDataUtil.CreateCommonItemData(DropId) is not { } look) return false;
        icon = SpriteManager.GetSprite(look.AtlasIcon, look.Icon);
        background = SpriteManager.GetSprite(look.AtlasBg, look.IconBg);
        if (EquipItemDataExpand.GetEquipCfgRow(DropId) is not { } equip) return true;
        partBackground = SpriteManager.GetEquipUI(EquipItemDataUtils.GetColorQualityRow(look.Quality)?.equipPartBgName ?? "");
        partIcon = SpriteManager.GetEquipUI($"EquipUI_Type_{equip.part}");
        return true;
    }

    /// <summary>The kind, the id and the count, as <see cref="GameUtils.Item.ToDropItemData(string)"/> reads them.</summary>
    public override string ToString() => $"{(int)DropType},{DropId},{DropCount}";
}

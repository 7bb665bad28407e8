namespace Brimwold;

/// <summary>Some items of one kind: a reward, a price, what was dropped. Lists, windows and cells share one object.</summary>
public sealed class DropItemData(int dropId, int dropCount)
{
    public int DropId = dropId, DropCount = dropCount;

    public ItemType DropType => CommonItemDataUtil.GetItemType(DropId);
    public ItemType PropType => DropType;

    /// <summary>The picture and the frame of its quality; null where there is none.</summary>
    /// <returns>False when the table does not know the item.</returns>
    public bool GetSprites(out Sprite? icon, out Sprite? background)
    {
        var look = CommonItemDataUtil.CreateCommonItemData(DropId);
        icon = look == null ? null : SpriteManager.GetSprite(look.AtlasIcon, look.Icon);
        background = look == null ? null : SpriteManager.GetSprite(look.AtlasBg, look.IconBg);
        return look != null;
    }

    /// <summary>The kind, the id and the count, as <see cref="GameUtils.Item.ToDropItemData(string)"/> reads them.</summary>
    public override string ToString() => $"{(int)DropType},{DropId},{DropCount}";
}

namespace Brimwold;

// How the cell shows an item.
public sealed partial class RewardItemCtrl
{
    /// <summary>Draws the item anew.</summary>
    public void UpdateCtrl()
    {
        if (RewardData is not { } item)
        {
            GLog.LogError("未填充数据");
            return;
        }
        var type = item.DropType;
        ifShowCount = type != ItemType.eEquip;
        if (type == ItemType.eCurrency) ShowCurrency(item.DropId);
        else if (type == ItemType.eEquip) ShowEquip(new(new EquipOneInfo { EquipID = item.DropId }));
        ShowPictures(item);
        countText.Value = $"x {Utils.FormatNumber(item.DropCount)}";
        bgImage.Node.Active = ifShowBack;
        countText.Node.Active = ifShowCount && item.DropCount > 0;
    }

    void Show(DropItemData item)
    {
        foreach (var part in (ReadOnlySpan<Component?>)[EquipTypeParent, Image_Better, ImageQualityGrade, petSSBorder, petTypeIcon, RankIcon, subImage, LevelBG, LevelText])
            GameTools.SetActiveSafe(part, false);
        GameTools.SetActiveSafe(EquipTextRoot, false);
        RewardData = item;
        UpdateCtrl();
    }

    void ShowCurrency(int id)
    {
        if (ItemIdUtils.IsEquipSoulId(id)) GameTools.SetActiveSafe(subImage, true);
        GameTools.SetActiveSafe(EquipTextRoot, true);
        GameTools.SetActiveSafe(EquipTextQuality, false);
        if (!EquipTextName.Alive()) return;
        EquipTextName.Color = Color.White;
        EquipTextName.Value = ItemText.GetItemName(id);
    }

    void ShowEquip(EquipItemData equip)
    {
        GameTools.SetActiveSafe(EquipTextRoot, true);
        GameTools.SetActiveSafe(EquipTextQuality, true);
        if (EquipTextQuality.Alive())
        {
            EquipTextQuality.Color = equip.GetQualityColor();
            EquipTextQuality.Value = LanguageManager.Instance.GetLanguageByID(EquipItemDataUtils.GetColorQualityRow(equip.GetQuality())?.nameID ?? 0);
        }
        if (EquipTextName.Alive())
        {
            if (ifShowNameTextColor) EquipTextName.Color = equip.GetQualityColor();
            EquipTextName.Value = equip.GetName();
        }
        ShowGrade(equip);
        SetRank(equip.GetRank());
    }

    void ShowGrade(EquipItemData equip)
    {
        int grade = equip.GetQualityAdd();
        if (grade < 1 || !ImageQualityGrade.Alive()) return;
        ImageQualityGrade.Node.Active = true;
        ImageQualityGrade.Sprite = equip.GetGradeSprite();
        if (TextQualityGrade.Alive()) TextQualityGrade.Value = $"{grade}";
    }

    void ShowPictures(DropItemData item)
    {
        item.GetSprites(out var icon, out var background, out var partBackground, out var partIcon);
        if (icon == null) GLog.LogError("RewardItem == 找不到fg图标：{0}", item.DropId);
        fgImage.Sprite = icon ?? Sprites.Missing;
        if (background != null) bgImage.Sprite = background;
        else GLog.LogError("RewardItem == 找不到bg图标：{0}", item.DropId);
        if (partIcon == null || !EquipTypeParent.Alive() || !EquipType.Alive()) return;
        EquipTypeParent.Node.Active = true;
        EquipTypeParent.Sprite = partBackground;
        EquipType.Sprite = partIcon;
    }
}

/*
 * Draws the item in RewardData onto the pictures and texts of the cell. Show hides the optional
 * parts, stores the item and calls UpdateCtrl, which sets the pictures, then the words if the
 * table knows the item, and last the count. For equipment ShowWords goes on to ShowEquip, which
 * turns on again the parts that apply. A template may lack many of these parts, so they are
 * reached through Alive or SetActiveSafe.
 */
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
        // Set anew at each draw, so a value that an owner gave before does not last. Equipment
        // shows no count.
        ifShowCount = item.DropType != ItemType.eEquip;
        bool known = ShowPictures(item);
        GameTools.SetActiveSafe(EquipTextRoot, known);
        if (known) ShowWords(item);
        countText.Value = $"x {Utils.FormatNumber(item.DropCount)}";
        bgImage.Node.Active = ifShowBack;
        countText.Node.Active = ifShowCount && item.DropCount > 0;
    }

    void Show(DropItemData item)
    {
        // ShowPart, ShowGrade and the soul picture only turn parts on. Without this a cell that
        // showed graded equipment would keep its grade when it is given a plain item.
        foreach (var part in (ReadOnlySpan<Component?>)[EquipTypeParent, Image_Better, ImageQualityGrade, petSSBorder, petTypeIcon, RankIcon, subImage, LevelBG, LevelText])
            GameTools.SetActiveSafe(part, false);
        RewardData = item;
        UpdateCtrl();
    }

    void ShowWords(DropItemData item)
    {
        // White takes away the quality colour that earlier equipment may have left; ShowEquip
        // colours the name again afterwards.
        if (EquipTextName.Alive()) (EquipTextName.Value, EquipTextName.Color) = (ItemText.GetItemName(item.DropId), Color.White);
        GameTools.SetActiveSafe(EquipTextQuality, item.DropType == ItemType.eEquip);
        // A reward carries no more than an id, so the equipment is built from that alone, and its
        // quality, grade and rank are read from this bare copy.
        if (item.DropType == ItemType.eEquip) ShowEquip(new(new EquipOneInfo { EquipID = item.DropId }));
        else if (ItemIdUtils.IsEquipSoulId(item.DropId)) GameTools.SetActiveSafe(subImage, true);
    }

    void ShowEquip(EquipItemData equip)
    {
        var color = equip.GetQualityColor();
        if (EquipTextName.Alive() && ifShowNameTextColor) EquipTextName.Color = color;
        if (EquipTextQuality.Alive())
        {
            EquipTextQuality.Color = color;
            // A quality without a row in the table asks for text 0 instead of failing.
            EquipTextQuality.Value = MultiLanguageAssistant.GetLanguage(CsvAssistant.GetColorQualityCsv().GetRowByKey(equip.GetQuality())?.nameID ?? 0);
        }
        ShowPart(equip);
        ShowGrade(equip);
        SetRank(equip.GetRank());
        ShowEquipBetter(EquipManager.Instance.IsBetter(equip));
    }

    void ShowPart(EquipItemData equip)
    {
        if (!EquipTypeParent.Alive() || !EquipType.Alive() || equip.GetPartSprite() is not { } part) return;
        EquipTypeParent.Node.Active = true;
        (EquipTypeParent.Sprite, EquipType.Sprite) = (equip.GetPartBgSprite(), part);
    }

    void ShowGrade(EquipItemData equip)
    {
        int grade = equip.GetQualityAdd();
        // Below 1 there is no grade to show, and the picture stays hidden as Show left it.
        if (grade < 1 || !ImageQualityGrade.Alive()) return;
        ImageQualityGrade.Node.Active = true;
        ImageQualityGrade.Sprite = equip.GetGradeSprite();
        if (TextQualityGrade.Alive()) TextQualityGrade.Value = $"{grade}";
    }

    /// <returns>False, and a sign in place of the picture, for an item that the table does not know.</returns>
    bool ShowPictures(DropItemData item)
    {
        bool known = item.GetSprites(out var icon, out var background);
        fgImage.Sprite = icon ?? Sprites.Missing;
        if (!known) return false;
        // A missing picture is logged, yet the item still counts as known and gets its words.
        if (icon == null) GLog.LogError("RewardItem == 找不到fg图标：{0}", item.DropId);
        if (background != null) bgImage.Sprite = background;
        else GLog.LogError("RewardItem == 找不到bg图标：{0}", item.DropId);
        return true;
    }
}

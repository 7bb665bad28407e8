namespace Brimwold;

// What the tables tell of it: its kind, its words and its pictures.
public sealed partial class EquipItemData
{
    public int GetQuality() => EquipItemDataUtils.GetQuality(EquipID);
    public int GetPart() => Cfg?.part ?? 0;
    public int GetRank() => Cfg?.rank ?? 0;
    public bool HasRank() => GetRank() > 0;
    public bool IsWearing() => WearPos >= 0;

    /// <summary>How far it has risen within the colour of its quality.</summary>
    public int GetQualityAdd() => CsvAssistant.GetEquipQualityCfgCsv().GetRowByKey(GetQuality())?.quality_add ?? 0;

    /// <summary>-1 when the table does not know the piece.</summary>
    public int GetMaxLevel() => EquipItemDataUtils.GetLevelLimit(EquipID);

    /// <summary>The stored level, or the highest of its quality.</summary>
    public int GetLevel() => Math.Clamp(Level, 1, Math.Max(1, GetMaxLevel()));

    /// <summary>What it adds above all at its level: attack, or else health.</summary>
    public (string Name, int Value) GetMainAttribute() => GetMainAttribute(Level);

    public (string Name, int Value) GetMainAttribute(int level)
    {
        var values = Cfg?.attribute_value;
        string name = values?.ContainsKey("Ap") == true ? "Ap" : "MaxHp";
        return (name, (int)values.GetFloat(name) + (level - 1) * (int)values.GetFloat("Upgrade"));
    }

    public string GetName() => MultiLanguageAssistant.GetLanguage(Cfg?.NameId ?? 0);
    public string GetDesc() => MultiLanguageAssistant.GetLanguage(Cfg?.DescId ?? 0);
    public string GetQualityName() => MultiLanguageAssistant.GetLanguage($"Equip_Quality_{GetQuality()}");
    public Color GetQualityColor() => EquipItemDataExpand.GetQualityColor(GetQuality());

    // Null when there is no such picture.
    public Sprite? GetIconSprite() => SpriteManager.GetEquipIcon(Cfg?.icon ?? "");
    public Sprite? GetPartSprite() => SpriteManager.GetEquipUI($"EquipUI_Type_{GetPart()}");
    public Sprite? GetPartBgSprite() => SpriteManager.GetEquipUI(ColorRow?.equipPartBgName ?? "");
    public Sprite? GetGradeSprite() => SpriteManager.GetEquipUI(ColorRow?.equipGradeName ?? "");
    public Sprite? GetTitleBgSprite() => SpriteManager.GetEquipUI(ColorRow?.equipTitleBgName ?? "");

    /// <summary>The frame of its quality.</summary>
    public Sprite? BgIcon()
    {
        if (SpriteManager.GetEquipUI(ColorRow?.equipBgName ?? "") is { } sprite) return sprite;
        GLog.LogError("{0}.BgIcon == null EquipTable id:{1} quality:{2}", nameof(EquipItemData), EquipID, GetQuality());
        return null;
    }

    ColorQualityRow? ColorRow => CsvAssistant.GetColorQualityCsv().GetRowByKey(GetQuality());
}

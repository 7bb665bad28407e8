namespace Brimwold;

/// <summary>A skill of the hero, or a free place for one. A template may leave out whatever it does not need.</summary>
public sealed class SkillItem : Component
{
    public Image? ImageIcon;
    public Node? ShowBG, EmptyBG, BGWeapon, BGWeaponEnhanced, BGSupply;
    public ItemStarLevelCtrl? ItemLevel;
    public Text? Text_Name, Text_Desc;

    /// <summary>-1 for a free place.</summary>
    [NotKept] public int SkillId { get; private set; } = -1;

    /// <summary>A weapon or a supply; their numbers never meet. Nothing changes for one that is neither.</summary>
    public void ShowSkill(int id)
    {
        if (CsvAssistant.GetWeaponCsv().GetRowByKey(id) != null) ShowWeapon(id);
        else if (CsvAssistant.GetSupplyCsv().GetRowByKey(id) != null) ShowSupply(id);
    }

    /// <param name="id">-1 for a free place.</param>
    public void ShowWeapon(int id)
    {
        if (!Show(id) || CsvAssistant.GetWeaponCsv().GetRowByKey(id) is not { } row) return;
        Describe(row.NameId, row.DescId);
        ShowLevel(BattleManager.SkillLearn?.GetWeaponMaxLevel(id), row.Quality > 1);
        GameTools.SetActiveSafe(row.Quality > 1 ? BGWeaponEnhanced : BGWeapon, true);
    }

    /// <param name="id">-1 for a free place.</param>
    public void ShowSupply(int id)
    {
        if (!Show(id) || CsvAssistant.GetSupplyCsv().GetRowByKey(id) is not { } row) return;
        Describe(row.NameId, row.DescId);
        ShowLevel(BattleManager.SkillLearn?.GetSupplyMaxLevel(id), isEvolved: false);
        GameTools.SetActiveSafe(BGSupply, true);
    }

    bool Show(int id)
    {
        SkillId = id;
        foreach (var ground in (Node?[])[BGSupply, BGWeapon, BGWeaponEnhanced]) GameTools.SetActiveSafe(ground, false);
        GameTools.SetActiveSafe(EmptyBG, id < 0);
        GameTools.SetActiveSafe(ShowBG, id >= 0);
        if (id >= 0 && ImageIcon.Alive()) ImageIcon.Sprite = UIAssistant.GetSkillIcon(id);
        return id >= 0;
    }

    void Describe(int name, int description)
    {
        if (Text_Name.Alive()) Text_Name.Key = $"{name}";
        if (Text_Desc.Alive()) Text_Desc.Key = $"{description}";
    }

    void ShowLevel(int? stars, bool isEvolved)
    {
        if (ItemLevel.Alive()) ItemLevel.ShowStar(SkillId % 10, stars ?? 0, isEvolved);
    }
}

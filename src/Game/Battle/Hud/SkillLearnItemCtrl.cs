namespace Brimwold;

/// <summary>A card with a skill to choose: what it does, the star that it would add, and with whom it evolves.</summary>
public sealed class SkillLearnItemCtrl : Component
{
    const int HintCaption = 17;
    const float GreyTime = .2f, Shade = .5f, ChosenSize = 1.08f, GrowTime = .1f, SettleTime = .15f;

    /// <summary>Something at once instead of a skill: neither new nor old.</summary>
    static readonly int[] Fillers = [20001, 20011];

    /// <summary>Shown for one kind only.</summary>
    public List<Node> WeaponSkillObjs = [], SupplySkillObjs = [];
    public Node BGNormalSkill = null!, BGEnhancedSkill = null!, NewCorner = null!, LevelCorner = null!, EnhancedReqParentRect = null!;
    public ButtonCtrl ButtonCtrl = null!;
    public Image Image_Icon = null!, ImageNotSelect = null!;
    public Text TextNew = null!, Text_Name = null!, Text_Desc = null!, Text_Level = null!, Text_EnhancedReq = null!;
    public Color TextNewDefaultColor, TextNewGray;
    public ItemStarLevelCtrl ItemLevel = null!;
    public List<SkillLearnItemHintCtrl> hintCtrls = [];

    static SkillLearnManager Skills => BattleManager.SkillLearn!;

    public void Show(int id)
    {
        Node.Active = true;
        Tweens.Kill(this);
        Node.LocalScale = new(1);
        ImageNotSelect.Node.Active = EnhancedReqParentRect.Active = false;
        TextNew.Color = TextNewDefaultColor;
        if (CsvAssistant.GetWeaponCsv().GetRowByKey(id) is { } weapon)
        {
            ShowSkill(id, weapon.NameId, weapon.DescId, Skills.GetWeaponMaxLevel(id), isWeapon: true, weapon.Quality > 1);
            if (weapon.Quality < 2) ShowPartner(id);
        }
        else if (CsvAssistant.GetSupplyCsv().GetRowByKey(id) is { } supply)
        {
            ShowSkill(id, supply.NameId, supply.DescId, Skills.GetSupplyMaxLevel(id), isWeapon: false, isEvolved: false);
            ShowHints(supply);
        }
        else GLog.LogError("BrimwoldsUI_SkillLearnItemError: skill Type Not Found:{0}", id);
    }

    public void Hide() => Node.Active = false;

    /// <summary>Weapons that the hero has and that would evolve beat once.</summary>
    public void ShowSupplyHint()
    {
        foreach (var hint in hintCtrls) hint.PlayHint();
    }

    /// <summary>It was chosen.</summary>
    public void PlayStarAdd()
    {
        ItemLevel.PlayStarAdd();
        Sequence.Of(this).Unscaled().Append(Node.ScaleTo(ChosenSize, GrowTime)).Append(Node.ScaleTo(1, SettleTime));
    }

    /// <summary>Another one was chosen.</summary>
    public void PlayNotSelect()
    {
        Tweens.Kill(this);
        ImageNotSelect.Node.Active = true;
        UIAssistant.SetAlpha(ImageNotSelect, 0);
        Sequence.Of(this).Unscaled().Append(ImageNotSelect.FadeTo(Shade, GreyTime)).Join(TextNew.ColorTo(TextNewGray, GreyTime));
    }

    void ShowSkill(int id, int name, int description, int stars, bool isWeapon, bool isEvolved)
    {
        foreach (var node in WeaponSkillObjs) node.Active = isWeapon;
        foreach (var node in SupplySkillObjs) node.Active = !isWeapon;
        (BGEnhancedSkill.Active, BGNormalSkill.Active) = (isEvolved, !isEvolved);
        Image_Icon.Sprite = UIAssistant.GetSkillIcon(id);
        Text_Name.Value = MultiLanguageAssistant.GetLanguage(name);
        Text_Desc.Value = MultiLanguageAssistant.GetLanguage(description);

        int level = id % 10;
        NewCorner.Active = level == 1 && !Fillers.Contains(id);
        LevelCorner.Active = !NewCorner.Active;
        Text_Level.Value = $"LV.{level}";
        ItemLevel.ShowStar(level, stars, isEvolved);
        ItemLevel.PlayStarFade(level);
    }

    void ShowHints(SupplyRow row)
    {
        var (weapons, groups) = (Skills.GetLearnedWeaponIds(), Skills.GetLearnedWeaponGroupIds());
        bool pulse = Skills.IsEvolveSupplyForAny(row.Supply_type, weapons);
        List<int> shown = [];
        for (int i = 0; i < hintCtrls.Count; i++)
        {
            // Nothing hints at what he can never get in this run.
            hintCtrls[i].Node.Active = i < row.EvoWeaponSkillId.Length && Skills.CanStillEvolve(row.EvoWeaponSkillId[i]);
            if (!hintCtrls[i].Node.Active) continue;
            shown.Add(row.EvoWeaponSkillId[i]);
            hintCtrls[i].SetHintInfo(UIAssistant.GetWeaponIcon(row.EvoIcon[i]), pulse, groups.Contains(row.EvoWeaponSkillId[i]));
        }
        // There is room for one name: that of what he has counts.
        if (shown.Count > 0) ShowPartners(NameOf(shown.Find(groups.Contains) is var owned and > 0 ? owned : shown[0]));
    }

    static int NameOf(int weaponGroup) => CsvAssistant.GetWeaponCsv().GetTable().Find(row => row.weapon_skill_id == weaponGroup)!.NameId;

    /// <summary>The supply that lets a weapon evolve, and the second weapon of a pair. What the hero has beats.</summary>
    void ShowPartner(int weapon)
    {
        if (Skills.GetEvolveSupply(weapon) is not { } supply || !Skills.CanStillHold(supply.Supply_type)) return;
        var twin = Skills.GetEvolveTwin(weapon);
        if (twin != null && !Skills.CanStillEvolve(twin.weapon_skill_id)) return;
        for (int i = 0; i < hintCtrls.Count; i++) hintCtrls[i].Node.Active = i == 0 || i == 1 && twin != null;
        bool owned = Skills.GetSupplyGroupOf(supply.ID)!.IsHeld, hasTwin = twin == null || Skills.GetLearnedWeaponGroupIds().Contains(twin.weapon_skill_id);
        hintCtrls[0].SetHintInfo(UIAssistant.GetSupplyIcon(supply.Icon), owned, owned);
        if (twin != null) hintCtrls[1].SetHintInfo(UIAssistant.GetWeaponIcon(twin.Icon), hasTwin, hasTwin);
        // There is room for one name: that of what he lacks counts.
        ShowPartners(owned && !hasTwin ? twin!.NameId : supply.NameId);
    }

    void ShowPartners(int name)
    {
        EnhancedReqParentRect.Active = true;
        Text_EnhancedReq.Value = $"{MultiLanguageAssistant.GetLanguage(HintCaption)}\n{MultiLanguageAssistant.GetLanguage(name)}";
    }
}

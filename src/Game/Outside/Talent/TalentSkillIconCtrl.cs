namespace Brimwold;

/// <summary>The picture of a talent in its frame, without colours until it is learned.</summary>
public sealed class TalentSkillIconCtrl : Component
{
    const float ColourTime = .2f;

    public Image Skill_Icon = null!, Skill_Bg = null!;
    public EquipCombineIconCtrl Gleam = null!;

    public void Show(TalentItemData talent)
    {
        string suffix = talent.GetLockState() == TalentLockState.Unlock ? "" : "_gray";
        Skill_Icon.Sprite = SpriteManager.GetTalentIcon(talent.Row.IconPath + suffix);
        Skill_Bg.Sprite = SpriteManager.GetTalentIcon((talent.IsBigTalent() ? "Talent_Slot_Big_BG" : "Talent_Slot_Normal_BG") + suffix);
        SetGrey(0);
    }

    /// <summary>From grey to its colours, over which a strip of light runs.</summary>
    public Sequence Colour()
    {
        SetGrey(1);
        return Sequence.Of().Append(Tween.Float(() => Skill_Icon.Grey, SetGrey, 0, ColourTime)).Call(Gleam.Play);
    }

    void SetGrey(float value) => Skill_Icon.Grey = Skill_Bg.Grey = value;
}

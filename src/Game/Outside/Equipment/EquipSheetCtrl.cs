/*
 * Fills the description of one piece in two passes: Show sets the icon, background and attributes,
 * ShowTexts writes the texts, the level and the skill lines. Because they are separate, a change
 * of language needs only the second. The skill lines are copies of SkillInfoAttributeOne, held in
 * _skills and rebuilt on each ShowTexts. PlayLevelUp changes no data; it only animates what is
 * already there.
 */
namespace Brimwold;

/// <summary>All there is to read about a piece of equipment, in every window that describes one.</summary>
public sealed class EquipSheetCtrl : Component
{
    public Text TextQuality = null!, Text_Level = null!, EquipDesctText = null!, TextSpecialSkillTitle = null!, RelicTitleTipText = null!;
    public Image QualityBG = null!;
    public Node EquipParent = null!, SkillLayout = null!;
    public EquipInfoAttributeOne EquipInfoAttributeOne = null!;
    public SkillInfoAttributeOne SkillInfoAttributeOne = null!;
    public Animator? m_levelUpEffect1, m_levelUpEffect2;

    readonly List<SkillInfoAttributeOne> _skills = [];

    [NotKept] public EquipOneCtrl? Icon { get; private set; }

    /// <summary>What does not depend on the language.</summary>
    public void Show(EquipItemData item)
    {
        // The icon is made once and reused for later pieces; a new one is created only when there
        // is none or the old one is no longer alive.
        if (!Icon.Alive()) Icon = UIResourceCreator.CreateEquipOne(EquipParent);
        Icon?.Init(item, false);
        Icon?.ShowLevel(false);
        QualityBG.Sprite = item.GetTitleBgSprite();
        EquipInfoAttributeOne.Show(item);
    }

    public void ShowTexts(EquipItemData item)
    {
        TextQuality.Value = item.GetQualityName();
        EquipDesctText.Value = item.GetDesc();
        TextSpecialSkillTitle.Value = MultiLanguageAssistant.GetLanguage("SpecialSkill");
        RelicTitleTipText.Value = MultiLanguageAssistant.GetLanguage("EquipRateDesc_5");
        ShowLevel(item);
        ShowSkills(item);
    }

    public void ShowLevel(EquipItemData item) => Text_Level.Value = $"{MultiLanguageAssistant.GetLanguage("EquipInfoLevel")}: {item.GetLevel()}/{item.GetMaxLevel()}";

    /// <summary>First what has become better, then all around it.</summary>
    public Sequence PlayLevelUp()
    {
        const float grow = .15f;
        m_levelUpEffect1?.Play("Show");
        m_levelUpEffect2?.Play("Show");
        // Attributes and icon swell together from 0 to 0.15 s and shrink until 0.3 s; the level
        // text starts at 0.15 s, at their peak, and ends at 0.45 s.
        return Pulse(EquipInfoAttributeOne.Node, 1.2f).Insert(0, Pulse(EquipParent, 1.2f)).Insert(grow, Pulse(Text_Level.Node, 1.1f));
        static Sequence Pulse(Node node, float size)
        {
            // A pulse that was cut short may have left another size behind.
            node.LocalScale = System.Numerics.Vector3.One;
            return Sequence.Of(node).Append(node.ScaleTo(size, grow)).Append(node.ScaleTo(1, grow));
        }
    }

    /// <summary>Those of all qualities; the piece knows the ones up to its own.</summary>
    void ShowSkills(EquipItemData item)
    {
        foreach (var line in _skills) line.Node.DestroyNow();
        _skills.Clear();
        var all = ((EquipCfgCsvPlus)CsvAssistant.GetEquipCfgCsv()).GetAllQualityList(item.EquipID);
        foreach (var (quality, text) in all)
        {
            var line = SkillInfoAttributeOne.Node.Copy(SkillInfoAttributeOne.Node.Parent).Get<SkillInfoAttributeOne>()!;
            line.Node.Active = true;
            line.Show(quality, MultiLanguageAssistant.GetLanguage(text), item.GetQuality() >= quality);
            _skills.Add(line);
        }
        SkillLayout.Active = _skills.Count > 0;
        // The tip stays only while a higher quality has a skill left to learn. With skills at 2, 3
        // and 4, a piece of quality 3 shows it and one of quality 4 does not.
        RelicTitleTipText.Node.Active = all.Keys.Any(quality => quality > item.GetQuality());
    }
}

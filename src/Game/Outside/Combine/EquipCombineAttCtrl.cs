namespace Brimwold;

/// <summary>One thing that gets better when a piece of equipment rises in quality.</summary>
public sealed class EquipCombineAttCtrl : Component
{
    public Text TextName = null!, TextBefore = null!, TextAfter = null!, TextDown = null!;

    /// <summary>For a number that grows.</summary>
    public Node BaseAtt = null!;

    /// <summary>For a skill that is new.</summary>
    public Node Skills = null!;

    /// <summary>All that gets better, each as a copy beside this one.</summary>
    public List<EquipCombineAttCtrl> CreateAll(EquipItemData before, EquipItemData after)
    {
        var (attribute, value) = before.GetMainAttribute();
        var rows = new List<EquipCombineAttCtrl>
        {
            Create().ShowNumber(MultiLanguageAssistant.GetLanguage("EquipUI_MaxLevel"), before.GetMaxLevel(), after.GetMaxLevel()),
            Create().ShowNumber(MultiLanguageAssistant.GetLanguage(CsvAssistant.GetAttributeCsv().GetRowByKey(attribute)?.OnlyNameId ?? 0), value, after.GetMainAttribute().Value),
        };
        if (after.Cfg is { QualityId: > 0 and var skill })
            rows.Add(Create().ShowSkill(MultiLanguageAssistant.GetLanguage("EquipUI_Skill"), MultiLanguageAssistant.GetLanguage(skill)));
        return rows;
    }

    EquipCombineAttCtrl Create()
    {
        var copy = Node.Copy(Node.Parent);
        copy.Active = true;
        return copy.Get<EquipCombineAttCtrl>()!;
    }

    EquipCombineAttCtrl ShowNumber(string name, int before, int after)
    {
        (BaseAtt.Active, Skills.Active) = (true, false);
        (TextName.Value, TextBefore.Value, TextAfter.Value) = (name, $"{before}", $"{after}");
        return this;
    }

    EquipCombineAttCtrl ShowSkill(string name, string text)
    {
        (BaseAtt.Active, Skills.Active) = (false, true);
        (TextName.Value, TextDown.Value) = (name, text);
        return this;
    }
}

using Brimwold.UI;

namespace Brimwold;

/// <summary>Tells what each merge takes, by the example of a plain piece and of a rare one.</summary>
public sealed class EquipCombineRuleUIPanelCtrl : UIBase
{
    // Each with the lowest quality that is told.
    const int PlainExample = 3010401, RareExample = 3010103;

    public Text TitleText = null!;
    public ButtonCtrl CloseBtn = null!, BlankBtn = null!;
    public Node NormalEquipRoot = null!, GodEquipRoot = null!, NormalEquipContent = null!, GodEquipContent = null!;

    /// <summary>The plain ones first.</summary>
    public List<ToggleCtrl> Toggles = [];

    /// <summary>The pattern of a line.</summary>
    public EquipCombineRuleOneCtrl EquipRuleOne = null!;

    public override void OnInit()
    {
        CloseBtn.onClick = BlankBtn.onClick = CloseSelf;
        CreateEquipRules(PlainExample, NormalEquipContent);
        CreateEquipRules(RareExample, GodEquipContent);
    }

    public override void OnLanguageChange()
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage("EquipCombineRule_Title");
        bool isRare = GodEquipRoot.Active;
        Toggles[0].Init(!isRare, "EquipCombineRule_TabNormal", "EquipCombineRule_TabNormal", () => ShowPage(isRare: false));
        Toggles[1].Init(isRare, "EquipCombineRule_TabGod", "EquipCombineRule_TabGod", () => ShowPage(isRare: true));
    }

    void ShowPage(bool isRare)
    {
        (NormalEquipRoot.Active, GodEquipRoot.Active) = (!isRare, isRare);
        Toggles[isRare ? 0 : 1].TriInActive();
    }

    void CreateEquipRules(int equipId, Node content)
    {
        for (; EquipManager.HasNextQuality(equipId); equipId++)
        {
            var line = EquipRuleOne.Node.Copy(content);
            line.Active = true;
            line.Get<EquipCombineRuleOneCtrl>()!.Init(equipId);
        }
    }
}

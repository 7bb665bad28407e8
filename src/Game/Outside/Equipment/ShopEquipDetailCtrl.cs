using Brimwold.UI;

namespace Brimwold;

/// <summary>Describes a piece of equipment that the player does not own, and may offer it.</summary>
public sealed class ShopEquipDetailCtrl : UIBase
{
    public ButtonCtrl ButtonClose = null!, ButtonMask = null!, ButtonConfirm = null!, Button_Buy = null!;
    public Text TextEquipName = null!, TextQuality = null!, Text_Level = null!, EquipDesctText = null!, TextSpecialSkillTitle = null!, RelicTitleTipText = null!,
        TextConfirm = null!;
    public Image QualityBG = null!;
    public Node EquipParent = null!, SkillLayout = null!, ConfirmPlacement = null!, m_buyNode = null!, soldOutNode = null!;
    public EquipInfoAttributeOne EquipInfoAttributeOne = null!;
    public SkillInfoAttributeOne SkillInfoAttributeOne = null!;
    public GoldTextCtrl m_buyCurrency = null!;

    readonly List<SkillInfoAttributeOne> _skills = [];
    ShopEquipDetailData _data = new(0);
    EquipItemData? _item;
    EquipOneCtrl? _icon;

    public override void OnInit()
    {
        ButtonClose.onClick = ButtonMask.onClick = CloseSelf;
        ButtonConfirm.onClick = () => Answer(_data.OnConfirm);
        Button_Buy.onClick = () => Answer(_data.OnBuy);
    }

    public override void OnShow()
    {
        _item = null;
        if (TransferData is not ShopEquipDetailData data) return;
        _data = data;
        _item = new(new EquipOneInfo { EquipID = data.EquipId });
        ShowIcon(_item);
        QualityBG.Sprite = _item.GetTitleBgSprite();
        EquipInfoAttributeOne.Show(_item);
        ConfirmPlacement.Active = data.OnConfirm != null;
        bool sells = data.Mode == ShopEquipDetailMode.BuyEquip, buyable = data is { OnBuy: not null, SoldOut: false };
        m_buyNode.Active = sells && buyable;
        soldOutNode.Active = sells && !buyable;
        m_buyCurrency.SetCurrencyType(data.CurrencyType);
        m_buyCurrency.SetValue(data.Price);
    }

    public override void OnLanguageChange()
    {
        if (_item == null) return;
        var language = LanguageManager.Instance;
        TextEquipName.Value = _item.GetName();
        TextQuality.Value = _item.GetQualityName();
        EquipDesctText.Value = _item.GetDesc();
        Text_Level.Value = $"{language.GetLanguageByTID("EquipInfoLevel")}: {_item.Level}/{_item.GetMaxLevel()}";
        TextSpecialSkillTitle.Value = language.GetLanguageByTID("SpecialSkill");
        RelicTitleTipText.Value = language.GetLanguageByTID("EquipRateDesc_5");
        TextConfirm.Value = language.GetLanguageByTID("SelectGift_ConfirmButton");
        ShowSkills(_item);
    }

    void ShowIcon(EquipItemData item)
    {
        if (!_icon.Alive()) _icon = UIResourceCreator.CreateEquipOne(EquipParent);
        _icon?.Init(item, false);
        _icon?.ShowLevel(false);
    }

    /// <summary>Those of all qualities; the piece knows the ones up to its own.</summary>
    void ShowSkills(EquipItemData item)
    {
        foreach (var line in _skills) line.Node.DestroyNow();
        _skills.Clear();
        foreach (var (quality, text) in ((EquipCfgCsvPlus)CsvAssistant.GetEquipCfgCsv()).GetAllQualityList(item.EquipID))
        {
            var line = SkillInfoAttributeOne.Node.Copy(SkillInfoAttributeOne.Node.Parent).Get<SkillInfoAttributeOne>()!;
            line.Node.Active = true;
            line.Show(quality, LanguageManager.Instance.GetLanguageByID(text), item.GetQuality() >= quality);
            _skills.Add(line);
        }
        SkillLayout.Active = _skills.Count > 0;
    }

    void Answer(Action? action)
    {
        action?.Invoke();
        CloseSelf();
    }
}

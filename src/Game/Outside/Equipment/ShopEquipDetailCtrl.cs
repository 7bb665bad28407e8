/*
 * Describes a piece by its id alone, building a temporary EquipItemData for the sheet. The
 * caller's ShopEquipDetailData decides which buttons appear and what they run; both lead through
 * Answer, which closes the window. OnShow must have set _item before OnLanguageChange can write
 * any text.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Describes a piece of equipment that the player does not own, and may offer it.</summary>
public sealed class ShopEquipDetailCtrl : UIBase
{
    public ButtonCtrl ButtonClose = null!, ButtonMask = null!, ButtonConfirm = null!, Button_Buy = null!;
    public Text TextEquipName = null!, TextConfirm = null!;
    public EquipSheetCtrl Sheet = null!;
    public Node ConfirmPlacement = null!, m_buyNode = null!, soldOutNode = null!;
    public GoldTextCtrl m_buyCurrency = null!;

    ShopEquipDetailData _data = new(0);
    EquipItemData? _item;

    public override void OnInit()
    {
        ButtonClose.onClick = ButtonMask.onClick = CloseSelf;
        ButtonConfirm.onClick = () => Answer(_data.OnConfirm);
        Button_Buy.onClick = () => Answer(_data.OnBuy);
        Button_Buy.Pays = true;
    }

    public override void OnShow()
    {
        // Cleared first, so that OnLanguageChange writes nothing when the window was opened
        // without proper data.
        _item = null;
        if (TransferData is not ShopEquipDetailData data) return;
        _data = data;
        _item = new(new EquipOneInfo { EquipID = data.EquipId });
        Sheet.Show(_item);
        ConfirmPlacement.Active = data.OnConfirm != null;
        // In BuyEquip mode exactly one of the two nodes shows: a missing OnBuy counts as sold out.
        // In the other modes neither does.
        bool sells = data.Mode == ShopEquipDetailMode.BuyEquip, buyable = data is { OnBuy: not null, SoldOut: false };
        m_buyNode.Active = sells && buyable;
        soldOutNode.Active = sells && !buyable;
        m_buyCurrency.SetCurrencyType(data.CurrencyType);
        m_buyCurrency.SetValue(data.Price);
    }

    public override void OnLanguageChange()
    {
        if (_item == null) return;
        TextEquipName.Value = _item.GetName();
        TextConfirm.Value = MultiLanguageAssistant.GetLanguage("SelectGift_ConfirmButton");
        Sheet.ShowTexts(_item);
    }

    /// <summary>
    /// Without an action the button merely closes the window.
    /// </summary>
    void Answer(Action? action)
    {
        action?.Invoke();
        CloseSelf();
    }
}

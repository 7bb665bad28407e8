namespace Brimwold;

/// <summary>What the player can do with the equipment that <see cref="ShopEquipDetailCtrl"/> describes.</summary>
public enum ShopEquipDetailMode { BuyEquip, Select, DetailOnly }

/// <summary>A piece of equipment to describe. Without anything else the player can only read.</summary>
public sealed class ShopEquipDetailData(int equipId)
{
    public int EquipId = equipId;
    public ShopEquipDetailMode Mode = ShopEquipDetailMode.DetailOnly;
    public Action? OnConfirm, OnBuy;
    public CurrencyType CurrencyType;
    public int Price;
    public bool SoldOut;
}

namespace Brimwold;

/// <summary>The boxes of the shop, as the server numbers them.</summary>
public enum ShopBoxType { eInvalid = -1, eLargeBox, eTenBox, eSmallBox, eSUpEquip, eSUpEquipTen }

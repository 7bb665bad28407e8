namespace Brimwold;

/// <summary>The kinds of items, as the table of items numbers them.</summary>
public enum ItemType { eCurrency = 0, eEquip = 1, eItem = 2, eInGame = 3, ePackRandom = 4, ePackChoose = 5, ePackFixed = 6, eRebornCoin = 9, eHang = 12 }

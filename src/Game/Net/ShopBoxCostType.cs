namespace Brimwold;

/// <summary>What a draw from a box is paid with.</summary>
public enum ShopBoxCostType { eAd, eKey, eDiamond }

namespace Brimwold;

/// <summary>What the server decides about the shop.</summary>
public sealed partial class ShopDataManager : CInstance<ShopDataManager>
{
    const int UnknownDiamondFreeCount = 2;

    /// <summary>How many adverts a day bring free diamonds.</summary>
    public int GetDiamondFreeTotalCount() => UnknownDiamondFreeCount;

    /// <summary>Something in the shop costs nothing now.</summary>
    public bool HasShopRedDot() => false;
}

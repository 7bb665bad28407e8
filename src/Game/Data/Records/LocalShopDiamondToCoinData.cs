namespace Brimwold;

public sealed class LocalShopDiamondToCoinData : JsonRecord<LocalShopDiamondToCoinData>
{
    /// <summary>The next gold of the shop costs nothing.</summary>
    public bool m_isBuyCoinFree { get; set; }
}

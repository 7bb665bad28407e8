namespace Brimwold;

public sealed class LocalShopDiamondToCoinData : JsonRecord<LocalShopDiamondToCoinData>
{
    /// <summary>The free gold of the shop was taken.</summary>
    public bool m_isBuyCoinFree { get; set; }
}

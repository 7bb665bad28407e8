using Proto.Shop;

namespace Brimwold;

/// <summary>The packs of diamonds that bring more than they say, the first time or several times.</summary>
public sealed class ShopRechargeDiamondData : JsonRecord<ShopRechargeDiamondData>
{
    /// <summary>By their rows in the table of the shop.</summary>
    public Dictionary<int, DiamondsConfigDto> m_diamondsConfigDic { get; } = [];

    public static ShopRechargeDiamondData Create(IEnumerable<DiamondsConfigDto> configs)
    {
        var data = new ShopRechargeDiamondData();
        data.UpdateConfigs(configs);
        return data;
    }

    public void UpdateConfigs(IEnumerable<DiamondsConfigDto> configs)
    {
        m_diamondsConfigDic.Clear();
        foreach (var config in configs) m_diamondsConfigDic[(int)config.ShopId] = config;
    }

    /// <summary>1: no more than it says.</summary>
    public int GetRate(int shopId) => m_diamondsConfigDic.TryGetValue(shopId, out var config) ? (int)config.Rate : 1;

    public int GetRemainCount(int shopId) => m_diamondsConfigDic.TryGetValue(shopId, out var config) ? (int)(config.Count - config.BuyCount) : 0;

    public override string ToJson() => m_diamondsConfigDic.Count == 0 ? "" : base.ToJson();
}

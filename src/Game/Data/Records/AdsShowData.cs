using Proto.Common;

namespace Brimwold;

/// <summary>How often each advert was shown today, as the server counts it.</summary>
public sealed class AdsShowData : JsonRecord<AdsShowData>
{
    /// <summary>By the number of the <see cref="AdPlacement"/>.</summary>
    public Dictionary<int, int> AdShowedDic = [];

    /// <summary>Empty when nothing was shown.</summary>
    public override string ToJson() => AdShowedDic.Count == 0 ? "" : base.ToJson();

    /// <summary>False when nothing has changed.</summary>
    public bool ApplyServerData(AdDataDto data)
    {
        var counts = data.AdDataMap.ToDictionary(entry => (int)entry.Key, entry => (int)entry.Value);
        if (counts.Count == AdShowedDic.Count && !counts.Except(AdShowedDic).Any()) return false;
        AdShowedDic = counts;
        return true;
    }
}

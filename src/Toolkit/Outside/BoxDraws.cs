namespace Brimwold;

/// <summary>What a draw from a box takes, and what can be in it.</summary>
public static class BoxDraws
{
    const int TenDraws = 10;

    extension(ShopDataManager shop)
    {
        /// <summary>What a draw takes, the cheapest first.</summary>
        /// <param name="other">What it can be paid with when no advert is watched.</param>
        /// <param name="hasAds">Adverts are left today.</param>
        public ShopBoxCostType GetShopBoxCostType(ShopBoxType box, out ShopBoxCostType other, out bool hasAds)
        {
            other = ShopBoxCostType.eDiamond;
            hasAds = false;
            if (box == ShopBoxType.eTenBox) return GameDataHub.User.Info.Item7Count < TenDraws ? ShopBoxCostType.eDiamond : ShopBoxCostType.eKey;
            if (ShopDataManager.AdvertOf(box) is not { } placement)
            {
                GLog.LogError("GetShopBoxCostType == invalid:{0}", box);
                return other;
            }
            hasAds = !AdsPlatformHelper.IfAdsShowOff(placement);
            var cost = (box == ShopBoxType.eSmallBox ? shop.HasSmallBoxKey() : shop.HasBoxKey()) ? ShopBoxCostType.eKey : ShopBoxCostType.eDiamond;
            if (!hasAds) return cost;
            other = cost;
            return ShopBoxCostType.eAd;
        }
    }

    extension(UpBoxManager boxes)
    {
        /// <summary>Null, and a line in the log, for a box that is not there.</summary>
        public List<int>? GetBoxItemIds(int activityId)
        {
            if (boxes.UpBoxDataDic.TryGetValue(activityId, out var box)) return [.. box.EquipIds];
            GLog.LogError("UpBoxDataDic Can Not Find KEY:{0}", activityId);
            return null;
        }

        /// <summary>Its pieces as good as they can get, the last one first.</summary>
        public List<EquipItemData> GetUpBoxEquipList(int activityId) => [.. boxes.UpBoxDataDic[activityId].EquipIds.Reverse().Select(static id =>
            new EquipItemData(new() { EquipID = id, Level = new EquipItemData(new() { EquipID = id }).GetMaxLevel() }))];
    }
}

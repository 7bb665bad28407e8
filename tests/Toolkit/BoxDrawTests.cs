/*
 * Checks two decisions against the loaded game tables: what a box draw is paid with, and whether a
 * piece of equipment can be merged. The constructor loads the tables first, since both tests go
 * straight to the managers. The tests write into shared singletons, such as the user's item counts
 * and the equipment store, so the class belongs to a collection, whose tests xUnit runs one after
 * another.
 */
namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class BoxDrawTests : ContentTest
{
    public BoxDrawTests() => DataCenter.Instance.LoadAll();

    /// <summary>
    /// The small box costs an advert while one is left, with a key as the other way if one is held,
    /// else diamonds. After 999 adverts the key pays, and without a key diamonds do. The ten box
    /// wants ten keys: 9 still mean diamonds, 10 mean keys.
    /// </summary>
    [Theory]
    [InlineData(ShopBoxType.eSmallBox, 0, 0, ShopBoxCostType.eAd, ShopBoxCostType.eDiamond, true)]
    [InlineData(ShopBoxType.eSmallBox, 1, 0, ShopBoxCostType.eAd, ShopBoxCostType.eKey, true)]
    [InlineData(ShopBoxType.eSmallBox, 1, 999, ShopBoxCostType.eKey, ShopBoxCostType.eDiamond, false)]
    [InlineData(ShopBoxType.eSmallBox, 0, 999, ShopBoxCostType.eDiamond, ShopBoxCostType.eDiamond, false)]
    [InlineData(ShopBoxType.eTenBox, 9, 0, ShopBoxCostType.eDiamond, ShopBoxCostType.eDiamond, false)]
    [InlineData(ShopBoxType.eTenBox, 10, 0, ShopBoxCostType.eKey, ShopBoxCostType.eDiamond, false)]
    public void A_draw_takes_the_cheapest(ShopBoxType box, int keys, int advertsShown, ShopBoxCostType cost, ShopBoxCostType other, bool hasAds)
    {
        // Both counts get the same number, so a row need not say which of the two its box draws
        // on.
        GameDataHub.User.Info.SetItem6Count(keys);
        GameDataHub.User.Info.SetItem7Count(keys);
        AdsPlatformHelper.SetAdsShowTimes(AdPlacement.eDiamondBoxSmall, advertsShown);
        Assert.Equal((cost, other, hasAds), (ShopDataManager.Instance.GetShopBoxCostType(box, out var instead, out bool left), instead, left));
    }

    [Fact]
    public void A_piece_that_can_rise_tells_so_and_one_of_its_kind_may_be_used_up()
    {
        var store = EquipManager.Instance;
        store.OnLoginEquipUpdate(Enumerable.Range(1, 3).Select(static row => new Proto.Common.EquipmentDto { RowId = (ulong)row, EquipId = 3010401, Level = 1 }));
        var (main, other) = (store.CombineList[0], store.CombineList[1]);
        Assert.True(main.TryGetMergeState(out var alone, null));
        // With no main piece chosen the state speaks of the piece alone. With one chosen, an equal
        // piece may be main or be used up, so both flags are set.
        Assert.Equal((EquipMergeState.eCanMergeMain, EquipMergeState.eCanMergeMain | EquipMergeState.eCanMergeRelate), (alone, store.GetMergeState(other, main.Equip)));
    }
}

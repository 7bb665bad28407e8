using Proto.Shop;

namespace Brimwold;

// The three boxes of equipment.
public sealed partial class ShopDataManager
{
    public ShopDiamondBoxInfo SmallBoxInfo { get; } = ShopDiamondBoxInfo.FromJson(PlayerPrefsManager.Instance.GetShopSmallBoxConfig());
    public ShopDiamondBoxInfo LargeBoxInfo { get; } = ShopDiamondBoxInfo.FromJson(PlayerPrefsManager.Instance.GetShopDiamondBoxConfig());

    /// <summary>Ten draws at once from the large one; only its counts are used.</summary>
    public ShopDiamondBoxInfo TenBoxInfo { get; } = ShopDiamondBoxInfo.FromJson(PlayerPrefsManager.Instance.GetShopTenBoxConfig());

    // By 1 for the small box, 2 for the large one, 3 for its ten draws; others have none.
    public uint GetBoxRemainTimes(int box) => GetBox(box)?.RemainTimes ?? 0;
    public uint GetBoxMaxTimes(int box) => GetBox(box)?.maxTimes ?? 0;

    public void UpdateByShopInfoResponse(ShopGetInfoResponse answer)
    {
        (SmallBoxInfo.maxTimes, LargeBoxInfo.maxTimes, TenBoxInfo.maxTimes) = (answer.DailySmallBoxMaxCnt, answer.DailyLargeBoxMaxCnt, answer.DailyLargeTenBoxMaxCnt);
        Update((answer.SmallBoxAdTime, answer.SmallBoxLimitCnt, answer.DailySmallBoxCnt), (answer.LargeBoxAdTime, answer.LargeBoxPurpleCount, answer.DailyLargeBoxCnt),
            answer.DailyLargeBoxTenCnt);
    }

    public void UpdateByOpenBoxResponse(ShopOpenBoxResponse answer) =>
        Update((answer.SmallBoxAdTime, answer.SmallBoxLimitCnt, answer.DailySmallBoxCnt), (answer.LargeBoxAdTime, answer.LargeBoxPurpleCount, answer.DailyLargeBoxCnt),
            answer.DailyLargeBoxTenCnt);

    void Update((ulong AdTime, uint ToPurple, uint Left) small, (ulong AdTime, uint ToPurple, uint Left) large, uint tenLeft)
    {
        (SmallBoxInfo.TimeStamp, SmallBoxInfo.OpenBoxPurpleCount, SmallBoxInfo.RemainTimes) = small;
        (LargeBoxInfo.TimeStamp, LargeBoxInfo.OpenBoxPurpleCount, LargeBoxInfo.RemainTimes) = large;
        TenBoxInfo.RemainTimes = tenLeft;
        PlayerPrefsManager.Instance.SetShopSmallBoxConfig(SmallBoxInfo.ToJson());
        PlayerPrefsManager.Instance.SetShopDiamondBoxConfig(LargeBoxInfo.ToJson());
        PlayerPrefsManager.Instance.SetShopTenBoxConfig(TenBoxInfo.ToJson());
    }

    ShopDiamondBoxInfo? GetBox(int box) => box switch { 1 => SmallBoxInfo, 2 => LargeBoxInfo, 3 => TenBoxInfo, _ => null };
}

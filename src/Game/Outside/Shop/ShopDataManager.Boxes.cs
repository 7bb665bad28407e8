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

    /// <summary>Asks for all that the shop offers now.</summary>
    /// <param name="ifForce">The player waits for it, and hears what goes wrong.</param>
    public void RequestShopGetInfo(Action<ShopGetInfoResponse>? onSuccess, Action<PBErrorMsg>? onError, bool ifForce) =>
        NetworkManager.RequestShopGetInfo(answer =>
        {
            UpdateByShopInfoResponse(answer);
            QevGame.Event.PushEvent(EventType.UIMain_UpdateShopUI);
            onSuccess?.Invoke(answer);
        }, onError, ifForce);

    public void UpdateByShopInfoResponse(ShopGetInfoResponse answer)
    {
        (SmallBoxInfo.TimeStamp, SmallBoxInfo.OpenBoxPurpleCount) = (answer.SmallBoxAdTime, answer.SmallBoxLimitCnt);
        (LargeBoxInfo.TimeStamp, LargeBoxInfo.OpenBoxPurpleCount) = (answer.LargeBoxAdTime, answer.LargeBoxPurpleCount);
        (SmallBoxInfo.RemainTimes, LargeBoxInfo.RemainTimes, TenBoxInfo.RemainTimes) = (answer.DailySmallBoxCnt, answer.DailyLargeBoxCnt, answer.DailyLargeBoxTenCnt);
        (SmallBoxInfo.maxTimes, LargeBoxInfo.maxTimes, TenBoxInfo.maxTimes) = (answer.DailySmallBoxMaxCnt, answer.DailyLargeBoxMaxCnt, answer.DailyLargeTenBoxMaxCnt);
        SaveBoxes();
    }

    public void UpdateByOpenBoxResponse(ShopOpenBoxResponse answer)
    {
        (SmallBoxInfo.TimeStamp, SmallBoxInfo.OpenBoxPurpleCount) = (answer.SmallBoxAdTime, answer.SmallBoxLimitCnt);
        (LargeBoxInfo.TimeStamp, LargeBoxInfo.OpenBoxPurpleCount) = (answer.LargeBoxAdTime, answer.LargeBoxPurpleCount);
        (SmallBoxInfo.RemainTimes, LargeBoxInfo.RemainTimes, TenBoxInfo.RemainTimes) = (answer.DailySmallBoxCnt, answer.DailyLargeBoxCnt, answer.DailyLargeBoxTenCnt);
        SaveBoxes();
    }

    ShopDiamondBoxInfo? GetBox(int box) => box switch { 1 => SmallBoxInfo, 2 => LargeBoxInfo, 3 => TenBoxInfo, _ => null };

    void SaveBoxes()
    {
        PlayerPrefsManager.Instance.SetShopSmallBoxConfig(SmallBoxInfo.ToJson());
        PlayerPrefsManager.Instance.SetShopDiamondBoxConfig(LargeBoxInfo.ToJson());
        PlayerPrefsManager.Instance.SetShopTenBoxConfig(TenBoxInfo.ToJson());
    }
}

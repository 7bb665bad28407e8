/*
 * Keeps what the server tells about the equipment boxes: draws left, draws to the guaranteed piece
 * and the time of the next advert. Both kinds of answer go through Update, which fills the three
 * records and stores them, so memory and settings change together. The limited box is kept apart
 * in SuperEquipData, which is not stored and is null again after Load.
 */
using Proto.Shop;
using Proto.SuperEquip;

namespace Brimwold;

// The three boxes of equipment, and the one that comes for a limited time.
public sealed partial class ShopDataManager
{
    const int LimitedBox = 4;

    /// <summary>
    /// Load, called by the constructor, fills this and the other two records, so they are not null
    /// afterwards.
    /// </summary>
    public ShopDiamondBoxInfo SmallBoxInfo { get; private set; } = null!;
    public ShopDiamondBoxInfo LargeBoxInfo { get; private set; } = null!;

    /// <summary>Ten draws at once from the large one; only its counts are used.</summary>
    public ShopDiamondBoxInfo TenBoxInfo { get; private set; } = null!;

    /// <summary>The box that opens for a limited time; null while none is known.</summary>
    public SuperEquipDto? SuperEquipData { get; private set; }

    /// <summary>No activity has the largest number.</summary>
    public uint SuperEquipActivityId => SuperEquipData?.ActivityId ?? uint.MaxValue;
    public int GetSuperEquipPurpleCount() => (int)(SuperEquipData?.PurpleCount ?? 0);
    public int GetSuperEquipSuperCount() => (int)(SuperEquipData?.SuperCount ?? 0);
    public ulong GetSuperEquipEndTimestamp() => SuperEquipData?.EndTimestamp ?? 0;

    // By 1 for the small box, 2 for the large one, 3 for its ten draws; others have none.
    public uint GetBoxRemainTimes(int box) => GetBox(box)?.RemainTimes ?? 0;
    public uint GetBoxMaxTimes(int box) => GetBox(box)?.maxTimes ?? 0;

    public bool HasSmallBoxKey() => GameDataHub.User.Info.Item6Count > 0;
    public bool HasBoxKey() => GameDataHub.User.Info.Item7Count > 0;

    /// <summary>Right now.</summary>
    public bool CanOpenBoxByAd(ShopBoxType box) =>
        AdvertOf(box) is { } placement && AdsPlatformHelper.IfAdsLoaded(placement) && Now >= (long)(box == ShopBoxType.eSmallBox ? SmallBoxInfo : LargeBoxInfo).TimeStamp;

    /// <summary>
    /// The daily maxima come with this answer and not with the one for opening a box. They are set
    /// before Update, because Update writes the whole records to the settings.
    /// </summary>
    public void UpdateByShopInfoResponse(ShopGetInfoResponse answer)
    {
        (SmallBoxInfo.maxTimes, LargeBoxInfo.maxTimes, TenBoxInfo.maxTimes) = (answer.DailySmallBoxMaxCnt, answer.DailyLargeBoxMaxCnt, answer.DailyLargeTenBoxMaxCnt);
        Update((answer.SmallBoxAdTime, answer.SmallBoxLimitCnt, answer.DailySmallBoxCnt), (answer.LargeBoxAdTime, answer.LargeBoxPurpleCount, answer.DailyLargeBoxCnt),
            answer.DailyLargeBoxTenCnt);
    }

    public void UpdateByOpenBoxResponse(ShopOpenBoxResponse answer) =>
        Update((answer.SmallBoxAdTime, answer.SmallBoxLimitCnt, answer.DailySmallBoxCnt), (answer.LargeBoxAdTime, answer.LargeBoxPurpleCount, answer.DailyLargeBoxCnt),
            answer.DailyLargeBoxTenCnt);

    /// <summary>Only the first one counts.</summary>
    public void SetSuperEquipData(IReadOnlyList<SuperEquipDto> activities)
    {
        // An empty list changes nothing: the activity known before stays.
        if (activities is not [var first, ..]) return;
        SuperEquipData = first;
        var row = CsvAssistant.GetEquipmentBoxCsv().GetRowByKey(LimitedBox);
        LogIf(first.ConfigId != LimitedBox, $"ConfigId!={LimitedBox}");
        // Without a row the limit is null and the comparison is false, so a missing row logs
        // nothing here. The checks only report; the data has already been taken over.
        LogIf(first.PurpleCount > row?.PurpleLimit, $"PurpleCount > {row?.PurpleLimit}");
        LogIf(first.SuperCount > row?.SLimit, $"SuperCount > {row?.SLimit}");
        LogIf(first.StartTimestamp == 0, "activityData.StartTimestamp == 0!");
        LogIf(first.EndTimestamp == 0, "activityData.EndTimestamp == 0!");
        LogIf(first.EndTimestamp < first.StartTimestamp, "StartTimestamp>EndTimestamp");

        static void LogIf(bool isWrong, string error)
        {
            if (isWrong) GLog.LogError(error);
        }
    }

    /// <summary>
    /// The tuples are taken apart by position, so their order must match the assignments: advert
    /// time, draws to the guaranteed piece, draws left. The ten draws have just a count, as they
    /// have no advert of their own.
    /// </summary>
    void Update((ulong AdTime, uint ToPurple, uint Left) small, (ulong AdTime, uint ToPurple, uint Left) large, uint tenLeft)
    {
        (SmallBoxInfo.TimeStamp, SmallBoxInfo.OpenBoxPurpleCount, SmallBoxInfo.RemainTimes) = small;
        (LargeBoxInfo.TimeStamp, LargeBoxInfo.OpenBoxPurpleCount, LargeBoxInfo.RemainTimes) = large;
        TenBoxInfo.RemainTimes = tenLeft;
        PlayerPrefsManager.Instance.SetShopSmallBoxConfig(SmallBoxInfo.ToJson());
        PlayerPrefsManager.Instance.SetShopDiamondBoxConfig(LargeBoxInfo.ToJson());
        PlayerPrefsManager.Instance.SetShopTenBoxConfig(TenBoxInfo.ToJson());
    }

    /// <summary>
    /// These numbers are not those of ShopBoxType: the small box is 1 here but 2 there, and the
    /// large one is 2 here but 0 there. A cast from one to the other would pick the wrong box.
    /// </summary>
    ShopDiamondBoxInfo? GetBox(int box) => box switch { 1 => SmallBoxInfo, 2 => LargeBoxInfo, 3 => TenBoxInfo, _ => null };

    /// <summary>
    /// Null means that the box has no advert, and CanOpenBoxByAd is then false. That method treats
    /// whatever is not the small box as the large one, so a further box with an advert needs its
    /// own time there.
    /// </summary>
    internal static AdPlacement? AdvertOf(ShopBoxType box) => box switch
    {
        ShopBoxType.eSmallBox => AdPlacement.eDiamondBoxSmall,
        ShopBoxType.eLargeBox => AdPlacement.eDiamondBoxLarge,
        _ => null,
    };
}

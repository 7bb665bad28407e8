/*
 * Turns what a feature wants into a protocol message, sends it, and sorts the answer into success
 * or failure. The feature methods fill a message and hand it to Request, some by way of
 * RequestForAdvert, which adds a report to analytics. Request puts in the common head and passes
 * the message to TrySendMessage, which may log in first; later the answer leads to onSuccess or
 * onError. The flag force decides whether a mask holds up the player, cache whether the message is
 * kept while there is no connection. Unless operation is given, CallerMemberName puts the feature
 * method's name into the log.
 */
using System.Runtime.CompilerServices;
using Proto.Activity;
using Proto.Equip;
using Proto.GiftPack;
using Proto.GrowthFund;
using Proto.HangUp;
using Proto.Mission;
using Proto.SevenDayTask;
using Proto.Talent;

namespace Brimwold;

// The requests of the features, a line for each. The records are up to date before a feature hears of its answer.
public static partial class NetworkManager
{
    /// <summary>
    /// Login calls this after it has set IsLogin, so TrySendMessage sends it without another login.
    /// Asked before that, with a network there, it would start Login again, which asks for this
    /// list in turn. A login can also happen in a battle, on behalf of another request; then no
    /// mask comes up over the fight.
    /// </summary>
    public static void RequestGetActivityListWhenLogin(Action<ActivityGetListResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new ActivityGetListRequest(), onSuccess, onError, force: !GameModules.IsInBattle);

    /// <summary>
    /// No mask, so the player can go on while the answer is under way. If a login has to come
    /// first, it runs without a mask as well.
    /// </summary>
    public static void MissionGetInfoRequest(Action<MissionGetInfoResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new MissionGetInfoRequest(), onSuccess, onError, force: false);

    public static void MissionDailyPlayBuyCountRequest(int configId, Action<MissionDailyPlayBuyCountResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new MissionDailyPlayBuyCountRequest { DailyConfigId = (uint)configId }, onSuccess, onError);

    /// <summary>
    /// Sent by Request itself, so no advert result goes to analytics from here. T is written out
    /// because a lambda without parameter types gives nothing to infer it from.
    /// </summary>
    public static void MissionDailyGoldRequestAd(Action<MissionDailyPlayAdCoinsResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request<MissionDailyPlayAdCoinsResponse>(new MissionDailyPlayAdCoinsRequest(), answer =>
        {
            // Pushed before the caller is told, and also when he passed no callback. A refusal
            // does not get here, as this lambda runs for Code 0.
            QevGame.Event.PushEvent(EventType.CurrencyUpdate);
            onSuccess?.Invoke(answer);
        }, onError);

    /// <summary>Paid by an advert, by a revive coin, or else by diamonds.</summary>
    public static void RequestBuyReborn(bool isAd, bool isRebornCoin, Action<MissionRebornResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        RequestForAdvert(new MissionRebornRequest { IsAd = isAd, IsUseCoin = isRebornCoin, BattleType = GetBattleType(GameDataHub.Mode.GameMode) },
            isAd, onSuccess, onError, cache: true);

    public static void RequestMissionReceiveBox(int id, Action<MissionReceiveBoxResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new MissionReceiveBoxRequest { ConfigId = (uint)id }, onSuccess, onError);

    public static void RequestCollectChallengeMissionBox(int id, Action<MissionChallengeRewardResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new MissionChallengeRewardRequest { ChallengeId = (uint)id }, onSuccess, onError);

    /// <summary>
    /// Neither level nor cost is checked here: a refusal by the server comes back as a Code other
    /// than 0 and ends in onError.
    /// </summary>
    public static void RequestUpgradeEquip(ulong rowId, uint upgradeCount, Action<EquipUpgradeResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new EquipUpgradeRequest { RowId = rowId, Count = upgradeCount }, onSuccess, onError);

    /// <param name="rowIds">The piece that rises, then those that it uses up.</param>
    public static void RequestComposeEquip(IEnumerable<ulong> rowIds, Action<EquipComposeResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new EquipComposeRequest { ComposeData = { new EquipComposeData { RowIds = { rowIds } } } }, onSuccess, onError);

    /// <param name="rowIds">In <see cref="EquipQualityRules.GetMergeGroup">groups</see>, one for each piece that rises; what is left over stays as it is.</param>
    public static void RequestComposeEquipAll(IEnumerable<ulong> rowIds, Action<EquipComposeResponse>? onSuccess, Action<PBErrorMsg>? onError)
    {
        // Has to be at least 1, because Chunk throws on less.
        int size = EquipQualityRules.GetMergeGroup();
        // Chunk cuts the ids in the order given, so the caller has to put those of one group side
        // by side. With a size of 3, seven ids give groups of 3, 3 and 1; the last fails the
        // length check, and the request holds two entries. With fewer ids than one group it still
        // goes out, without an entry.
        Request(new EquipComposeRequest { ComposeData = { rowIds.Chunk(size).Where(group => group.Length == size).Select(group => new EquipComposeData { RowIds = { group } }) } },
            onSuccess, onError);
    }

    public static void RequestEquipLevelReset(IEnumerable<ulong> rowIds, Action<EquipLevelResetResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new EquipLevelResetRequest { RowIds = { rowIds } }, onSuccess, onError);

    /// <param name="rowIds">By position, 0 where nothing is worn.</param>
    public static void RequestWearEquip(IEnumerable<ulong> rowIds, Action<EquipWearResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new EquipWearRequest { RowIds = { rowIds } }, onSuccess, onError, force: false);

    /// <param name="isBig">Of the line of the big talents.</param>
    public static void RequestUpgradeTalent(bool isBig, Action<TalentUpgradeResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new TalentUpgradeRequest { IsAdvanced = isBig }, onSuccess, onError);

    public static void RequestHangUpGetInfo(Action<HangUpGetInfoResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new HangUpGetInfoRequest(), onSuccess, onError, force: false);

    public static void RequestHangUpReceive(Action<HangUpReceiveResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new HangUpReceiveRequest(), onSuccess, onError);

    /// <summary>
    /// isAd is needed twice: in the message for the server, and as an argument that makes
    /// RequestForAdvert report to analytics.
    /// </summary>
    public static void RequestHangUpQuickReceive(bool isAd, Action<HangUpQuickResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        RequestForAdvert(new HangUpQuickRequest { IsAd = isAd }, isAd, onSuccess, onError);

    /// <summary>
    /// The caller gets the SevenDayDto alone, just as it stands in the answer, with no check for
    /// null.
    /// </summary>
    public static void RequestGetSevenDayInfo(Action<SevenDayDto>? onSuccess, Action<PBErrorMsg>? onError, bool force = true) =>
        Request<SevenDayTaskGetInfoResponse>(new SevenDayTaskGetInfoRequest(), answer => onSuccess?.Invoke(answer.SevenDayDto), onError, force);

    public static void RequestGetSevenDayTaskReward(int taskId, Action<SevenDayTaskRewardResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new SevenDayTaskRewardRequest { TaskId = (uint)taskId }, onSuccess, onError);

    /// <summary>
    /// Neither number may be negative: the casts do not raise it to 0 as Count does for battle
    /// reports.
    /// </summary>
    public static void RequestGetCarnivalActiveReward(int configId, int selectedRewardIdx, Action<SevenDayTaskActiveRewardResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new SevenDayTaskActiveRewardRequest { ConfigId = (uint)configId, SelectIdx = (uint)selectedRewardIdx }, onSuccess, onError);

    /// <summary>
    /// With force false the same request runs without a mask, which suits a refresh in the
    /// background; a missing login is still made up for first.
    /// </summary>
    public static void RequestGrowthFundGetInfo(Action<GrowthFundGetInfoResponse>? onSuccess, Action<PBErrorMsg>? onError, bool force = true) =>
        Request(new GrowthFundGetInfoRequest(), onSuccess, onError, force);

    public static void RequestGrowthFundReceiveReward(uint configID, Action<GrowthFundReceiveRewardResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new GrowthFundReceiveRewardRequest { ConfigId = configID }, onSuccess, onError);

    public static void RequestGiftPackGetInfo(Action<GiftPackGetInfoResponse>? onSuccess, Action<PBErrorMsg>? onError, bool force = true) =>
        Request(new GiftPackGetInfoRequest(), onSuccess, onError, force);

    public static void RequestGiftPackRewardByAd(uint shopId, Action<GiftPackAdResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new GiftPackAdRequest { ShopId = shopId }, onSuccess, onError);

    public static void RequestGiftPackChargeDaysReward(uint configId, Action<GiftPackChargeDaysRewardResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new GiftPackChargeDaysRewardRequest { ConfigId = configId }, onSuccess, onError);

    /// <summary>Sends a request with its head, after a login if need be.</summary>
    /// <param name="onSuccess">Gets the answer that belongs to the request, when it says that all is done.</param>
    /// <param name="onError">Gets anything else.</param>
    /// <param name="force">The player has to wait for it.</param>
    /// <param name="cache">It must arrive, if need be later.</param>
    internal static void Request<T>(IMessageExtention message, Action<T>? onSuccess, Action<PBErrorMsg>? onError = null, bool force = true, bool cache = false,
        [CallerMemberName] string operation = "") where T : IAnswer
    {
        // A message that is no IRequest goes out without a head.
        if (message is IRequest request) request.CommonParams = GetCommonParams();
        TrySendMessage(message, answer =>
        {
            // Fails for null, which stands for a failed login, for an answer of another type such
            // as ErrorMsg, and for the right type with a Code other than 0.
            if (answer is T { Code: 0 } done)
            {
                onSuccess?.Invoke(done);
                // Keeps a success from running into the error path below, so one request does not
                // call both callbacks.
                return;
            }
            // Nobody has paid yet: the order is asked for again and again.
            if (answer?.Code == Const.ErrorCode.OrderUnpaid) GLog.Log("{0}: not paid", operation);
            else GLog.LogError("{0} == Error:{1}", operation, answer?.Code);
            // The code counts just when it comes from the expected type. A T with Code 7 gives 7;
            // an ErrorMsg with Code 7 gives 0, and whoever needs more has to look at the answer,
            // which goes along.
            onError?.Invoke(new(answer, answer is T ? answer.Code : 0));
        }, force, cache);
    }
}

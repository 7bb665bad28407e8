/*
 * Ties each message class to its number on the wire by name alone. When PackageFactory is first
 * used, it takes every class that implements IMessageExtention, looks up the public constant with
 * exactly the class's simple name, and builds its two tables from what it finds. A class without a
 * constant, or two classes with one number, make that initialization throw, and then no message
 * can be created at all. A constant without a class does no such harm: CreateMessage just returns
 * null for its number.
 */
namespace Brimwold;

/// <summary>The id of every message that travels on its own. An answer has its request's id plus one, but for the use of items.</summary>
public static class PackageID
{
    /// <summary>
    /// The class behind this id is a plain IMessageExtention, not an IRequest, so it has no
    /// CommonParams to offer and cannot be passed to Accounts.Open. CreateAnswer still serves it:
    /// 9001 + 1 gives DevelopLoginResponse.
    /// </summary>
    public const int DevelopLoginRequest = 9001;
    public const int DevelopLoginResponse = 9002;
    public const int DevelopChangeResourceRequest = 9003;
    public const int DevelopChangeResourceResponse = 9004;
    public const int DevelopToolsRequest = 9005;
    public const int DevelopToolsResponse = 9006;

    /// <summary>
    /// An answer that belongs to no request: no class has 9998, so CreateAnswer does not arrive
    /// here by adding one.
    /// </summary>
    public const int ErrorMsg = 9999;

    /// <summary>
    /// Accounts.Open lets this request in without a token, since it is the one that finds or
    /// creates the account.
    /// </summary>
    public const int UserLoginRequest = 10101;
    public const int UserLoginResponse = 10102;
    public const int UserGetInfoRequest = 10103;
    public const int UserGetInfoResponse = 10104;
    public const int UserHeartbeatRequest = 10105;
    public const int UserHeartbeatResponse = 10106;
    public const int UserUpdateSystemMaskRequest = 10107;
    public const int UserUpdateSystemMaskResponse = 10108;
    public const int UserUpdateGuideMaskRequest = 10109;
    public const int UserUpdateGuideMaskResponse = 10110;

    public const int ItemUseRequest = 10201;
    /// <summary>
    /// CreateAnswer names this pair explicitly, because 10201 + 1 = 10202 has no class and would
    /// give null. The number follows directly on DevelopToolsResponse, so the next develop message
    /// cannot take 9007: the duplicate key would stop the factory's table from being built.
    /// </summary>
    public const int ItemUseResponse = 9007;

    /// <summary>
    /// The numbers here start at 10303; for 10301 and 10302 CreateMessage returns null.
    /// </summary>
    public const int EquipWearRequest = 10303;
    public const int EquipWearResponse = 10304;
    public const int EquipUpgradeRequest = 10305;
    public const int EquipUpgradeResponse = 10306;
    public const int EquipComposeRequest = 10307;
    public const int EquipComposeResponse = 10308;
    public const int EquipLevelResetRequest = 10309;
    public const int EquipLevelResetResponse = 10310;

    /// <summary>
    /// The namespace is not part of the lookup. The prefix in the class name is what keeps this
    /// apart from UserGetInfoRequest or TaskGetInfoRequest; two classes with the same simple name
    /// would both find one constant and collide.
    /// </summary>
    public const int MissionGetInfoRequest = 10401;
    public const int MissionGetInfoResponse = 10402;
    public const int MissionStartRequest = 10403;
    public const int MissionStartResponse = 10404;
    public const int MissionCompleteRequest = 10405;
    public const int MissionCompleteResponse = 10406;
    public const int MissionReceiveBoxRequest = 10407;
    public const int MissionReceiveBoxResponse = 10408;
    public const int MissionRebornRequest = 10409;
    public const int MissionRebornResponse = 10410;
    public const int MissionChallengeRewardRequest = 10411;
    public const int MissionChallengeRewardResponse = 10412;
    public const int MissionDailyPlayBuyCountRequest = 10413;
    public const int MissionDailyPlayBuyCountResponse = 10414;
    public const int MissionDailyPlayAdCoinsRequest = 10415;
    public const int MissionDailyPlayAdCoinsResponse = 10416;

    public const int TaskGetInfoRequest = 10501;
    public const int TaskGetInfoResponse = 10502;
    public const int TaskRewardRequest = 10503;
    public const int TaskRewardResponse = 10504;
    public const int TaskActiveRewardRequest = 10505;
    public const int TaskActiveRewardResponse = 10506;

    public const int ShopGetInfoRequest = 10601;
    public const int ShopGetInfoResponse = 10602;
    public const int ShopOpenBoxRequest = 10603;
    public const int ShopOpenBoxResponse = 10604;
    public const int ShopBuyLifeValueRequest = 10605;
    public const int ShopBuyLifeValueResponse = 10606;
    public const int ShopDailyStoreBuyItemRequest = 10607;
    public const int ShopDailyStoreBuyItemResponse = 10608;
    public const int ShopBuyCoinsRequest = 10609;
    public const int ShopBuyCoinsResponse = 10610;
    public const int ShopReceiveFirstPayGiftRequest = 10611;
    public const int ShopReceiveFirstPayGiftResponse = 10612;
    public const int ShopGetFirstChargeRewardRequest = 10613;
    public const int ShopGetFirstChargeRewardResponse = 10614;
    public const int ShopGetMonthCardInfoRequest = 10615;
    public const int ShopGetMonthCardInfoResponse = 10616;
    public const int ShopGetMonthCardRewardRequest = 10617;
    public const int ShopGetMonthCardRewardResponse = 10618;

    public const int PayInAppPurchaseRequest = 10701;
    public const int PayInAppPurchaseResponse = 10702;
    public const int PayPreOrderRequest = 10703;
    /// <summary>
    /// A plain IAnswer, while the other three answers of this group are IChangingAnswer and can
    /// carry CommonData.
    /// </summary>
    public const int PayPreOrderResponse = 10704;
    public const int PayOnPcRequest = 10705;
    public const int PayOnPcResponse = 10706;
    public const int PayAndroidQueryResultRequest = 10707;
    public const int PayAndroidQueryResultResponse = 10708;

    public const int ActivityGetListRequest = 10801;
    public const int ActivityGetListResponse = 10802;

    public const int HangUpGetInfoRequest = 10901;
    public const int HangUpGetInfoResponse = 10902;
    public const int HangUpReceiveRequest = 10903;
    public const int HangUpReceiveResponse = 10904;
    public const int HangUpQuickRequest = 10905;
    public const int HangUpQuickResponse = 10906;

    public const int TalentUpgradeRequest = 11001;
    public const int TalentUpgradeResponse = 11002;

    public const int GrowthFundGetInfoRequest = 11101;
    public const int GrowthFundGetInfoResponse = 11102;
    public const int GrowthFundReceiveRewardRequest = 11103;
    public const int GrowthFundReceiveRewardResponse = 11104;

    public const int SevenDayTaskGetInfoRequest = 11201;
    public const int SevenDayTaskGetInfoResponse = 11202;
    /// <summary>
    /// The whole name is compared, so this does not mix with TaskRewardRequest, which is 10503.
    /// </summary>
    public const int SevenDayTaskRewardRequest = 11203;
    public const int SevenDayTaskRewardResponse = 11204;
    public const int SevenDayTaskActiveRewardRequest = 11205;
    public const int SevenDayTaskActiveRewardResponse = 11206;

    public const int SuperEquipGetInfoRequest = 11301;
    public const int SuperEquipGetInfoResponse = 11302;
    public const int SuperEquipDrawRequest = 11303;
    public const int SuperEquipDrawResponse = 11304;

    public const int GiftPackGetInfoRequest = 11401;
    public const int GiftPackGetInfoResponse = 11402;
    public const int GiftPackAdRequest = 11403;
    public const int GiftPackAdResponse = 11404;
    public const int GiftPackChargeDaysRewardRequest = 11405;
    /// <summary>
    /// The constants are int, but the factory converts them to ushort, which throws above 65535. A
    /// new pair needs two free neighbouring numbers, the request first, such as 11407 and 11408.
    /// </summary>
    public const int GiftPackChargeDaysRewardResponse = 11406;
}

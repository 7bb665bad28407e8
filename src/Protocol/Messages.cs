using Brimwold;

// What each message is to the transport; its fields stand in Schemas, its id in PackageID.

namespace Proto.Develop
{
    partial class DevelopLoginRequest : IMessageExtention;
    partial class DevelopLoginResponse : IAnswer;
    partial class DevelopChangeResourceRequest : IRequest;
    partial class DevelopChangeResourceResponse : IChangingAnswer;
    partial class DevelopToolsRequest : IRequest;
    partial class DevelopToolsResponse : IAnswer;
}

namespace Proto.Common
{
    partial class ErrorMsg : IAnswer;
    partial class CommonParams : IMasked;
}

namespace Proto.User
{
    partial class UserLoginRequest : IRequest;
    partial class UserLoginResponse : IChangingAnswer;
    partial class UserGetInfoRequest : IRequest;
    partial class UserGetInfoResponse : IAnswer;
    partial class UserHeartbeatRequest : IRequest;
    partial class UserHeartbeatResponse : IAnswer;
    partial class UserUpdateSystemMaskRequest : IRequest;
    partial class UserUpdateSystemMaskResponse : IAnswer;
    partial class UserUpdateGuideMaskRequest : IRequest;
    partial class UserUpdateGuideMaskResponse : IAnswer;
}

namespace Proto.Item
{
    partial class ItemUseRequest : IRequest;
    partial class ItemUseResponse : IChangingAnswer;
}

namespace Proto.Equip
{
    partial class EquipWearRequest : IRequest;
    partial class EquipWearResponse : IChangingAnswer;
    partial class EquipUpgradeRequest : IRequest;
    partial class EquipUpgradeResponse : IChangingAnswer;
    partial class EquipComposeRequest : IRequest;
    partial class EquipComposeResponse : IChangingAnswer;
    partial class EquipLevelResetRequest : IRequest;
    partial class EquipLevelResetResponse : IChangingAnswer;
}

namespace Proto.Mission
{
    partial class MissionGetInfoRequest : IRequest;
    partial class MissionGetInfoResponse : IAnswer;
    partial class MissionStartRequest : IRequest;
    partial class MissionStartResponse : IChangingAnswer;
    partial class MissionCompleteRequest : IRequest;
    partial class MissionCompleteResponse : IChangingAnswer;
    partial class MissionReceiveBoxRequest : IRequest;
    partial class MissionReceiveBoxResponse : IChangingAnswer;
    partial class MissionRebornRequest : IRequest;
    partial class MissionRebornResponse : IChangingAnswer;
    partial class MissionChallengeRewardRequest : IRequest;
    partial class MissionChallengeRewardResponse : IChangingAnswer;
    partial class MissionDailyPlayBuyCountRequest : IRequest;
    partial class MissionDailyPlayBuyCountResponse : IChangingAnswer;
    partial class MissionDailyPlayAdCoinsRequest : IRequest;
    partial class MissionDailyPlayAdCoinsResponse : IChangingAnswer;
}

namespace Proto.Task
{
    partial class TaskGetInfoRequest : IRequest;
    partial class TaskGetInfoResponse : IAnswer;
    partial class TaskRewardRequest : IRequest;
    partial class TaskRewardResponse : IChangingAnswer;
    partial class TaskActiveRewardRequest : IRequest;
    partial class TaskActiveRewardResponse : IChangingAnswer;
}

namespace Proto.Shop
{
    partial class ShopGetInfoRequest : IRequest;
    partial class ShopGetInfoResponse : IAnswer;
    partial class ShopOpenBoxRequest : IRequest;
    partial class ShopOpenBoxResponse : IChangingAnswer;
    partial class ShopBuyLifeValueRequest : IRequest;
    partial class ShopBuyLifeValueResponse : IChangingAnswer;
    partial class ShopDailyStoreBuyItemRequest : IRequest;
    partial class ShopDailyStoreBuyItemResponse : IChangingAnswer;
    partial class ShopBuyCoinsRequest : IRequest;
    partial class ShopBuyCoinsResponse : IChangingAnswer;
    partial class ShopReceiveFirstPayGiftRequest : IRequest;
    partial class ShopReceiveFirstPayGiftResponse : IChangingAnswer;
    partial class ShopGetFirstChargeRewardRequest : IRequest;
    partial class ShopGetFirstChargeRewardResponse : IAnswer;
    partial class ShopGetMonthCardInfoRequest : IRequest;
    partial class ShopGetMonthCardInfoResponse : IAnswer;
    partial class ShopGetMonthCardRewardRequest : IRequest;
    partial class ShopGetMonthCardRewardResponse : IChangingAnswer;
}

namespace Proto.Pay
{
    partial class PayInAppPurchaseRequest : IRequest;
    partial class PayInAppPurchaseResponse : IChangingAnswer;
    partial class PayPreOrderRequest : IRequest;
    partial class PayPreOrderResponse : IAnswer;
    partial class PayOnPcRequest : IRequest;
    partial class PayOnPcResponse : IChangingAnswer;
    partial class PayAndroidQueryResultRequest : IRequest;
    partial class PayAndroidQueryResultResponse : IChangingAnswer;
}

namespace Proto.Activity
{
    partial class ActivityGetListRequest : IRequest;
    partial class ActivityGetListResponse : IAnswer;
}

namespace Proto.HangUp
{
    partial class HangUpGetInfoRequest : IRequest;
    partial class HangUpGetInfoResponse : IAnswer;
    partial class HangUpReceiveRequest : IRequest;
    partial class HangUpReceiveResponse : IChangingAnswer;
    partial class HangUpQuickRequest : IRequest;
    partial class HangUpQuickResponse : IChangingAnswer;
}

namespace Proto.Talent
{
    partial class TalentUpgradeRequest : IRequest;
    partial class TalentUpgradeResponse : IChangingAnswer;
}

namespace Proto.GrowthFund
{
    partial class GrowthFundGetInfoRequest : IRequest;
    partial class GrowthFundGetInfoResponse : IAnswer;
    partial class GrowthFundReceiveRewardRequest : IRequest;
    partial class GrowthFundReceiveRewardResponse : IChangingAnswer;
}

namespace Proto.SevenDayTask
{
    partial class SevenDayTaskGetInfoRequest : IRequest;
    partial class SevenDayTaskGetInfoResponse : IAnswer;
    partial class SevenDayTaskRewardRequest : IRequest;
    partial class SevenDayTaskRewardResponse : IChangingAnswer;
    partial class SevenDayTaskActiveRewardRequest : IRequest;
    partial class SevenDayTaskActiveRewardResponse : IChangingAnswer;
}

namespace Proto.SuperEquip
{
    partial class SuperEquipGetInfoRequest : IRequest;
    partial class SuperEquipGetInfoResponse : IAnswer;
    partial class SuperEquipDrawRequest : IRequest;
    partial class SuperEquipDrawResponse : IChangingAnswer;
}

namespace Proto.GiftPack
{
    partial class GiftPackGetInfoRequest : IRequest;
    partial class GiftPackGetInfoResponse : IAnswer;
    partial class GiftPackAdRequest : IRequest;
    partial class GiftPackAdResponse : IChangingAnswer;
    partial class GiftPackChargeDaysRewardRequest : IRequest;
    partial class GiftPackChargeDaysRewardResponse : IChangingAnswer;
}

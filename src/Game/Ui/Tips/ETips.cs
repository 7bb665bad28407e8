/*
 * Names the messages that TipsManagerBase shows on a Tips_ShowEnum event: it turns the value into
 * its name with ToString and looks that up as a language key. Renaming a member therefore changes
 * which text is found, and two members with one number would leave it open which name is used.
 */
namespace Brimwold;

/// <summary>Short messages; each name is the key of its text, each number that of the server's error, if there is one.</summary>
public enum ETips : short
{
    /// <summary>
    /// A number without a member gives its digits instead of a name: 105 would be looked up as
    /// "105".
    /// </summary>
    Disk_Failure = -15, Tips_RequestTooOften = -14, Tips_EquipMaterialNotEnough = 10,
    Tips_LoginFailed = 102, Tips_ParametersInvalid = 103, Tips_AccessTokenInvalid = 104,
    Tips_GoldNotEnough = 107, Tips_DiamondNotEnough = 108, Tips_EquipCountNotEnough = 109, Tips_ItemCountNotEnough = 110, Tips_KeyCountNotEnough = 111,
    Tips_RewardAlreadyGot = 114, Tips_LevelNotEnough = 115, Tips_KeyNotEnough = 116, Tips_Cheat = 117, Tips_CountNotEnough = 118,
    Tips_IAPServerConnectionFailed = 201, Tips_IAPProductidError = 202, Tips_IAPCheckFailed = 203, Tips_IAPOrderRepeat = 204,
    Tips_EquipNotFound = 301, Tips_EquipMaxLevel = 302, Tips_DataFindError = 303, Tips_EquipMaxQuality = 304,
    Tips_Task_RewardReceived = 501, Tips_Task_DontFinish = 502, Tips_Task_NotFound = 503,
    /// <summary>
    /// The suffix keeps the name apart from 116, so the two have separate text keys.
    /// </summary>
    Tips_KeyNotEnough601 = 601, Tips_DailyStoreBought = 602,
    Tips_PurchaseSuccess = 1003, Tips_DiamondNotEnoughBuy = 1004, Tips_ShopNotReady = 1006, Tips_MailAlreadyGot = 1007, Tips_Count_NotEnough = 1009,
    Tips_NetError = 3001, Tips_NetReconnect = 3002, Tips_AdNotReady = 3003, Tips_NeedNet = 3005, Tips_Data_Not_Sync = 3007,
    Tips_EquipLevelResetError = 3008, Tips_CopySuccessfully = 3009, Tips_AdsCountEmpty = 3011, Tips_QuickOfflineEarningsEmpty = 3012, Tips_7DaysLocked = 3013,
    Tips_ReLogin = 9035, Tips_PurchaseFailure = 9045, Tips_PurchaseLate = 9046, Tips_PurchaseDisk = 9047,
}

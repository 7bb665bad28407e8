/*
 * Holds texts from the server, and two times, each under its own key, without parsing them. The
 * fields read the store once, when the manager is built; getters then answer from memory, and
 * setters update memory and store together. The setters that return a bool go through Change,
 * which writes only a different text, while the others write at each call.
 */
namespace Brimwold;

// What the server told last, as text; its owners read and write it.
public sealed partial class PlayerPrefsManager
{
    /// <summary>
    /// An installed game finds its texts by these keys: a renamed one reads as empty until the
    /// server's text is set again. ResetAllPrefs names its fields one by one, so a new field that
    /// belongs to the account has to be added there too.
    /// </summary>
    readonly PrefsString _equipServerConfig = new("Key_EquipServerConfig"), _equipWearConfig = new("Key_EquipWearConfig"),
        _equipScrollConfig = new("Key_EquipScrollConfig"), _systemUnlockServerConfig = new("Key_SystemUnlockServerConfig"),
        _shopDailyStoreConfig = new("Key_ShopDailyStoreConfig"), _shopChapterBoxData = new("Key_ShopChapterBoxData"),
        _shopDiamondBoxConfig = new("Key_ShopDiamondBoxConfig"), _shopSmallBoxConfig = new("Key_ShopSmallBoxConfig"),
        _shopTenBoxConfig = new("Key_ShopTenBoxConfig"), _shopRechargeDiamondConfig = new("Key_ShopRechargeDiamondConfig"),
        _shopDiamondToCoin = new("Key_ShopDiamondToCoin"), _offlineReceiveTime = new("OfflineReceiveTime");

    readonly PrefsLong _firstPayRewardCountdown = new("Key_FirstPayRewardCountdown");

    public string GetEquipServerConfig() => _equipServerConfig.Value;
    public string GetEquipWearConfig() => _equipWearConfig.Value;
    public string GetEquipScrollConfig() => _equipScrollConfig.Value;
    public string GetSystemUnlockServerConfig() => _systemUnlockServerConfig.Value;
    public string GetShopDailyStoreConfig() => _shopDailyStoreConfig.Value;
    public string GetShopChapterBoxData() => _shopChapterBoxData.Value;
    public string GetShopDiamondBoxConfig() => _shopDiamondBoxConfig.Value;
    public string GetShopSmallBoxConfig() => _shopSmallBoxConfig.Value;
    public string GetShopTenBoxConfig() => _shopTenBoxConfig.Value;
    public string GetShopRechargeDiamondConfig() => _shopRechargeDiamondConfig.Value;
    public string GetShopDiamondToCoin() => _shopDiamondToCoin.Value;

    // False when it was that already.
    public bool SetEquipServerConfig(string text) => _equipServerConfig.Change(text);
    /// <summary>
    /// The texts are compared character by character, not by meaning: after "[1,2]", the same text
    /// gives false, but "[1, 2]" is written and gives true.
    /// </summary>
    public bool SetEquipWearConfig(string text) => _equipWearConfig.Change(text);
    public bool SetEquipScrollConfig(string text) => _equipScrollConfig.Change(text);
    public bool SetSystemUnlockServerConfig(string text) => _systemUnlockServerConfig.Change(text);
    public bool SetShopDailyStoreConfig(string text) => _shopDailyStoreConfig.Change(text);
    public bool SetShopChapterBoxData(string text) => _shopChapterBoxData.Change(text);
    public bool SetShopDiamondBoxConfig(string text) => _shopDiamondBoxConfig.Change(text);
    public bool SetShopSmallBoxConfig(string text) => _shopSmallBoxConfig.Change(text);
    public bool SetShopTenBoxConfig(string text) => _shopTenBoxConfig.Change(text);
    public bool SetShopRechargeDiamondConfig(string text) => _shopRechargeDiamondConfig.Change(text);
    /// <summary>
    /// Writes even an equal text, and the caller does not learn whether it differed.
    /// </summary>
    public void SetShopDiamondToCoin(string text) => _shopDiamondToCoin.SetValue(text);

    /// <summary>Seconds of the server's clock; empty when there is none.</summary>
    public string GetOfflineReceiveTime() => _offlineReceiveTime.Value;
    /// <summary>
    /// Kept as text so that "no time" (empty) differs from "0"; null is stored as empty.
    /// </summary>
    public void SetOfflineReceiveTime(string time) => _offlineReceiveTime.SetValue(time);

    /// <summary>When the countdown of the first purchase began, in seconds since the beginning of 1970.</summary>
    public long GetFirstPayRewardCountdown() => _firstPayRewardCountdown.Value;
    /// <summary>
    /// 0 is also the default, so a stored 0 looks the same as no countdown.
    /// </summary>
    public void SetFirstPayRewardCountdown(long time) => _firstPayRewardCountdown.SetValue(time);
}

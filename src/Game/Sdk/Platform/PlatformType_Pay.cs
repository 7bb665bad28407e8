namespace Brimwold;

/// <summary>Where the player pays, as the game server numbers it.</summary>
public enum PlatformType_Pay
{
    CHANNEL_UNKNOWN = 0, CHANNEL_IOS = 1, CHANNELWEIXIN = 101, CHANNEL_ALIPAY = 102, CHANNEL_HUAWEI = 103, CHANNEL_OPPO = 104,
    CHANNEL_XIAOMI = 105, CHANNEL_VIVO = 106, CHANNEL_M4399 = 107, CHANNEL_UC = 108, CHANNEL_BILIBILI = 109, CHANNEL_YYB = 110,
}

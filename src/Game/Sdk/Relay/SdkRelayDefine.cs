namespace Brimwold;

/// <summary>What the platform's services are asked for, and the events that answer.</summary>
public static class SdkRelayDefine
{
    public const string
        FUNCTION_WX_OATH = "name.process.wx.oauth", EVENT_WX_OAUTH_RESULT = "event.wx.oauth.result",
        FUNCTION_QQ_OATH = "name.process.qq.oauth", EVENT_QQ_OAUTH_RESULT = "event.qq.oauth.result",
        FUNCTION_WX_PAY = "name.process.wx.pay", EVENT_WX_PAY_RESULT = "event.wx.pay.result",
        FUNCTION_ZFB_PAY = "name.process.alipay.pay", EVENT_ZFB_PAY_RESULT = "name.process.alipay.pay.result",
        EVENT_PAY_CHOOSE = "name.process.paymentchoose", EVENT_PAY_CHOOSE_RESULT = "name.process.paymentchoose.result",
        EVENT_SEND_SMS = "event.send.sms", EVENT_SEND_SMS_RESULT = "event.send.sms.result",
        EVENT_QQ_ADDGROUP = "event.qq.addgroup", EVENT_QQ_ADDGROUP_RESULT = "event.qq.addgroup.result",
        EVENT_RANGER_TRACK = "event.ranger.track", EVENT_ADS_START = "event.gromore.start";

    public const int PAY_PLATFORM_CHATAPP = 101, PAY_PLATFORM_ALIPAT = 102;

    // How a service ended.
    public const int Done = 0, Failed = -1, Cancelled = -2, Refused = -4, NotInstalled = -99, NeedsCloud = -100;

    /// <summary>There is no such service.</summary>
    public const int Unknown = -999;

    /// <summary>How long somebody hears the events of a name.</summary>
    public enum CallBackType { OneTime, Forever }
}

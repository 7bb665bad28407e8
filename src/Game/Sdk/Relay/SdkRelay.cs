using Quarn.CNUser;

namespace Brimwold;

/// <summary>The platform's services: sign-in with other accounts, payment, text messages, and what is known of device and store.</summary>
public sealed partial class SdkRelay : CInstance<SdkRelay>
{
    public SdkRelayBridge PlatformBridge { get; } = new SdkRelayBridge_Desktop();

    public bool AddEvent(string eventName, Action<int, string> callback, SdkRelayDefine.CallBackType type = SdkRelayDefine.CallBackType.OneTime) =>
        PlatformBridge.AddInterestEvent(eventName, callback, type);

    /// <summary>Calls a service whose answer comes as an event.</summary>
    /// <returns>0 when the service begins.</returns>
    public int CallFunctionWithEventName(string functionName, string resultEventName, Action<int, string> resultHandler, string jsonStrMsg,
        SdkRelayDefine.CallBackType type = SdkRelayDefine.CallBackType.OneTime)
    {
        if (functionName == "" || resultEventName == "")
        {
            SdkRelayLog.LogWarning("--- CallFunctionWithEventName failed! a name is empty");
            return SdkRelayDefine.Failed;
        }
        AddEvent(resultEventName, resultHandler, type);
        return PlatformBridge.CallFunction(functionName, jsonStrMsg);
    }

    /// <summary>Asks another account's service who the player is.</summary>
    /// <param name="action">Gets 0 and, as JSON, the proof; or why there is none.</param>
    public int TryOAuth(string? channelId, Action<int, string> action, string jsonStrMsg)
    {
        if (channelId == BuildSettings.ChatAppChannel) return CallFunctionWithEventName(SdkRelayDefine.FUNCTION_WX_OATH, SdkRelayDefine.EVENT_WX_OAUTH_RESULT, action, jsonStrMsg);
        if (channelId == UserAccount.ChannelQQ) return CallFunctionWithEventName(SdkRelayDefine.FUNCTION_QQ_OATH, SdkRelayDefine.EVENT_QQ_OAUTH_RESULT, action, jsonStrMsg);
        HLog.LogWarning("--- try oauth failed!channelId=" + channelId);
        return SdkRelayDefine.Unknown;
    }

    /// <param name="payChannelId">101 or 102.</param>
    /// <param name="action">Gets 0 when it is paid, -2 when the player did not want to.</param>
    /// <param name="jsonStrMsg">The order, as the game server wrote it for this channel.</param>
    public int Pay(uint payChannelId, Action<int, string> action, string jsonStrMsg)
    {
        switch (payChannelId)
        {
            case SdkRelayDefine.PAY_PLATFORM_CHATAPP:
                return CallFunctionWithEventName(SdkRelayDefine.FUNCTION_WX_PAY, SdkRelayDefine.EVENT_WX_PAY_RESULT, action, jsonStrMsg);
            case SdkRelayDefine.PAY_PLATFORM_ALIPAT:
                return CallFunctionWithEventName(SdkRelayDefine.FUNCTION_ZFB_PAY, SdkRelayDefine.EVENT_ZFB_PAY_RESULT, action, jsonStrMsg);
            default:
                HLog.LogError($"--- can not find pay platform={payChannelId}");
                return SdkRelayDefine.Unknown;
        }
    }

    /// <summary>Lets the player choose the pay channel.</summary>
    /// <param name="action">Gets 0 and, as JSON, the choice: "payIndex" 1 is 102, 0 is 101.</param>
    public void PayChoose(string msg, Action<int, string> action) => CallFunctionWithEventName(SdkRelayDefine.EVENT_PAY_CHOOSE, SdkRelayDefine.EVENT_PAY_CHOOSE_RESULT, action, msg);

    public void SendSMS(Action<int, string> action, string jsonStrMsg) => CallFunctionWithEventName(SdkRelayDefine.EVENT_SEND_SMS, SdkRelayDefine.EVENT_SEND_SMS_RESULT, action, jsonStrMsg);
}

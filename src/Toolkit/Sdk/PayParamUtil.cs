using System.Text.Json;
using Proto.Pay;

namespace Brimwold;

/// <summary>The order as a script object, for pay channels that are called from a page.</summary>
public static class PayParamUtil
{
    /// <returns>Empty for a channel that takes no orders of this kind.</returns>
    public static string getPayParam(string productId, PayPreOrderResponse order, uint payChannel, string extraInfo)
    {
        GLog.Log("getPayParam {0} {1}", productId, payChannel);
        if (payChannel == SdkRelayDefine.PAY_PLATFORM_ALIPAT) return order.AliOrderData;
        if (payChannel != SdkRelayDefine.PAY_PLATFORM_CHATAPP || order.WeChatOrderDto is not { } chat) return "";
        static string Quote(string text) => JsonSerializer.Serialize(text, Json.Format);
        return $"{{prepayId:{Quote(chat.PrePayId)},random:{Quote(chat.NonceStr)},timeStamp:\"{chat.Timestamp}\",sign:{Quote(chat.Sign)},extData:{Quote(extraInfo)}}}";
    }
}

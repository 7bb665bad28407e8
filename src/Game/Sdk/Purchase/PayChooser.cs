using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>Asks the player where he wants to pay.</summary>
static class PayChooser
{
    /// <param name="question">As the platform's service wants it.</param>
    /// <param name="then">Not called when he does not want to pay at all.</param>
    public static void Ask(object question, Action<PlatformType_Pay> then) => SdkRelay.Instance.PayChoose(JsonSerializer.Serialize(question), (code, json) =>
    {
        SdkRelayLog.Log($"--- tryChoosePay result errorCode={code} jsonData={json}");
        if (code == SdkRelayDefine.Done) then((int?)JsonNode.Parse(json)?["payIndex"] == 1 ? PlatformType_Pay.CHANNEL_ALIPAY : PlatformType_Pay.CHANNELWEIXIN);
        else if (code != SdkRelayDefine.Cancelled) PurchaseManager.Tell(ETips.Tips_PurchaseFailure);
    });
}

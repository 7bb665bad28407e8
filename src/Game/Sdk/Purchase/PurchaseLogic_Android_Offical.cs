/*
 * Lets the player pick a payment before any order exists, then leaves the order to the base class.
 * The choice is kept in _chosen, which GetPreOrderResponseJson reads when the server has answered,
 * so it must be set before BeginOrder.
 */
using System.Text.Json;
using Proto.Pay;

namespace Brimwold;

/// <summary>The makers' own channel: the player chooses where he pays.</summary>
public sealed class PurchaseLogic_Android_Offical() : PurchaseLogic_Android(PayParameters.Common)
{
    (PlatformType_Pay Channel, string ExtraInfo) _chosen;

    /// <summary>The server hears of a payment before the game does.</summary>
    protected override float FirstTry => 0;

    public override void OnPurchaseClicked(string productId, ulong preOrderId, string extraInfo, Action<bool, PurchaseResponse?>? callback)
    {
        // A refusal by StartWith ends without the callback; one by IsAllowed has already called it
        // with false.
        if (StartWith(productId) is not { } row || !IsAllowed(row, callback)) return;
        List<string> channels = QuarnCloudConfigManager.Instance.config.IfShowWeChat ? ["alipay", "weixin"] : ["alipay"];
        // BeginOrder is what makes the player wait, so closing the chooser leaves neither an order
        // nor a waiting callback.
        PayChooser.Ask(new { paymoney = PurchaseManager.PriceInYuan(row), defaultIndex = 0, showList = channels }, channel =>
        {
            _chosen = (channel, extraInfo);
            if (PlatformHelper.Platform is AndroidOfficalPlatform platform) platform.SelectedPayPlatform = channel;
            BeginOrder(row, preOrderId, extraInfo, callback);
        });
    }

    /// <summary>The player himself has closed the till, and its server knows it.</summary>
    public override void OnPayCancel(string text)
    {
        base.OnPayCancel(text);
        // Otherwise FinishOrders would ask for it again, as it does for a failed payment, whose
        // order stays stored.
        PlayerPrefsManager.Instance.RemoveOrder(text);
    }

    protected override string GetPreOrderResponseJson(ShopRow row, PayPreOrderResponse answer) => JsonSerializer.Serialize(new OfficalPrePayInfo
    {
        payChannel = (int)_chosen.Channel,
        payChannelName = $"{(int)_chosen.Channel}",
        extra = _chosen.ExtraInfo,
        msg = _chosen.Channel == PlatformType_Pay.CHANNELWEIXIN ? TellChatApp(answer.WeChatOrderDto) : answer.AliOrderData,
        preOlderId = answer.PreOrderId,
        cpOlderId = answer.CpOrderId,
        price = PurchaseManager.PriceInYuan(row),
        productId = row.IapId,
    }, Json.Format);

    /// <summary>
    /// The timestamp is sent as a text, empty when there is no order.
    /// </summary>
    string TellChatApp(WeChatOrderDto? order) => JsonSerializer.Serialize(
        new { prepayId = order?.PrePayId, random = order?.NonceStr, timeStamp = $"{order?.Timestamp}", sign = order?.Sign, extData = _chosen.ExtraInfo }, Json.Format);
}

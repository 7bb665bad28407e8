using System.Globalization;
using System.Text.Json;
using Proto.Pay;
using Quarn.CNUser;

namespace Brimwold;

/// <summary>
/// Sells products for money: the player chooses a pay channel, the game server writes an order, the channel takes the payment, and the
/// server confirms it and gives the goods.
/// </summary>
public sealed partial class PurchaseManager : Component
{
    /// <summary>Null until the component starts.</summary>
    public static PurchaseManager? Instance { get; private set; }

    /// <summary>The player pays, or waits for the goods.</summary>
    public bool IsPurchasing { get; private set; }

    /// <summary>Null when the shop does not sell it.</summary>
    public static ShopRow? FindProduct(string productId) => CsvAssistant.GetShopCsv().GetTable().FirstOrDefault(row => row.IapId == productId);

    public bool GetProduct_localpricestring(string productId, out string price)
    {
        var row = FindProduct(productId.ToLowerInvariant());
        price = row == null ? "" : PriceOf(row);
        return row != null;
    }

    public static string PriceOf(ShopRow row) => row.Price1 + "元";

    /// <param name="extraInfo">For the server, which finds the offer by it.</param>
    /// <param name="callback">Hears whether the goods are there; nothing when the player does not pay. There may be no answer then.</param>
    public void OnPurchaseClicked(string productId, string extraInfo, Action<bool, PurchaseResponse?>? callback)
    {
        QevGame.Sdk.Analytics?.SetIapProductId(productId);
        if (IsPurchasing) return;
        if (FindProduct(productId) is not { } row)
        {
            GLog.LogError("商品表不存在 {0}", productId);
            return;
        }
        if (!UserAccoutManager.Instance.CanPurchase(PriceInHundredths(row)))
        {
            callback?.Invoke(false, new(PurchaseResponse.Limited));
            return;
        }
        List<string> channels = QuarnCloudConfigManager.Instance.config.IfShowWeChat ? ["alipay", "weixin"] : ["alipay"];
        SdkRelay.Instance.PayChoose(JsonSerializer.Serialize(new { paymoney = PriceInYuan(row), defaultIndex = 0, showList = channels }), (code, json) =>
        {
            if (code != SdkRelayDefine.Done) return;
            bool isWallet = JsonDocument.Parse(json).RootElement.GetProperty("payIndex").GetInt32() == 1;
            Order(row, extraInfo, isWallet ? PlatformType_Pay.CHANNEL_ALIPAY : PlatformType_Pay.CHANNELWEIXIN, callback);
        });
    }

    static int PriceInYuan(ShopRow row) => int.Parse(row.Price1, CultureInfo.InvariantCulture);
    static int PriceInHundredths(ShopRow row) => PriceInYuan(row) * 100;
}

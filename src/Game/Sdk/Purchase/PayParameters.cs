/*
 * Turns a shop row and the server's answer to a pre-order into the JSON that a channel's payment
 * is given. Each table pairs a name with a function that takes its value from the row or the
 * order, and Write walks the table in its order. PurchaseLogic_Android receives a table through
 * its constructor and by default writes it once the server has answered. PurchaseLogin_HuaWei
 * writes Product with an empty order, so that table must read the row alone.
 */
using System.Text.Json.Nodes;
using Proto.Pay;
using Source = System.Func<Brimwold.ShopRow, Proto.Pay.PayPreOrderResponse, object?>;

namespace Brimwold;

/// <summary>What each store's payment wants to know: its own names for things, in its own order.</summary>
static class PayParameters
{
    /// <summary>
    /// These two stand above the tables because static fields are initialized in textual order:
    /// below them, the tables would copy empty entries, and Write would fail on a null Take.
    /// </summary>
    static readonly (string Name, Source Take)
        ProductId = ("productId", static (row, _) => row.IapId),
        ProductName = ("productName", static (row, _) => MultiLanguageAssistant.GetLanguage(row.NameLanguageId));

    /// <summary>Stores that write the order themselves.</summary>
    public static readonly (string Name, Source Take)[] Product = [ProductId, ProductName, ("ProductAmount", static (row, _) => row.Price1)];

    /// <summary>
    /// The amount comes from the order here, whereas Product takes it from the row. A name may
    /// stand only once in a table, since JsonObject refuses a second one.
    /// </summary>
    public static readonly (string Name, Source Take)[] Common =
    [
        ProductId, ProductName,
        ("ProductAmount", static (_, order) => order.Amount),
        ("ProductDesc", static (row, _) => row.Desc),
        ("orderId", static (_, order) => order.CpOrderId),
        ("notifyUrl", static (_, order) => order.NotifyUrl),
        ("passBackParams", static (_, order) => order.PassBackParams),
    ];

    /// <summary>
    /// A name added to Common is sent here too. Without a YybOrderDto both extra names are still
    /// written, with empty texts.
    /// </summary>
    public static readonly (string Name, Source Take)[] Yyb =
    [
        .. Common,
        ("ZoneId", static (_, order) => order.YybOrderDto?.ZoneId),
        ("GoodsTokenUrl", static (_, order) => order.YybOrderDto?.GoodsTokenUrl),
    ];

    /// <summary>
    /// The row is not read at all: even the product's name and description are the server's. The
    /// orderId is CpOrderNumber, yet PurchaseLogic_Android matches the channel's reports against
    /// the answer's own CpOrderId.
    /// </summary>
    public static readonly (string Name, Source Take)[] Vivo =
    [
        ("appId", static (_, order) => order.VivoOrderDto?.AppId),
        ("orderId", static (_, order) => order.VivoOrderDto?.CpOrderNumber),
        ("productName", static (_, order) => order.VivoOrderDto?.ProductName),
        ("ProductDesc", static (_, order) => order.VivoOrderDto?.ProductDesc),
        ("ProductAmount", static (_, order) => order.VivoOrderDto?.OrderAmount),
        ("vivoSignature", static (_, order) => order.VivoOrderDto?.VivoSignature),
        ("extuid", static (_, order) => order.VivoOrderDto?.Extuid),
        ("notifyUrl", static (_, order) => order.VivoOrderDto?.NotifyUrl),
        ("expireTime", static (_, order) => order.VivoOrderDto?.ExpireTime),
        ("level", static (_, order) => order.VivoOrderDto?.Level),
        ("vip", static (_, order) => order.VivoOrderDto?.Vip),
        ("balance", static (_, order) => order.VivoOrderDto?.Balance),
        ("party", static (_, order) => order.VivoOrderDto?.Party),
        ("roleId", static (_, order) => order.VivoOrderDto?.RoleId),
        ("roleName", static (_, order) => order.VivoOrderDto?.RoleName),
        ("serverName", static (_, order) => order.VivoOrderDto?.ServerName),
        ("extInfo", static (_, order) => order.VivoOrderDto?.ExtInfo),
    ];

    /// <summary>
    /// Name and description come from the row and stay filled when UcOrderDto is missing; the other
    /// values are then empty.
    /// </summary>
    public static readonly (string Name, Source Take)[] UC =
    [
        ProductName,
        ("ProductAmount", static (_, order) => order.UcOrderDto?.Amount),
        ("ProductDesc", static (row, _) => row.Desc),
        ("orderId", static (_, order) => order.UcOrderDto?.CpOrderId),
        ("notifyUrl", static (_, order) => order.UcOrderDto?.NotifyUrl),
        ("callbackInfo", static (_, order) => order.UcOrderDto?.CallbackInfo),
        ("accountId", static (_, order) => order.UcOrderDto?.AccountId),
        ("sign", static (_, order) => order.UcOrderDto?.Sign),
    ];

    /// <summary>
    /// Numbers become texts as well: a TotalFee of 600 is written as "600", in quotes.
    /// </summary>
    public static readonly (string Name, Source Take)[] Bilibili =
    [
        ("uid", static (_, order) => order.BiliOrderDto?.Uid),
        ("role", static (_, order) => order.BiliOrderDto?.Role),
        ("notifyUrl", static (_, order) => order.BiliOrderDto?.NotifyUrl),
        ("outTradeNo", static (_, order) => order.BiliOrderDto?.OutTradeNo),
        ("totalFee", static (_, order) => order.BiliOrderDto?.TotalFee),
        ("extensionInfo", static (_, order) => order.BiliOrderDto?.ExtensionInfo),
        ("orderSign", static (_, order) => order.BiliOrderDto?.OrderSign),
        ("gameMoney", static (_, order) => order.BiliOrderDto?.GameMoney),
        ("subject", static (_, order) => order.BiliOrderDto?.Subject),
        ("body", static (_, order) => order.BiliOrderDto?.Body),
    ];

    /// <summary>As JSON; every value is a text, empty where the order tells nothing.</summary>
    public static string Write((string Name, Source Take)[] parameters, ShopRow row, PayPreOrderResponse order) =>
        new JsonObject(parameters.Select(parameter => KeyValuePair.Create(parameter.Name, (JsonNode?)$"{parameter.Take(row, order)}"))).ToJsonString(Json.Format);
}

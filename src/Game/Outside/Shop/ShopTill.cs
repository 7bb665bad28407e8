using System.Globalization;

namespace Brimwold;

/// <summary>Where all offers of the shop are paid: with money, or what the player has.</summary>
static class ShopTill
{
    static SdkAnalytics? Analytics => QevGame.Sdk.Analytics;

    /// <summary>For money. Whoever does not pay, or may not, hears of it from the shop; here nothing follows.</summary>
    /// <param name="onBought">The goods are in the records already.</param>
    /// <param name="extraInfo">For the server, which finds some offers by it.</param>
    public static void Buy(ShopRow offer, EIAPTYpe kind, Action<PurchaseResponse> onBought, string extraInfo = "")
    {
        Analytics?.SetIapShopId(offer.ID);
        Analytics?.SetIapType(kind);
        Analytics?.SetIapPriceCny(int.TryParse(offer.Price1, NumberStyles.Integer, CultureInfo.InvariantCulture, out int yuan) ? yuan : 0);
        Analytics?.SetIapProductId(offer.IapId);
        Analytics?.Track_Iap(SdkAnalytics.Const_Click, "", "");
        QevGame.Purchase?.OnPurchaseClicked(offer.IapId, extraInfo, (_, answer) =>
        {
            if (answer is { Code: 0 }) onBought(answer);
            else GLog.Log("purchase failed");
        });
    }

    /// <summary>Shows goods and price before the player pays.</summary>
    public static void Ask(string title, DropItemData goods, CurrencyType currency, int price, Action onConfirm) =>
        UIManager.CreatePopCommonData(title, "", onConfirm).SetReward(goods).SetCost(currency, price).Show();

    /// <summary>Whoever has too little learns how much is missing, and where to get it.</summary>
    public static bool CanPay(CurrencyType currency, int price)
    {
        int missing = price - (currency == CurrencyType.Gold ? Currency.GetGold() : Currency.GetDiamond());
        if (missing > 0) QevGame.UI.OpenMaterialNeededPop(null, missing, (int)currency);
        return missing <= 0;
    }
}

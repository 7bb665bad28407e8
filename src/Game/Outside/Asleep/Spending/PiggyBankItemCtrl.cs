/*
 * Fills the sale cell of one piggy bank and wires its button. The cell does not follow the bank: a
 * change in the data shows only after the next SetData, which overwrites the texts and the click
 * handler.
 */
using System.Globalization;
using Brimwold.UI;

namespace Brimwold;

/// <summary>A piggy bank for sale: how full it is, and what that is worth.</summary>
public sealed class PiggyBankItemCtrl : Component
{
    public ButtonCtrl PurchaseBtn = null!;
    public ProgressCtrl ProgressCtrl = null!;
    public Text ProgressMinText = null!, ProgressMaxText = null!, TitleText = null!, DescText = null!, DiscountText = null!, PriceText = null!, TipsNormalText = null!;
    public Node TipsNormal = null!, TipsFull = null!;

    /// <param name="onBought">The player has paid.</param>
    public void SetData(PiggyBankItemData bank, Action onBought)
    {
        bool full = bank.IsFull();
        TitleText.Value = MultiLanguageAssistant.GetLanguage($"PiggyItem_Title_{bank.Id}");
        // Unlike the title, the description does not depend on the Id, only on whether the bank is
        // full.
        DescText.Value = MultiLanguageAssistant.GetLanguage(full ? "PiggyItem_Desc_1_Full" : "PiggyItem_Desc_1");
        // With 300 in the bank, between its bounds, and a base of 200, this reads "x 1.5", with a
        // point in every language.
        DiscountText.Value = string.Create(CultureInfo.InvariantCulture, $"x {bank.DiscountPercent:0.0}");
        (ProgressMinText.Value, ProgressMaxText.Value, TipsNormalText.Value) = ($"{bank.InitRewardCount}", $"{bank.MaxRewardCount}", $"{bank.CurrentRewardCount}");
        (TipsFull.Active, TipsNormal.Active) = (full, !full);
        ProgressCtrl.SetValue(bank.RewardPercent);
        PriceText.Value = bank.GetPriceText();
        PurchaseBtn.onClick = () =>
        {
            // The row is looked up at the tap; without one nothing is sold, and the price reads
            // "???".
            if (CsvAssistant.GetShopCsv().GetRowByKey(bank.Id) is { } product) ShopTill.Buy(product, EIAPTYpe.LimitedOffer, _ => onBought());
        };
    }
}

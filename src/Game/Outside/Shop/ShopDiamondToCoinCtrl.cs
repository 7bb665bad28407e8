/*
 * Offers gold for diamonds at amounts that OnShow takes from the table by chapter; UpdateUI
 * refreshes the first offer alone.
 */
namespace Brimwold.UI;

/// <summary>Gold for diamonds. How much depends on the chapter.</summary>
public sealed class ShopDiamondToCoinCtrl : ShopItemCtrl
{
    public Text TitleText = null!;
    public List<DiamondToCoinOneCtrl> CtrlList = [];

    public override void OnShow()
    {
        var table = CsvAssistant.GetShopDiamondToCoinCsv();
        // A chapter without a row gets the amounts of the last row, so the table must not be
        // empty.
        var coins = (table.GetRowByKey(GameDataHub.User.Chapter.GetCurrentChapterId()) ?? table.GetTable()[^1]).ConvertCoins;
        // Cells, amounts and costs are matched by index; both lists need an entry for each cell.
        for (int i = 0; i < CtrlList.Count; i++) CtrlList[i].Init(i, coins[i], Constant.GoldDiamondCosts[i]);
    }

    public override void OnLanguageChange()
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage("DiamondToCoin_Title");
        foreach (var offer in CtrlList) offer.OnLanguageChange();
    }

    /// <summary>An advert may have come, or gone.</summary>
    public override void UpdateUI() => CtrlList[0].RefreshOne();
}

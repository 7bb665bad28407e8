/*
 * Passes each call that the shop section gets on to the boxes in its list, in the order of that
 * list, and fills in only the section's title itself. A box that is not in the list gets none of
 * these calls.
 */
namespace Brimwold.UI;

/// <summary>The boxes that the shop always has.</summary>
public sealed class ShopDiamondBoxCtrl : ShopItemCtrl
{
    public List<ShopDiamondBoxBase> ShopDiamondBox = [];
    public Text DiamondBoxTitle = null!;

    public override void OnInit() => ShopDiamondBox.ForEach(static box => box.OnInit());
    public override void OnShow() => ShopDiamondBox.ForEach(static box => box.OnShow());
    public override void OnClose() => ShopDiamondBox.ForEach(static box => box.OnClose());
    public override void UpdateUI() => ShopDiamondBox.ForEach(static box => box.UpdateUI());

    public override void OnLanguageChange()
    {
        DiamondBoxTitle.Value = MultiLanguageAssistant.GetLanguage("VendrixBox_Title");
        ShopDiamondBox.ForEach(static box => box.OnLanguageChange());
    }
}

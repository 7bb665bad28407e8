/*
 * Fills its section with one cell for each pack found in rows 101 to 106 of the shop table. OnInit
 * copies them from a hidden template into _packs, which later serves to refresh their texts and to
 * recognise a bought offer.
 */
namespace Brimwold.UI;

/// <summary>Diamonds for money, in packs.</summary>
public sealed class ShopPurchaseDiamondCtrl : ShopItemCtrl
{
    /// <summary>Their rows in the table of the shop follow each other.</summary>
    const int FirstPack = 101, PurchaseItemCount = 6;

    public Text PanelText = null!;
    public PurchaseDiamondOneCtrl ItemOne = null!;
    public Node ItemRoot = null!;

    readonly List<PurchaseDiamondOneCtrl> _packs = [];

    public override bool IfShopItemValid(Component cell) => _packs.Exists(pack => pack == cell);

    public override void OnInit()
    {
        ItemOne.Node.Active = false;
        for (int i = 0; i < PurchaseItemCount; i++)
        {
            // A missing row costs only its own pack, and the others keep their numbers: without
            // row 103, row 104 still gets i = 3.
            if (CsvAssistant.GetShopCsv().GetRowByKey(FirstPack + i) is not { } row)
            {
                GLog.LogError("{0}.InitDataList shopData== null i :{1}", GetType().Name, i);
                continue;
            }
            var node = ItemOne.Node.Copy(ItemRoot);
            node.Active = true;
            var pack = node.Get<PurchaseDiamondOneCtrl>()!;
            pack.Init(row, i);
            _packs.Add(pack);
        }
    }

    public override void OnLanguageChange()
    {
        PanelText.Value = MultiLanguageAssistant.GetLanguage("PurchaseDiamond_Title");
        foreach (var pack in _packs) pack.Refresh();
    }

    public override void OnPurchaseInitFinish() => OnLanguageChange();
}

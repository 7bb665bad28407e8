/*
 * Offers single draws from the small box, and keeps its visible button registered as a target of
 * the guide from OnShow to OnClose.
 */
namespace Brimwold.UI;

public class ShopDiamondBoxSmallCtrl : ShopAdvertBoxBase
{
    const string GuideTarget = "Shop_DiamondButton";

    private protected override ShopBox Box => ShopBox.Small;
    private protected override AdPlacement Placement => AdPlacement.eDiamondBoxSmall;
    private protected override ShopDiamondBoxInfo Info => ShopDataManager.Instance.SmallBoxInfo;
    protected override string TextName => "Small";

    public override void OnShow()
    {
        // This decides whether the key or the diamond button is active, and Shown reads that on
        // the next line, so it has to come first.
        Draw.Show(Box);
        GuideManager.Instance.RegisterTarget(GuideTarget, Draw.Shown.Node);
    }

    public override void OnClose() => GuideManager.Instance.UnregisterTarget(GuideTarget);

    /// <summary>Nobody waits for an advert that does not come today.</summary>
    public override void UpdateUI()
    {
        base.UpdateUI();
        if (HasNoAdvert) Text_FreeTime.Node.Active = false;
    }

    protected override string TellPromise() => MultiLanguageAssistant.GetLanguage("MainUI_Shop_SmallPromptGreen", Info.OpenBoxPurpleCount);
}

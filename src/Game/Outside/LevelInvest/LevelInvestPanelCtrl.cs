/*
 * Shows the savings as LevelInvestManager knows them: bought, not bought, or not yet told by the
 * server. Opening registers for LevelInvest_RefreshTasks and draws everything once; the manager
 * pushes that event after an answer or a purchase, and the panel draws itself again. It keeps no
 * copy of the data.
 */
using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>Sells the level savings, and pays them out.</summary>
public sealed class LevelInvestPanelCtrl : UIBase
{
    public float CellSize = 136;
    public RowList TaskRoot = null!;
    public ButtonCtrl PurchaseBtn = null!, CloseMask = null!, CloseBtn = null!;
    public Node PurchasedRoot = null!;
    public Image PurchaseBarImg = null!;
    public Text PurchaseBarDesc = null!, PurchaseText = null!;

    /// <summary>
    /// Kept in a field so that OnClose takes away the same delegate that OnShow has added; a new
    /// lambda there would not match it.
    /// </summary>
    readonly EventDelegate _onChanged;

    public LevelInvestPanelCtrl() => _onChanged = _ => Refresh(keepPlace: true);

    static LevelInvestManager Savings => LevelInvestManager.Instance;

    public override void OnInit()
    {
        CloseMask.onClick = CloseBtn.onClick = CloseSelf;
        PurchaseBtn.onClick = LevelInvestManager.TryPurchaseLevelInvest;
    }

    public override void OnShow()
    {
        Track(SdkAnalytics.Const_Show);
        QevGame.Event.AddReceiver(EventType.LevelInvest_RefreshTasks, _onChanged);
        Refresh(keepPlace: false);
    }

    public override void OnLanguageChange()
    {
        PurchaseText.Value = LevelInvestManager.Product is { } product ? PurchaseManager.PriceOf(product) : "???";
        TaskRoot.RefreshVisible();
    }

    public override void OnClose() => QevGame.Event.RemoveReceiver(EventType.LevelInvest_RefreshTasks, _onChanged);

    /// <param name="result">Without one, whether the savings are bought.</param>
    internal static void Track(string step, string? result = null, string error = "", LevelInvestRewardData? reward = null) =>
        QevGame.Sdk.Analytics?.Track_Invest_Get(SdkAnalytics.Const_Diamond, step, result ?? (Savings.IsBought == true ? "PURCHASE" : "NOT_PURCHASE"), error, reward?.ID ?? 0, reward?.GetDiamondCount() ?? 0);

    /// <summary>
    /// The place in the list is kept when data changes under the player's hands, and starts afresh
    /// when the window opens.
    /// </summary>
    void Refresh(bool keepPlace)
    {
        // Null counts as not bought here, so the bar is yellow with its description, but the
        // purchase button stays hidden until the answer is a definite false.
        bool bought = Savings.IsBought == true;
        PurchasedRoot.Active = bought;
        PurchaseBarDesc.Node.Active = !bought;
        // As long as nobody knows, he might pay twice.
        PurchaseBtn.Node.Active = Savings.IsBought == false;
        PurchaseBarImg.Sprite = SpriteManager.GetLevelInvestUI(bought ? "LevelInvest_PurchaseBar_Green" : "LevelInvest_PurchaseBar_Yellow");
        // The list is fetched anew through the manager, which replaces it with a newly sorted one
        // at each change.
        TaskRoot.Show(Savings.Rewards.Count, _ => CellSize, static (i, row) => row.Get<LevelInvestRewardOneCtrl>()!.Init(Savings.Rewards[i]), keepPlace);
    }
}

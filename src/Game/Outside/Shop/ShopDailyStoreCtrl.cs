/*
 * Lays out the offers of the day in a grid and counts down to the next ones. OnShow binds the
 * cells to the offers of ShopDataManager, OnLanguageChange gives them their texts, and UpdateUI
 * refreshes what depends on the time.
 */
namespace Brimwold.UI;

/// <summary>The offers of the day.</summary>
public sealed class ShopDailyStoreCtrl : ShopItemCtrl
{
    const float HeadHeight = 200;

    public Text TextTitle = null!, TextTime = null!;
    public ShopDailyStoreOneCtrl item = null!;
    public Grid m_itemLayout = null!;

    readonly List<ShopDailyStoreOneCtrl> _cells = [];

    public override void OnInit() => item.Node.Active = false;

    public override void OnShow()
    {
        var offers = ShopDataManager.Instance.GetDailyStoreList();
        while (_cells.Count < offers.Count) _cells.Add(item.Node.Copy(m_itemLayout.Node).Get<ShopDailyStoreOneCtrl>()!);
        // Cells are kept and used again: with six cells and four offers, the last two are hidden
        // and still hold their old offers, which is why the other methods skip inactive cells.
        for (int i = 0; i < _cells.Count; i++)
        {
            _cells[i].Node.Active = i < offers.Count;
            if (i < offers.Count) _cells[i].Init(offers[i]);
        }
        var grid = m_itemLayout.Node.Box!;
        // The height read next depends on the cells just switched on or off.
        grid.RebuildNow();
        Node.Box!.Height = HeadHeight + grid.Height;
    }

    public override void OnLanguageChange()
    {
        TextTitle.Value = MultiLanguageAssistant.GetLanguage("ShopUI_DailyStoreTitle");
        foreach (var cell in _cells)
            if (cell.Node.Active) cell.OnLanguageChange();
    }

    public override void UpdateUI()
    {
        // Signed, so that a reset time already past, or still 0, gives a negative number and an
        // empty text.
        long left = (long)ShopDataManager.Instance.GetDailyStoreResetTime() - GameUtils.TimeMgr.FakeServeUTC;
        TextTime.Value = left > 0
            ? MultiLanguageAssistant.GetLanguage("ShopUI_DailyStoreTimeTitle", LanguageManager.Instance.FormatTimeSpan(TimeSpan.FromSeconds(left)))
            : "";
        foreach (var cell in _cells)
            if (cell.Node.Active) cell.Refresh();
    }
}

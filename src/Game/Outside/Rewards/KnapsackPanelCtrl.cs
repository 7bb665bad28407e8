using Brimwold.UI;
using Qev.UI;

namespace Brimwold;

/// <summary>The bag.</summary>
public sealed class KnapsackPanelCtrl : UIBase
{
    /// <summary>Cells that take turns: those that can be seen, and a line more.</summary>
    const int displayCount = 35;

    // Of the sheet: cells in a line, its height with two lines, with each more, and where it begins to scroll.
    const int Columns = 5;
    const float TwoLines = 400, Line = 178, Highest = 820;

    public ButtonCtrl CloseButton = null!, CloseMask = null!;
    public InfinityScrollGroup Scroller = null!;
    public Text TitleText = null!, WarningText = null!;
    public Box Sheet = null!;

    List<ItemData> _items = [];

    public override void OnInit()
    {
        CloseButton.onClick = CloseMask.onClick = CloseSelf;
        Scroller.copyItemChild.Active = false;
        Scroller.RegUpdateCallback<RewardItemCtrl>(CreateItems);
        Scroller.Init(displayCount, 0);
    }

    public override void OnShow() => Refresh();

    public void Refresh()
    {
        _items = [.. KnapsackManager.SortedKnapsackItems];
        Sheet.Height = Math.Clamp(TwoLines + ((_items.Count + Columns - 1) / Columns - 2) * Line, TwoLines, Highest);
        WarningText.Node.Active = _items.Count == 0;
        // All cells forget what they showed, and are filled once.
        Scroller.SetItemCount(0);
        Scroller.SetItemCount(_items.Count);
    }

    public override void OnLanguageChange()
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage("Knapsack_Title");
        WarningText.Value = MultiLanguageAssistant.GetLanguage("Knapsack_Empty");
    }

    void CreateItems(int index, RewardItemCtrl cell)
    {
        var item = _items[index];
        bool isChoice = item.GetItemType() == ItemType.ePackChoose;
        cell.SetData(item.ItemId, item.Count);
        if (cell.RedNodeCtrl is { } red)
        {
            red.Node.Active = isChoice;
            red.SetType(RedNodeType.eWarning);
            red.Value = 1;
        }
        cell.OnClickAction = isChoice ? (_, _) => QevGame.UI.OpenUI(WindowID.GiftPackSelectRewardUIPanel, item.Clone()) : RewardItemCtrl.ShowInfo;
    }
}

namespace Brimwold;

/// <summary>What lies in the bag: all that the player owns besides currencies and equipment.</summary>
public static class KnapsackManager
{
    /// <summary>By their numbers.</summary>
    public static IEnumerable<ItemData> SortedKnapsackItems =>
        GameDataHub.User.Items.Items.Where(static item => item.Count > 0 && item.GetItemType() != ItemType.eCurrency).OrderBy(static item => item.ItemId);

    /// <summary>Packs from which he may still choose.</summary>
    public static int OptionalPropsItemsCount => SortedKnapsackItems.Count(static item => item.GetItemType() == ItemType.ePackChoose);

    /// <summary>Something has come, or is gone.</summary>
    public static void RefreshUI()
    {
        if (QevGame.UI.TryGetUI(WindowID.KnapsackPanel, out var window)) ((KnapsackPanelCtrl)window).Refresh();
        QevGame.Event.PushEvent(EventType.RefreshMainUIKnapsackRedNode, OptionalPropsItemsCount);
    }
}

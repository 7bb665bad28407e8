namespace Brimwold.UI;

/// <summary>What something costs in any item, red when there is not enough of it.</summary>
public sealed class PriceCtrl : Component
{
    public Image? ImageIcon;
    public QevText? PriceText;
    public Box? LayoutRect;

    public void ShowPrice(int itemId, int count, bool enough)
    {
        if (ImageIcon.Alive() && CsvAssistant.GetItemCsv().GetRowByKey(itemId) is { } item) ImageIcon.Sprite = SpriteManager.GetSprite(item.atlasId, item.iconId);
        var number = Utils.FormatNumber(count);
        if (PriceText.Alive()) PriceText.Value = enough ? $"x {number}" : $"x <color=red>{number}</color>";
        if (LayoutRect.Alive()) LayoutRect.RebuildNow();
    }
}

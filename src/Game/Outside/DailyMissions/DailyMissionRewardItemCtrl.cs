/*
 * Draws an item's picture and quality frame, both taken from a temporary DropItemData, with
 * Sprites.Missing standing in when there is no picture.
 */
namespace Brimwold;

/// <summary>Something that a daily mission may bring.</summary>
public sealed class DailyMissionRewardItemCtrl : Component
{
    public Image quality = null!, icon = null!;

    public void SetItemId(int itemId)
    {
        new DropItemData(itemId, 1).GetSprites(out var picture, out var frame);
        (icon.Sprite, quality.Sprite) = (picture ?? Sprites.Missing, frame);
    }
}

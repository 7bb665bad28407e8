/*
 * Copies the picture, count and text key of one slot into its cell; a count of 5 reads x5.
 */
namespace Brimwold;

/// <summary>Shows a field of the prize wheel.</summary>
public sealed class RewardTurnOneCtrl : Component
{
    public Image IconImage = null!;
    public Text CountText = null!, DescText = null!;

    public void SetData(RewardTurnSlot slot)
    {
        IconImage.Sprite = SpriteManager.GetUICommon(slot.icon);
        CountText.Value = $"x{slot.count}";
        DescText.Key = slot.descId;
    }
}

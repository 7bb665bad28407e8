namespace Brimwold;

/// <summary>Something of which the player may choose one; a tap asks him.</summary>
public sealed class GiftPackSelectItemOneCtrl : Component
{
    public RewardItemCtrl ItemCtrl = null!;
    public ButtonCtrl SelectItemBtn = null!;

    ItemData? _item;

    public void SetData(ItemData item)
    {
        _item = item;
        ItemCtrl.SetData(item.ItemId, item.Count);
    }

    protected override void Wake() => SelectItemBtn.onClick = () => QevGame.UI.OpenUI(WindowID.GiftPackSelectRewardUIPanel, _item);
}

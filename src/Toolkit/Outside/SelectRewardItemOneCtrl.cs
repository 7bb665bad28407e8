/*
 * Shows one reward and, when clicked, passes it with its index to the handler that the owner has
 * set.
 */
namespace Brimwold;

/// <summary>One of several rewards, of which the player takes one.</summary>
public sealed class SelectRewardItemOneCtrl : Component
{
    public ButtonCtrl SelectBtn = null!;
    public RewardItemCtrl ItemCtrl = null!;
    public Node SelectedObj = null!;

    DropItemData? _item;
    int _index;
    Action<DropItemData, int>? _onSelect;

    public void SetData(DropItemData item, int index)
    {
        (_item, _index) = (item, index);
        ItemCtrl.SetData(item);
    }

    public void SetSelectClick(Action<DropItemData, int>? onSelect) => _onSelect = onSelect;

    /// <summary>
    /// Compares item ids, not indexes, so cells with the same item light up together; before
    /// SetData the id is null and matches nothing.
    /// </summary>
    public void ShowSelected(int selectedItemId) => SelectedObj.Active = selectedItemId == _item?.DropId;

    protected override void Wake() => SelectBtn.onClick = () =>
    {
        if (_item != null) _onSelect?.Invoke(_item, _index);
    };
}

namespace Brimwold;

/// <summary>The stacks that the player owns.</summary>
public sealed class UserItemsData : GameDataChildBase
{
    public List<ItemData> Items { get; private set; } = [];
}

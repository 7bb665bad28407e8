/*
 * Carries one reward of a task and makes a drop item from its configId and count; type is not
 * passed on.
 */
namespace Brimwold;

public sealed class GameTaskItemReward
{
    public int type, configId, count;

    public DropItemData ToDropItemData() => new(configId, count);
}

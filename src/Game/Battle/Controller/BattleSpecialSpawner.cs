/*
 * Ties the kill thresholds of a drop plan to the items that fall. The constructor makes a trigger
 * for each kind that has thresholds; its callback gets the threshold's index and a place, and Drop
 * creates the items there and counts them in the reward state.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Lets the planned drops fall when so many monsters are dead.</summary>
public sealed class BattleSpecialSpawner
{
    readonly List<SpawnTrigger> _triggers = [];

    /// <param name="plan">Null for a run without special drops.</param>
    public BattleSpecialSpawner(SpecialDropPlan? plan)
    {
        if (plan == null) return;
        Add(plan.CoinThresholds, Constant.drop_gold_dropid, static (rewards, id) => rewards.AddCoinDrop(id));
        Add(plan.MeatThresholds, Constant.drop_meat_dropid, static (rewards, id) => rewards.AddMeatDrop(id));
        Add(plan.ScrollThresholds, Constant.drop_scroll_dropid, static (rewards, id) => rewards.AddScrollDrop(id));
        // Equipment is not drawn but named by the plan, so EquipIds needs an entry for each
        // threshold.
        Add(plan.EquipThresholds, (index, place) => Drop(plan.EquipIds[index], 1, place, static (rewards, id) => rewards.AddEquipDrop(id)));
    }

    public void Release()
    {
        foreach (var trigger in _triggers) trigger.Release();
    }

    /// <summary>What falls is decided at the start.</summary>
    void Add(List<int> thresholds, int dropGroup, Action<BattleRewardState, int> count)
    {
        // One draw for each threshold, kept at the same index that the callback receives later.
        var drops = thresholds.ConvertAll(_ => BattleManager.Pick(BattleManager.GetDrops(dropGroup)));
        Add(thresholds, (index, place) =>
        {
            // Takes the id from the first column and the number of items from the third; a shorter
            // row drops nothing.
            if (drops[index] is [var id, _, var times, ..]) Drop(id, times, place, count);
        });
    }

    void Add(List<int> thresholds, Action<int, Vector3> callback)
    {
        if (thresholds.Count > 0) _triggers.Add(new(thresholds, callback));
    }

    static void Drop(int id, int times, Vector3 place, Action<BattleRewardState, int> count)
    {
        if (id <= 0) return;
        for (; times > 0; times--)
        {
            EntityFactory.CreateItem(place, id);
            count(BattleManager.RewardState!, id);
        }
    }
}

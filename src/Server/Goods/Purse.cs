/*
 * Moves goods in and out of the player's possessions and notes each movement in Shown. The Grant
 * overloads for lists end in the one for a single item, which sorts equipment, experience and
 * countable goods apart. Pay checks before it takes, then feeds the counters for spent gold and
 * diamonds. Count and Set hide where an amount lives, be it currency, stamina or a stack of items.
 * Experience calls back into Grant for level rewards, so a single grant can lead to further ones.
 */
using Proto.Common;

namespace Brimwold.Server;

/// <summary>Gives goods to the player, and takes what he pays.</summary>
static class Purse
{
    /// <summary>The game counts with signed numbers.</summary>
    const uint Most = int.MaxValue;

    /// <param name="goods">Groups of item and count, as tables write them.</param>
    public static void Grant(Visit visit, IEnumerable<int[]> goods)
    {
        foreach (int[] group in goods) Grant(visit, (uint)group[0], (uint)group[1]);
    }

    public static void Grant(Visit visit, IEnumerable<RewardDto> goods)
    {
        foreach (var reward in goods) Grant(visit, reward.ConfigId, reward.Count);
    }

    public static void Grant(Visit visit, uint id, uint count)
    {
        if (count == 0) return;
        if (IsEquipment(visit, id))
        {
            // Pieces don't stack, since each has its own level: a count of 3 adds three rows with
            // three new RowIds, and three entries to Shown.
            for (; count > 0; count--)
            {
                visit.Player.Equipment.Add(new EquipmentDto { RowId = ++visit.Player.LastRowId, EquipId = id, Level = 1 });
                visit.Shown.Rewards.Add(new RewardDto { ConfigId = id, Count = 1 });
            }
            return;
        }
        // Entered before Experience.Gain runs, which moves only later entries to LevelRewards;
        // this one therefore stays in Rewards.
        visit.Shown.Rewards.Add(new RewardDto { ConfigId = id, Count = count });
        // Experience goes to the level and not into a stack. Carnival points are only shown here,
        // not stored.
        if (id == ItemId.Experience) Experience.Gain(visit, count);
        else if (id != ItemId.CarnivalPoints) Set(visit, id, Add(Count(visit, id), count));
    }

    /// <summary>Refuses the request when there is not enough.</summary>
    public static void Pay(Visit visit, uint id, long price, int refusal = 0)
    {
        // A price of zero or less costs nothing and leaves no trace in Shown. It also keeps
        // negative numbers from the casts to uint below, where they would turn into huge ones.
        if (price <= 0) return;
        uint owned = Count(visit, id);
        // A caller's own refusal code takes precedence; 0 means the one that suits the item.
        Refusal.Unless(price <= owned, refusal != 0 ? refusal : id switch
        {
            ItemId.Diamonds => Code.Diamonds,
            ItemId.Gold => Code.Gold,
            ItemId.Life => Code.LevelOrStamina,
            ItemId.SmallKey or ItemId.LargeKey => Code.Keys,
            _ => Code.Items,
        });
        Set(visit, id, owned - (uint)price);
        // Several payments of one item within a visit add up to one cost.
        visit.Shown.Costs[id] = Add(visit.Shown.Costs.GetValueOrDefault(id), (uint)price);
        if (id == ItemId.Gold) Counters.Add(visit, TaskType.GoldSpent, (uint)price);
        if (id == ItemId.Diamonds) Counters.Add(visit, TaskType.DiamondsSpent, (uint)price);
    }

    public static bool IsEquipment(Visit visit, uint id) => visit.Table<EquipCfgCsv>().GetRowByKey((int)id) != null;

    /// <summary>
    /// Adds in 64 bits, as two uints could wrap round to a small number. The sum stops at
    /// 2147483647, so a full purse stays full.
    /// </summary>
    public static uint Add(uint a, uint b) => (uint)Math.Min((ulong)a + b, Most);

    static uint Count(Visit visit, uint id) => id switch
    {
        ItemId.Diamonds => visit.Player.Currency.Diamonds,
        ItemId.Gold => visit.Player.Currency.Coins,
        ItemId.Life => visit.Player.Life.Value,
        _ => Stack(visit, id)?.Count ?? 0,
    };

    /// <summary>
    /// Takes the new total, not a difference. Stamina goes through its own setter, which restarts
    /// the recovery clock when leaving the maximum. A first stack draws its RowId from the same
    /// sequence as equipment.
    /// </summary>
    static void Set(Visit visit, uint id, uint count)
    {
        if (id == ItemId.Diamonds) visit.Player.Currency.Diamonds = count;
        else if (id == ItemId.Gold) visit.Player.Currency.Coins = count;
        else if (id == ItemId.Life) Stamina.Set(visit, count);
        else if (Stack(visit, id) is { } stack) stack.Count = count;
        else visit.Player.Items.Add(new ItemDto { RowId = ++visit.Player.LastRowId, ItemId = id, Count = count });
    }

    /// <summary>An empty one stays, so that the game learns that it is used up.</summary>
    static ItemDto? Stack(Visit visit, uint id) => visit.Player.Items.FirstOrDefault(item => item.ItemId == id);
}

using System.Text.Json;
using Proto.Mission;

namespace Brimwold.Server;

/// <summary>What a battle brought, as far as it can be true.</summary>
sealed class Loot
{
    /// <summary>Whatever bosses drop beside the usual.</summary>
    const int MostFinds = 100;

    static readonly JsonSerializerOptions AsWritten = new() { IncludeFields = true };

    public List<(uint Id, uint Count)> Goods { get; } = [];
    public uint Gold => (uint)Goods.Where(goods => goods.Id == ItemId.Gold).Sum(goods => goods.Count);

    /// <summary>What the player's talents let drop beside the usual.</summary>
    public Extra Extras { get; private set; } = new();

    /// <param name="mission">Its limits hold.</param>
    public static Loot Read(Visit visit, MissionCompleteDto report, MissionRow mission)
    {
        var loot = new Loot { Extras = ReadExtras(visit, report.Extar) };
        // Where the table sets no limit, no battle brings more than the richest of all.
        long Limit(Func<MissionRow, int> limit) => limit(mission) is > 0 and var own ? own : visit.Table<MissionCsv>().GetTable().Max(limit);
        var left = new Dictionary<Kind, long> { [Kind.Gold] = Limit(row => row.GoldLimit), [Kind.Scroll] = Limit(row => row.ScrollLimit), [Kind.Equipment] = Limit(row => row.EquipLimit), [Kind.Other] = MostFinds };
        // Challenges have a reward of their own.
        var told = (report.BattleType == Battles.Challenge ? [] : report.Rewards).Select(reward => (reward.ConfigId, (long)reward.Count))
            .Concat(loot.Extras.Goods);
        foreach (var (id, count) in told)
        {
            var kind = KindOf(visit, id);
            long given = Math.Min(count, left.GetValueOrDefault(kind));
            if (given < count) visit.World.Log($"player {visit.Player.UserId} reports {count} of item {id} from a battle and gets {given}");
            if (given == 0) continue;
            left[kind] -= given;
            loot.Goods.Add((id, (uint)given));
        }
        return loot;
    }

    static Extra ReadExtras(Visit visit, string text)
    {
        if (text == "") return new();
        try { return JsonSerializer.Deserialize<Extra>(text, AsWritten) is { items: not null } extra ? extra : new(); }
        catch (JsonException e)
        {
            visit.World.Log($"player {visit.Player.UserId} reports drops that cannot be read: {e.Message}");
            return new();
        }
    }

    static Kind KindOf(Visit visit, uint id)
    {
        if (id == ItemId.Gold) return Kind.Gold;
        if (visit.Table<BattleItemCsv>().GetRowByKey((int)id) == null) return Kind.None;
        if (Purse.IsEquipment(visit, id)) return Kind.Equipment;
        return visit.Table<ItemCsv>().GetRowByKey((int)id) is { type: 2, type2: 2 } ? Kind.Scroll : Kind.Other;
    }

    enum Kind { None, Gold, Scroll, Equipment, Other }

    /// <summary>Named as the game writes it.</summary>
    public sealed class Extra
    {
        public long[][] items = [];
        public uint coinCnt, meatCnt;

        public IEnumerable<(uint Id, long Count)> Goods => items.Where(pair => pair is [> 0 and <= int.MaxValue, > 0]).Select(pair => ((uint)pair[0], pair[1]));
    }
}

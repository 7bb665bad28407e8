/*
 * Changes the pieces in visit.Player.Equipment and the row ids in visit.Player.Worn, at prices and
 * limits read from tables. Requests name pieces by RowId; Find turns that into the stored object,
 * so changing it changes the player. From there Row leads to the piece's table entry, Step to the
 * costs of its level, and Quality to its level limit and merge price.
 */
using Proto.Common;
using Proto.Equip;

namespace Brimwold.Server;

/// <summary>Wearing, upgrading, merging and resetting equipment.</summary>
static class Equipment
{
    /// <summary>The last two digits of an id tell the quality; the others stay the same when a piece rises.</summary>
    const int Qualities = 100;

    public static EquipWearResponse Wear(Visit visit, EquipWearRequest request)
    {
        Refusal.Unless(request.RowIds.Count == Constant.WearPositions, Code.Parameters);
        // A 0 leaves its position empty. Parts count from 1, so entry 0 takes only part 1. The old
        // list is cleared after all entries have passed.
        for (int position = 0; position < Constant.WearPositions; position++)
            Refusal.Unless(request.RowIds[position] == 0 || Row(visit, Find(visit, request.RowIds[position])).part == position + 1, Code.EquipmentUnknown);
        visit.Player.Worn.Clear();
        visit.Player.Worn.AddRange(request.RowIds);
        return new();
    }

    public static EquipUpgradeResponse Upgrade(Visit visit, EquipUpgradeRequest request)
    {
        var piece = Find(visit, request.RowId);
        var row = Row(visit, piece);
        Refusal.Unless(request.Count > 0, Code.Parameters);
        // Summed as long, so that a huge count cannot wrap round to something below the limit.
        Refusal.Unless((long)piece.Level + request.Count <= Quality(visit, row.quality).level_limit, Code.HighestLevel);
        long gold = 0, scrolls = 0;
        // A row holds the price of leaving its level, so the level must rise within the loop: two
        // steps from level 3 add up rows 3 and 4 and end at 5.
        for (uint i = 0; i < request.Count; i++, piece.Level++)
        {
            var step = Step(visit, piece);
            gold += step.cost_coin;
            scrolls += step.cost_item_num;
        }
        Purse.Pay(visit, ItemId.Gold, gold);
        Purse.Pay(visit, (uint)row.upgrade_item, scrolls, Code.Material);
        return new();
    }

    /// <summary>One merge after another; a later one may use what an earlier one made.</summary>
    public static EquipComposeResponse Compose(Visit visit, EquipComposeRequest request)
    {
        var answer = new EquipComposeResponse();
        foreach (var group in request.ComposeData)
        {
            // The first id is the piece that stays, the others are used up. A repeated id would
            // let one piece count twice or pay for itself.
            Refusal.Unless(group.RowIds.Count > 1 && group.RowIds.Distinct().Count() == group.RowIds.Count, Code.Parameters);
            var pieces = group.RowIds.Select(row => Find(visit, row)).ToList();
            Merge(visit, pieces[0], pieces[1..]);
            answer.DelEquipRowIds.AddRange(group.RowIds.Skip(1));
        }
        return answer;
    }

    public static EquipLevelResetResponse Reset(Visit visit, EquipLevelResetRequest request)
    {
        Refusal.Unless(request.RowIds.Count == 1, Code.Parameters);
        var piece = Find(visit, request.RowIds[0]);
        Refusal.Unless(piece.Level > 1, Code.Parameters);
        // The refund is looked up by the present level, so it has to come before the level falls
        // to 1.
        GiveBack(visit, [piece]);
        piece.Level = 1;
        return new();
    }

    public static EquipCfgRow Row(Visit visit, EquipmentDto piece) => visit.Table<EquipCfgCsv>().Find((int)piece.EquipId);

    static void Merge(Visit visit, EquipmentDto piece, List<EquipmentDto> materials)
    {
        var row = Row(visit, piece);
        // The next quality must list the piece's rank. The next id must exist too, because rising
        // only adds 1 to EquipId.
        bool higher = visit.Table<EquipQualityCfgCsv>().GetRowByKey(row.quality + 1)?.special_type.Contains(row.rank) == true;
        Refusal.Unless(higher && visit.Table<EquipCfgCsv>().GetRowByKey(row.id + 1) != null, Code.HighestQuality);
        Refusal.Unless(IsPrice(visit, row, [.. materials.Select(material => Row(visit, material))]), Code.Equipment);
        GiveBack(visit, materials);
        piece.EquipId++;
        foreach (var material in materials)
        {
            visit.Player.Equipment.Remove(material);
            // Emptied and not removed, so that the entries behind it keep their positions.
            if (visit.Player.Worn.IndexOf(material.RowId) is >= 0 and var position) visit.Player.Worn[position] = 0;
        }
    }

    static bool IsPrice(Visit visit, EquipCfgRow piece, List<EquipCfgRow> materials)
    {
        const int same = 1;
        // With kind 1 the ids must agree without their last two digits, as 10203 and 10207 both
        // give 102; with another kind the same part is enough.
        return Quality(visit, piece.quality).cost is [var kind, var quality, var count] && materials.Count == count
            && materials.All(material => material.quality == quality && (kind == same ? material.id / Qualities == piece.id / Qualities : material.part == piece.part));
    }

    /// <summary>What was spent on the levels of these pieces comes back.</summary>
    static void GiveBack(Visit visit, List<EquipmentDto> pieces)
    {
        Purse.Grant(visit, ItemId.Gold, (uint)pieces.Sum(piece => Step(visit, piece).cost_coin_total));
        foreach (var scrolls in pieces.GroupBy(piece => Row(visit, piece).upgrade_item, piece => Step(visit, piece).cost_item_total))
            Purse.Grant(visit, (uint)scrolls.Key, (uint)scrolls.Sum());
    }

    static EquipmentDto Find(Visit visit, ulong row) =>
        visit.Player.Equipment.FirstOrDefault(piece => piece.RowId == row) ?? throw new Refusal(Code.EquipmentUnknown);

    static EquipUpgradeCfgRow Step(Visit visit, EquipmentDto piece) => visit.Table<EquipUpgradeCfgCsv>().Find((int)piece.Level);
    static EquipQualityCfgRow Quality(Visit visit, int quality) => visit.Table<EquipQualityCfgCsv>().Find(quality);
}

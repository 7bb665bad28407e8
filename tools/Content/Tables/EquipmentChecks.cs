/*
 * Holds the tables of equipment, its qualities, upgrades, looks and talents against each other and
 * against rules written down here. The passes share no state and can run in any order, but several
 * depend on the order of rows in a table: families, upgrade costs and talents are followed from
 * row to row. The first and the last row of the qualities have a meaning of their own, for ranks
 * and for the highest level.
 */
using Brimwold.Engine;
using static Brimwold.Content.TableSources;

namespace Brimwold.Content;

/// <summary>What bag, merging and talents take for granted.</summary>
static class EquipmentChecks
{
    /// <summary>The kinds of the items that the game knows by their number.</summary>
    static readonly Dictionary<int, int> Kinds = new() { [1] = 0, [2] = 0, [3] = 2, [4] = 0, [5] = 0, [6] = 2, [7] = 2, [8] = 0, [12] = 9 };

    static List<EquipCfgRow> Equipment => CsvAssistant.GetEquipCfgCsv().GetTable();
    static List<EquipQualityCfgRow> Qualities => CsvAssistant.GetEquipQualityCfgCsv().GetTable();

    public static IEnumerable<Problem> Items()
    {
        // An item that is missing altogether gives null here, which differs from any kind and is
        // reported as well.
        foreach (var (id, kind) in Kinds)
            if (CsvAssistant.GetItemCsv().GetRowByKey(id)?.type != kind) yield return Wrong("Item", id, "type", $"must be {kind}");
        foreach (var row in Equipment)
            if (CsvAssistant.GetItemCsv().GetRowByKey(row.id) is not { type: 1 } item || item.quality != row.quality) yield return Wrong("Item", row.id, "type", "must be equipment of the same quality");
    }

    /// <summary>The id of a piece tells its part and quality, and a family has all qualities from the first.</summary>
    public static IEnumerable<Problem> Ids()
    {
        // Take 3010105: the last two digits give quality 5, the fifth digit from the right gives
        // part 1, and without the last two digits the family is 30101.
        foreach (var row in Equipment)
            if (row.id % 100 != row.quality || row.id / 10000 % 10 != row.part) yield return Wrong("EquipCfg", row.id, "id", "does not tell part and quality");
        // Rows are compared in table order, so a family with three rows must read 1, 2, 3; one
        // that starts at 2 or is out of order is reported too.
        foreach (var family in Equipment.GroupBy(row => row.id / 100))
            if (!family.Select(row => row.quality).SequenceEqual(Enumerable.Range(1, family.Count()))) yield return Wrong("EquipCfg", family.First().id, "id", "the qualities have a gap");
    }

    /// <summary>Ranks are those of the first quality, and the rules pop-up finds its two examples.</summary>
    public static IEnumerable<Problem> Ranks()
    {
        foreach (var row in Equipment)
            if (!Qualities[0].special_type.Contains(row.rank)) yield return Wrong("EquipCfg", row.id, "rank", "can never be merged: the first row of EquipQualityCfg lacks it");
        // Of family 30101 the rows with a rank above 0 are counted, of 30104 the others; there
        // must be as many as there are qualities. The problem points to the first piece, such as
        // 3010101.
        foreach (var (family, special) in new[] { (30101, true), (30104, false) })
            if (Equipment.Count(row => row.id / 100 == family && row.rank > 0 == special) != Qualities.Count) yield return Wrong("EquipCfg", family * 100 + 1, "rank", "the rules pop-up shows all qualities of this piece");
    }

    public static IEnumerable<Problem> Attributes()
    {
        // Effects on equipment refer to weapons by these ids; gathered once, as they are asked for
        // in each row.
        var named = CsvAssistant.GetWeaponCsv().GetTable().SelectMany(row => row.UniqIds).ToHashSet();
        foreach (var row in Equipment)
        {
            if (row.attribute_value.Count != 2 || !row.attribute_value.ContainsKey("Upgrade")) yield return Wrong("EquipCfg", row.id, "attribute_value", "takes one of Ap and MaxHp, and Upgrade");
            if (row.Uniq_value.Any(effect => !named.Contains(effect.GetInt("Id")))) yield return Wrong("EquipCfg", row.id, "Uniq_value", "no weapon has this Id");
            // A < is taken for the start of a tag. A text that is missing is not reported here.
            if (CsvAssistant.GetLanguageCsv().GetRowByKey(row.QualityId)?.EN.Contains('<') == true) yield return Wrong("EquipCfg", row.id, "QualityId", "the text brings its own colours");
        }
    }

    /// <summary>White, green and blue pieces are merged from three of a kind, as the tip on the button tells, and what levels cost adds up.</summary>
    public static IEnumerable<Problem> Costs()
    {
        // The middle number is the quality of the row itself: quality 2 must cost 1|2|2.
        foreach (var row in Qualities.Take(3))
            if (!row.cost.SequenceEqual([1, row.quality, 2])) yield return Wrong("EquipQualityCfg", row.quality, "cost", $"must be 1|{row.quality}|2");
        // A total holds what the rows before have cost, without its own row: costs of 100, 200 and
        // 300 need totals of 0, 100 and 300. The sums grow by the single costs and not by the
        // totals told, so one wrong total does not spoil the rows after it.
        int gold = 0, scrolls = 0;
        foreach (var row in CsvAssistant.GetEquipUpgradeCfgCsv().GetTable())
        {
            if (row.cost_coin_total != gold) yield return Wrong("EquipUpgradeCfg", row.level, "cost_coin_total", $"adds up to {gold}");
            if (row.cost_item_total != scrolls) yield return Wrong("EquipUpgradeCfg", row.level, "cost_item_total", $"adds up to {scrolls}");
            gold += row.cost_coin;
            scrolls += row.cost_item_num;
        }
        // The limit of the last quality is the highest level a piece can reach, so the table must
        // go that far.
        int highest = Qualities[^1].level_limit;
        if (CsvAssistant.GetEquipUpgradeCfgCsv().GetRowByKey(highest) == null) yield return Wrong("EquipUpgradeCfg", highest, "level", "can be reached and costs nothing");
    }

    /// <summary>The hero has the skins and movements for his weapons, on the street and in his portrait.</summary>
    public static IEnumerable<Problem> Looks()
    {
        Skeleton street = Assets.Load<Skeleton>("Game/Rig/hero")!, portrait = Assets.Load<Skeleton>("Game/Rig/hero_portrait")!;
        foreach (var row in CsvAssistant.GetEquipAvatarCsv().GetTable())
        {
            // An empty skin is allowed and asks for nothing. Skin and show animation must be in
            // both figures, the attack only on the street.
            if (row.spineSkin != "" && !(street.Skins.Contains(row.spineSkin) && portrait.Skins.Contains(row.spineSkin))) yield return Wrong("EquipAvatar", row.id, "spineSkin", $"the hero has no {row.spineSkin}");
            if (street.Clips.Find(row.showAnimation) == null || portrait.Clips.Find(row.showAnimation) == null) yield return Wrong("EquipAvatar", row.id, "showAnimation", $"the hero has no {row.showAnimation}");
            if (street.Clips.Find(row.attackAnimation) == null) yield return Wrong("EquipAvatar", row.id, "attackAnimation", $"the hero has no {row.attackAnimation}");
        }
    }

    /// <summary>Talents are learned one after the other: gold for the ordinary ones, DNA for the big ones.</summary>
    public static IEnumerable<Problem> Talents()
    {
        const int gold = 2, dna = 3;
        // The thousands of an id tell the line: 1001 starts the one for gold, 2001 the one for
        // DNA.
        foreach (var (first, price) in new[] { (1001, gold), (2001, dna) })
        {
            // A before of 0 marks the start of a line, so these begin anew for each of the two.
            int before = 0, level = 0;
            foreach (var row in CsvAssistant.GetTalentCsv().GetTable().Where(row => row.Id / 1000 == first / 1000))
            {
                // The first row must be 1001 with Before 0, the next 1002 with Before 1001, and so
                // on.
                if (row.Id != (before == 0 ? first : before + 1) || row.Before != before) yield return Wrong("Talent", row.Id, "Before", "does not follow the one before it");
                if (row.NeedItem != price) yield return Wrong("Talent", row.Id, "NeedItem", $"must be {price}");
                // For gold the limit stays or rises by one, so 1, 1, 2 passes and 1, 3 does not.
                // For DNA it must rise with each row, by any step: 1, 3, 5 passes and 3, 3 does
                // not.
                if (row.LevelLimit - level is not (0 or 1) && price == gold || row.LevelLimit <= level && price == dna) yield return Wrong("Talent", row.Id, "LevelLimit", "every level has ordinary talents and one big one at most");
                if (Sprites.Get($"talentui/{row.IconPath}_gray") == null) yield return Wrong("Talent", row.Id, "IconPath", "has no grey twin");
                (before, level) = (row.Id, row.LevelLimit);
            }
        }
    }
}

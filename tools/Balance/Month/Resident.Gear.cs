/*
 * Turns what the player owns into strength: opens boxes, merges and wears pieces, then buys
 * talents and levels. Spend is the way in and its order matters, since new pieces must be there
 * before merging, and the best must be worn before gold goes into it. Strength is the common
 * measure: battles take their chance from it, and SpendGold asks it what a purchase would add.
 * Steps are sent as requests and their loops run until one is refused or nothing is left to try,
 * so they read Now afresh on each turn.
 */
using Proto.Common;
using Proto.Equip;
using Proto.Shop;
using Proto.Talent;

namespace Brimwold.Balance;

// What he does with what he gets.
sealed partial class Resident
{
    /// <summary>
    /// Bases for ids: talent n has the id 1000 + n, big talent n 2000 + n. The remainder by 1000 is
    /// therefore the number owned, 44 for 1044 and 7 for 2007.
    /// </summary>
    const int FirstTalent = 1000, FirstBigTalent = 2000, Purple = 4;

    /// <summary>
    /// Row 0 is an empty place. The query is lazy and looks at Now each time it is run; a worn row
    /// that is missing from the equipment throws.
    /// </summary>
    IEnumerable<EquipmentDto> Worn => Now.Worn.Where(row => row != 0).Select(row => Now.Equipment.First(piece => piece.RowId == row));
    EquipCfgRow Gear(EquipmentDto piece) => Table<EquipCfgCsv>().GetRowByKey((int)piece.EquipId)!;
    EquipQualityCfgRow Quality(int quality) => Table<EquipQualityCfgCsv>().GetRowByKey(quality)!;
    TalentRow? Talent(long id) => Table<TalentCsv>().GetRowByKey((int)id);
    int Talents => (int)Now.TalentOrdinary % FirstTalent;

    /// <summary>Attack and health with which he comes to a battle, or would with these.</summary>
    (double Attack, double Health) Strength(EquipmentDto? better = null, int? talents = null)
    {
        // Flat values are summed first and rates applied last; mended touches the gear alone. With
        // 60 from base and talents, 50 from gear, mended 1.1 and a rate of 1.2, attack is (60 +
        // 55) × 1.2 = 138.
        double attack = 40, health = 400, attackRate = 1, healthRate = 1, mended = 1, gearAttack = 0, gearHealth = 0;
        foreach (var worn in Worn)
        {
            // The trial piece stands in for the worn one with the same RowId, so it must be a copy
            // that keeps the id.
            var piece = worn.RowId == better?.RowId ? better : worn;
            var row = Gear(piece);
            // Level 1 adds nothing, and the levels count only towards a value the piece already
            // has.
            double levels = row.attribute_value.GetFloat("Upgrade") * (piece.Level - 1);
            if (row.attribute_value.GetFloat("Ap") is > 0 and var ap) gearAttack += ap + levels;
            if (row.attribute_value.GetFloat("MaxHp") is > 0 and var hp) gearHealth += hp + levels;
            if (row.plus_value == null) continue;
            attackRate += row.plus_value.GetFloat("ApRate");
            healthRate += row.plus_value.GetFloat("MaxHpRate");
        }
        for (int i = 1; i <= (talents ?? Talents); i++)
        {
            var value = Talent(FirstTalent + i)!.Value;
            (attack, health) = (attack + value.GetFloat("Ap"), health + value.GetFloat("MaxHp"));
        }
        for (int i = 1; i <= Now.TalentAdvanced % FirstTalent; i++)
        {
            var value = Talent(FirstBigTalent + i)!.Value;
            (attackRate, healthRate, mended) = (attackRate + value.GetFloat("ApRate"), healthRate + value.GetFloat("MaxHpRate"), mended + value.GetFloat("EquipmentPercent_BaseValue"));
        }
        return ((attack + gearAttack * mended) * attackRate, (health + gearHealth * mended) * healthRate);
    }

    void Spend()
    {
        while (Count(SmallKey) > 0 && Asks(new ShopOpenBoxRequest { Type = 2, CostType = 1 })) { }
        while (Count(LargeKey) > 0 && Asks(new ShopOpenBoxRequest { Type = 0, CostType = 1 })) { }
        // Keys were used up first; diamonds go into large boxes once chapter 1 is passed.
        while (Chapter > 1 && Now.Currency.Diamonds >= WardrobePrice && Asks(new ShopOpenBoxRequest { Type = 0, CostType = 2 })) { }
        while (Merge()) { }
        // Changing clothes comes before gold is spent, because only worn pieces are offered for a
        // level and the reset of old ones gives back what they cost.
        Dress();
        while (Asks(new TalentUpgradeRequest { IsAdvanced = true })) { }
        while (SpendGold()) { }
    }

    /// <summary>Where it helps most. He rather waits than takes the second best; patterns he buys when nothing else is left to do with gold.</summary>
    bool SpendGold()
    {
        var (attack, health) = Strength();
        // Logarithms make a percent of attack worth as much as a percent of health: 100 to 110
        // counts .095, and so does 1000 to 1100. Divided by the price, this is the gain per coin.
        double Gain((double Attack, double Health) then) => Math.Log(then.Attack / attack) + Math.Log(then.Health / health);
        var options = new List<(double Worth, long Gold, IRequest Request)>();
        if (Talent(FirstTalent + Talents + 1) is { } talent && talent.LevelLimit <= Now.Level.Level)
        {
            // They come by threes, and one of the three is no strength.
            int three = Math.Min(Talents + 3, Table<TalentCsv>().GetTable().Count(row => row.Id < FirstBigTalent));
            options.Add((Gain(Strength(talents: three)) / 3 / talent.ItemNum, talent.ItemNum, new TalentUpgradeRequest()));
        }
        foreach (var piece in Worn.Where(piece => Lacks(piece) == Lack.Gold))
        {
            // A clone, as raising the level on the piece itself would change the state in Now.
            var better = piece.Clone();
            better.Level++;
            int price = Step(piece).cost_coin;
            options.Add((Gain(Strength(better)) / price, price, new EquipUpgradeRequest { RowId = piece.RowId, Count = 1 }));
        }
        if (options.Count == 0) return BuyPatterns();
        var best = options.MaxBy(option => option.Worth);
        // The best is chosen before asking whether he can pay. If it is too dear this returns
        // false, which ends the loop in Spend and leaves him saving.
        return best.Gold <= Now.Currency.Coins && Asks(best.Request);
    }

    /// <summary>
    /// Tested in this order: the level limit of the quality, then patterns. Gold thus means that
    /// nothing but the price stands in the way.
    /// </summary>
    enum Lack { BetterPiece, Patterns, Gold }

    /// <summary>For the next level of a piece.</summary>
    Lack Lacks(EquipmentDto piece) =>
        piece.Level >= Quality(Gear(piece).quality).level_limit ? Lack.BetterPiece
        : Step(piece).cost_item_num > Count((uint)Gear(piece).upgrade_item) ? Lack.Patterns : Lack.Gold;

    /// <summary>
    /// The row of the present level holds the price of the next one: at level 12, row 12 pays for
    /// 13.
    /// </summary>
    EquipUpgradeCfgRow Step(EquipmentDto piece) => Table<EquipUpgradeCfgCsv>().GetRowByKey((int)piece.Level)!;

    bool BuyPatterns()
    {
        if (Chapter < 2) return false;
        var wanted = Worn.Where(piece => Lacks(piece) == Lack.Patterns).Select(piece => (uint)Gear(piece).upgrade_item).ToList();
        // The cheapest for one pattern, among those he can pay now: 300 for 3 beats 200 for 1. The
        // cast keeps the fractions.
        var offer = Now.Store.Offers.Where(offer => offer is { PriceType: 1, IsBought: false } && wanted.Contains(offer.ItemId) && offer.Price <= Now.Currency.Coins).MinBy(offer => offer.Price / (double)offer.Count);
        return offer != null && Asks(new ShopDailyStoreBuyItemRequest { Position = offer.Position });
    }

    /// <summary>
    /// Quality outweighs rank, and rank outweighs level while levels stay below 500: quality 4 of
    /// rank 1 at level 1 is 4501, of rank 0 at level 30 it is 4030.
    /// </summary>
    int Value(EquipmentDto piece) => Gear(piece).quality * 1000 + Gear(piece).rank * 500 + (int)piece.Level;

    /// <summary>The best piece of each part; what a worse one has cost comes back.</summary>
    void Dress()
    {
        // A copy, so that what he wore is still known after the wear request, when the replaced
        // pieces are reset.
        var before = Now.Worn.ToList();
        var best = Enumerable.Range(1, Parts).Select(part => Now.Equipment.Where(piece => Gear(piece).part == part).MaxBy(Value)?.RowId ?? 0).ToList();
        if (best.SequenceEqual(before)) return;
        Asks(new EquipWearRequest { RowIds = { best } });
        foreach (ulong old in before.Except(best)) Asks(new EquipLevelResetRequest { RowIds = { old } });
    }

    /// <summary>First what he wears; the rest rises only as far as that can use it up.</summary>
    bool Merge()
    {
        var best = Now.Equipment.GroupBy(piece => Gear(piece).part).ToDictionary(part => part.Key, part => part.MaxBy(Value)!);
        // True sorts before false when descending, so the best of each part have first call on the
        // food.
        foreach (var piece in Now.Equipment.OrderByDescending(best.ContainsValue).ThenByDescending(Value))
        {
            var (row, main) = (Gear(piece), best[Gear(piece).part]);
            // Three numbers: whether the food must be the same piece (1) or may be any of the
            // part, its quality, and how many are needed.
            var rule = Quality(row.quality).cost;
            // Skipped when the next quality is missing or does not exist for this rank. A spare
            // also stops at the quality the main piece eats, but not below purple: if that wants 5
            // it stops at 5, if it wants 3 at 4.
            if (Table<EquipQualityCfgCsv>().GetRowByKey(row.quality + 1)?.special_type.Contains(row.rank) != true || piece != main && row.quality >= Math.Max(Purple, Quality(Gear(main).quality).cost[1])) continue;
            // The same piece, or any of the same part.
            bool Feeds(EquipmentDto other) => other != piece && other != main && Gear(other).quality == rule[1]
                && (rule[0] == 1 ? other.EquipId == piece.EquipId : Gear(other).part == row.part && Gear(other).rank <= row.rank);
            var food = Now.Equipment.Where(Feeds).Take(rule[2]).Select(other => other.RowId).ToList();
            // One merge for each call, since the groups above are out of date after it.
            if (food.Count == rule[2]) return Asks(new EquipComposeRequest { ComposeData = { new EquipComposeData { RowIds = { piece.RowId, food } } } });
        }
        return false;
    }

    /// <summary>What stands between him and the next step of each kind.</summary>
    string WaitsFor()
    {
        List<string> waits = [];
        if (Talent(FirstTalent + Talents + 1) is { } talent) waits.Add(talent.LevelLimit > Now.Level.Level ? $"level {talent.LevelLimit} for a talent" : $"{talent.ItemNum} gold for a talent");
        // Before the first big talent the number may lie below 2000; the maximum makes it look at
        // 2001.
        if (Talent(Math.Max(FirstBigTalent, Now.TalentAdvanced) + 1) is { } big) waits.Add(big.LevelLimit > Now.Level.Level ? $"level {big.LevelLimit} for a big one" : $"{big.ItemNum} dreams");
        foreach (var lack in Worn.GroupBy(Lacks).OrderByDescending(lack => lack.Count()))
            waits.Add($"{lack.Count()} × {lack.Key switch { Lack.BetterPiece => "a better piece", Lack.Patterns => "patterns", _ => "gold" }}");
        return string.Join(", ", waits);
    }

    string Wears()
    {
        // In the order of the parts, quality before level, with "-" for an empty place, so that
        // the line can be pasted into a Hero.
        var pieces = Enumerable.Range(1, Parts).Select(part => Worn.FirstOrDefault(piece => Gear(piece).part == part)).Select(piece => piece == null ? "-" : $"{Gear(piece).quality}:{piece.Level}");
        return $"\"{string.Join(' ', pieces)}\", {Talents}, {Now.TalentAdvanced % FirstTalent}";
    }
}

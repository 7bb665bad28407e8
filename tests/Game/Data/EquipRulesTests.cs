/*
 * Checks levels, merges, lists and red dots of the equipment against the tables opened by
 * SourceTables. Own replaces the player's pieces as a login would, and the tests then ask
 * EquipManager, whose state is shared, so each begins with its own call of Own. The last two
 * digits of an id are the quality and the two before them the kind, so Gun + 1 is the same gun one
 * quality higher and Gun + 100 another gun of the same quality.
 */
namespace Brimwold.Game.Tests;

/// <summary>What the equipment lets the player do, by the game's own tables.</summary>
[Collection("Game")]
public sealed class EquipRulesTests : RecordTest
{
    const int Gun = 3010401, Coat = 3020401, SpecialCoat = 3020501, GunPattern = 31;

    static EquipManager Equipment => EquipManager.Instance;

    protected override void FillTables()
    {
        SourceTables.Open();
        TableManager.Instance.Init();
    }

    /// <summary>Their numbers count from 1; those named first are worn.</summary>
    static void Own(IEnumerable<int> ids, params ulong[] worn)
    {
        // The pieces must be known before the worn ones are placed, because the part, and with it
        // the position, is asked of the piece.
        Equipment.OnLoginEquipUpdate(ids.Select((id, i) => new Proto.Common.EquipmentDto { RowId = (ulong)i + 1, EquipId = (uint)id, Level = 1 }));
        var positions = new ulong[6];
        // Parts count from 1 and positions from 0. Of two worn pieces for the same part the later
        // one takes the place.
        foreach (ulong row in worn) positions[Equipment.Equips[$"{row}"].GetPart() - 1] = row;
        Equipment.OnLoginWearUpdate(positions);
    }

    static IEnumerable<int> Several(int id, int count) => Enumerable.Repeat(id, count);

    /// <summary>
    /// From level 1 the first rise costs 100 gold and 1 pattern, the second 210 and 2, together 310
    /// and 3. With 629 gold, 319 are left, too little for a third. From level 9 one rise is
    /// possible, as 10 is the limit of this quality. eCanLevelUp depends on the gold alone: with
    /// 100 gold and no pattern it is set beside eNotEnoughScroll, yet the count is 0.
    /// </summary>
    [Theory]
    [InlineData(1, 100, 1, EquipLevelUpState.eCanLevelUp, 1, 100, 1)]
    [InlineData(1, 99, 1, EquipLevelUpState.eNotEnoughCoin, 0, 0, 0)]
    [InlineData(1, 100, 0, EquipLevelUpState.eCanLevelUp | EquipLevelUpState.eNotEnoughScroll, 0, 0, 0)]
    [InlineData(1, 0, 0, EquipLevelUpState.eNotEnoughCoin | EquipLevelUpState.eNotEnoughScroll, 0, 0, 0)]
    [InlineData(1, 629, 99, EquipLevelUpState.eCanLevelUp, 2, 310, 3)]
    [InlineData(1, 9999, 3, EquipLevelUpState.eCanLevelUp, 2, 310, 3)]
    [InlineData(9, 99999, 99, EquipLevelUpState.eCanLevelUp, 1, 1060, 5)]
    [InlineData(10, 99999, 99, EquipLevelUpState.eMaxLevel, 0, 0, 0)]
    [InlineData(12, 99999, 99, EquipLevelUpState.eMaxLevel, 0, 0, 0)]
    public void A_piece_rises_as_far_as_gold_patterns_and_quality_allow(int level, int gold, uint patterns, EquipLevelUpState state, int count, int coins, int scrolls)
    {
        Own([Gun]);
        User.SetGold(gold);
        Equipment.OnLoginScrollUpdate([new() { RowId = 9, ItemId = GunPattern, Count = patterns }]);
        var gun = Equipment.Equips["1"];
        gun.Level = level;
        Assert.Equal((state, count, coins, scrolls), (gun.GetLevelUpState(), gun.GetQuickUpgradeCount(out int coinSum, out int scrollSum), coinSum, scrollSum));
        Assert.Empty(Errors);
    }

    // The piece, what else there is, whether it can rise, and what fits into the places of its merge.
    public static TheoryData<int, int[], bool, int> Merges => new()
    {
        { Gun, [Gun], false, 1 },
        { Gun, [Gun, Gun], true, 2 },
        { Gun, [Gun + 100, Gun + 100, Coat], false, 0 },
        { Gun + 3, [Gun + 103], true, 1 },
        { Gun + 3, [Coat + 3, Coat + 3], false, 0 },
        { Gun + 5, [Gun + 4], true, 1 },
        { Gun + 5, [Gun + 5], false, 0 },
        { Gun + 9, [Gun + 6, Gun + 6, Gun + 9], false, 2 },
        { SpecialCoat + 9, [Coat + 6, Coat + 6], true, 2 },
    };

    /// <summary>
    /// At quality 1 two more pieces of the same id are needed, and another gun does not fit. At
    /// quality 4 one piece of the same part and quality is enough, whatever its kind. At quality 6
    /// a piece of quality 5 fits, but not one of 6. At quality 10 pieces of quality 7 fit; two are
    /// enough for the special coat, not for the gun.
    /// </summary>
    [Theory]
    [MemberData(nameof(Merges))]
    public void A_merge_takes_what_its_quality_asks_for(int main, int[] others, bool can, int fitting)
    {
        Own([main, .. others]);
        var entry = Equipment.CombineList[0];
        var slots = EquipManager.GetMergeCostSlots(main, entry.GetQuality());
        // The first place belongs to the piece itself, which must not count as its own material.
        slots[0].Filled = true;
        Assert.Equal((can, fitting, fitting), (entry.CanMerge(), Equipment.CombineList.Count(other => Equipment.CanBeMergeMaterial(entry, other, slots)),
            Equipment.CombineList.Count(other => Equipment.CanEquipMergeAsRelated(entry.Equip, other))));
        // With no place left open nothing fits any more.
        slots.ForEach(slot => slot.Filled = true);
        Assert.DoesNotContain(Equipment.CombineList, other => Equipment.CanBeMergeMaterial(entry, other, slots));
    }

    [Fact]
    public void Counts_follow_a_change_that_leaves_as_many_pieces()
    {
        Own([Gun, Gun, Gun]);
        Assert.True(Equipment.HasAnyMergeableEquip() && Equipment.HasQuickMergeableEquips());
        // Still three pieces, so an answer remembered by their number alone would be wrong here.
        Own([Gun, Coat, Gun]);
        Assert.False(Equipment.HasAnyMergeableEquip() || Equipment.HasQuickMergeableEquips());
    }

    [Fact]
    public void What_the_tables_do_not_know_is_in_no_list()
    {
        // The second id is not in the tables: the piece stays in Equips but appears in none of the
        // lists and has no red dot.
        Own([Gun, 3990101]);
        Assert.Equal((2, 1, 1, 1), (Equipment.Equips.Count, Equipment.GetEquipsUnWornByQuality().Count, Equipment.GetMergeEquipsAllByDefault().Count, Equipment.GetAllMergeEquipsByQuality().Count));
        Assert.Equal(EquipRedDotFlags.eNone, Equipment.GetRedDotState(Equipment.Equips["2"]));
    }

    [Fact]
    public void Lists_stand_in_their_orders()
    {
        // Rows 2, 5 and 6 are equal guns, 2 being worn and 5 soon of level 3; 3 is the better gun,
        // 1 the coat and 4 the special coat.
        Own([Coat, Gun, Gun + 1, SpecialCoat, Gun, Gun], 2);
        Equipment.Equips["5"].Level = 3;
        // The special coat comes before the better quality of 3; among equals the higher level
        // leads.
        Assert.Equal(["4", "3", "5", "6", "1"], Equipment.GetEquipsUnWornByQuality().Select(equip => equip.UniqueId));
        Assert.Equal(["3", "5", "6", "4", "1"], Equipment.GetEquipsUnWornByWearType().Select(equip => equip.UniqueId));
        Assert.Equal(["5", "4", "3", "6", "1"], Equipment.GetEquipsUnWornByLevel().Select(equip => equip.UniqueId));
        // The worn gun leads, followed by 5 and 6, with which it can merge. When pieces are sought
        // for row 2, those two move ahead of it.
        Assert.Equal([2UL, 5, 6, 4, 3, 1], Equipment.GetMergeEquipsAllByDefault().Select(entry => entry.RowId));
        Assert.Equal([5UL, 6, 2, 4, 3, 1], Equipment.GetMergeEquipRelateByDefault(Equipment.Equips["2"]).Select(entry => entry.RowId));
        // Quality falls along this list, and the worn gun stands behind its equals. The merging of
        // all pieces reads it from the end.
        Assert.Equal(["3", "5", "6", "2", "1", "4"], Equipment.GetAllMergeEquipsByQuality().Select(equip => equip.UniqueId));
    }

    [Fact]
    public void A_piece_says_what_it_is_good_for()
    {
        Own([]);
        Assert.False(Equipment.TryGetEquipRedDot(out _));
        Own([Gun, Gun, Gun, Gun + 1], 1);
        User.SetGold(1000);
        Equipment.OnLoginScrollUpdate([new() { ItemId = GunPattern, Count = 5 }]);
        // Row 1 can rise and can merge with rows 2 and 3, which get no dot themselves; row 4 is
        // better than the worn gun.
        Assert.Equal([EquipRedDotFlags.eWearCanLevelUp | EquipRedDotFlags.eWearCanMerge, EquipRedDotFlags.eNone, EquipRedDotFlags.eNone, EquipRedDotFlags.eBetter],
            Equipment.Equips.Values.Select(Equipment.GetRedDotState));
        Assert.True(Equipment.TryGetEquipRedDot(out var all) && (all & EquipRedDotFlags.eBetter) != 0);
        Own([Gun, Coat, Coat, Coat], worn: [1, 2]);
        // Without gold no level can rise, which leaves the merge of the three coats as the one
        // reason for a dot.
        User.SetGold(0);
        Assert.True(Equipment.TryGetEquipRedDot(out all));
        Assert.Equal(EquipRedDotFlags.eWearCanMerge, all);
        // Position 1 is that of part 2, the coat; once it is empty, an unworn coat can be put on.
        Equipment.TakeOffEquipAt(1);
        Assert.Equal(EquipRedDotFlags.eCanWear, Equipment.GetRedDotState(Equipment.Equips["3"]));
    }

    /// <summary>
    /// The merges are places in reading order, three to a merge, the piece that stays first. With
    /// six white and one green, 1 2 3 and 4 5 6 turn 1 and 4 green, and these merge with 7. If 7 is
    /// worn it leads that merge instead. Eight white ones leave two over, and their two results are
    /// too few to go on.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 0, "")]
    [InlineData(8, 0, 0, "1 2 3 4 5 6")]
    [InlineData(6, 1, 0, "1 2 3 4 5 6 1 4 7")]
    [InlineData(6, 1, 7, "1 2 3 4 5 6 7 1 4")]
    [InlineData(3, 0, 2, "1 2 3")]
    public void All_that_can_be_merged_is_found_in_the_order_of_its_merges(int white, int green, int worn, string merges)
    {
        Own([.. Several(Gun, white), .. Several(Gun + 1, green)], worn == 0 ? [] : [(ulong)worn]);
        // The lowest quality is read first, and there what is worn.
        var read = Equipment.GetAllMergeEquipsByQuality().Select(equip => equip.RowID).Reverse().ToList();
        // Row ids are turned into places, counted from 1, so the expected text does not depend on
        // which row is read first.
        Assert.Equal(merges, string.Join(' ', Equipment.GetComposeAllRowIds().Select(row => read.IndexOf(row) + 1)));
    }

    [Fact]
    public void With_500_pieces_each_merge_takes_three_equal_ones_and_leaves_what_is_worn()
    {
        int[] families = [30102, 30103, 30104, 30202, 30301, 30404];
        for (int round = 0; round < 20; round++)
        {
            Own(Enumerable.Range(0, 500).Select(_ => families[Rand.Int(0, families.Length)] * 100 + Rand.Int(1, 6)), worn: [1, 7, 30]);
            var pieces = Equipment.Equips.Values.ToDictionary(equip => equip.RowID, equip => equip.EquipID);
            // Plays the merges through in their order, as later groups may use the results of
            // earlier ones.
            foreach (ulong[] group in Equipment.GetComposeAllRowIds().Chunk(3))
            {
                // Only qualities 1 to 3 are merged in this way, and all three ids must be equal at
                // that moment, not just at the start.
                Assert.True(group.Length == 3 && pieces[group[0]] % 100 <= 3 && group.All(row => pieces[row] == pieces[group[0]]));
                // A worn piece may be the one that rises, never one that is used up.
                Assert.DoesNotContain(group[1..], row => Equipment.Equips[$"{row}"].IsWearing());
                // The next id is the same piece one quality higher; the first row survives and the
                // other two go.
                pieces[group[0]]++;
                pieces.Remove(group[1]);
                pieces.Remove(group[2]);
            }
            // Each merge removes two pieces, so more than 100 merges must have been found among
            // the 500.
            Assert.True(pieces.Count < 300);
        }
    }
}

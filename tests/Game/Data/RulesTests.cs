/*
 * Checks the rules that combine table rows with the record of the player: vitality prices, items,
 * talents, mission boxes and equipment. FillTables supplies small tables, and the expected numbers
 * in the tests follow from their rows, so a changed row changes the results further down. The
 * constructor prepares the talent rules once the base class has opened the records. Tests then set
 * the state through login messages or setters and ask the rules for their answer.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class RulesTests : RecordTest
{
    protected override void FillTables()
    {
        Fill(CsvAssistant.GetLevelCsv(), Enumerable.Range(1, 9).Select(id => new { id, exp = 10 }));
        Fill(CsvAssistant.GetEntityCsv(), new { ID = 10001 });
        // Talents 1001 to 1003 form one line paid with item 2, which is gold; 2001 belongs to
        // another line paid with item 3, the DNA.
        Fill(CsvAssistant.GetTalentCsv(),
            new { Id = 1001, LevelLimit = 1, NeedItem = 2, ItemNum = 100, Value = """{"Ap":3,"Talent":1}""" },
            new { Id = 1002, LevelLimit = 1, NeedItem = 2, ItemNum = 200, Value = """{"EquipmentPercent_BaseValue":0.1,"Talent":1,"MonsterHunter":1}""" },
            new { Id = 1003, LevelLimit = 3, NeedItem = 2, ItemNum = 300, Value = "{}" },
            new { Id = 2001, LevelLimit = 3, NeedItem = 3, ItemNum = 5, Value = """{"Reselect":2}""" });
        Fill(CsvAssistant.GetEquipCfgCsv(),
            new { id = 101, rank = 1, quality = 2, show_id = 7, attribute_value = """{"Ap":80,"Upgrade":10}""", plus_value = """{"CritProb":5}""", weapon_id = "11|12" },
            new { id = 202, rank = 2, quality = 2, attribute_value = """{"MaxHp":50}""", plus_value = "{}", Uniq_value = """{"Id":4,"ApRate":1.5}""" });
        // The ranks that may reach a quality are listed in its row: rank 1 gets as far as 3, rank
        // 2 as far as 2.
        Fill(CsvAssistant.GetEquipQualityCfgCsv(), new { quality = 1, special_type = "1|2" }, new { quality = 2, special_type = "1|2" }, new { quality = 3, special_type = "1" });
        // Boxes 4 and 5 share a wave on purpose, to show that the last box is told by its place
        // and not by its wave.
        Fill(CsvAssistant.GetMissionBoxCsv(), new { ID = 1, ChapterId = 1, WaveId = 10005 }, new { ID = 2, ChapterId = 1, WaveId = 10010 },
            new { ID = 3, ChapterId = 2, WaveId = 20005 }, new { ID = 4, ChapterId = 2, WaveId = 20010 }, new { ID = 5, ChapterId = 2, WaveId = 20010 });
    }

    public RulesTests() => TalentRules.Init();

    /// <summary>
    /// Three purchases a day are possible. With 2 made, one is left at 300; from the third on none
    /// is left, the count stays at 0 and the price becomes prohibitive.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 100)]
    [InlineData(2, 1, 300)]
    [InlineData(3, 0, 99999999)]
    [InlineData(4, 0, 99999999)]
    public void Vitality_becomes_dearer_with_each_purchase_of_a_day(int bought, int left, int price)
    {
        User.Info.SetBuyLifeValueCount(bought);
        Assert.Equal((left, price), (Currency.GetRemainingVitalityBuys(), Currency.GetVitalityBuyPrice()));
    }

    [Fact]
    public void Items_belong_to_the_record_and_are_told_to_those_who_show_them()
    {
        var dna = new List<int>();
        QevGame.Event.AddReceiver(EventType.Main_Currency_SetTalentStone, change => dna.Add(change.GetInt(0)));
        ItemInventory.OnLoginUpdate([new() { RowId = 1, ItemId = 3, Count = 5 }, new() { RowId = 2, ItemId = 6, Count = 2 }]);
        ItemInventory.AddItemCount(3, 2);
        ItemInventory.AddItemCount(3, 0);
        // The receiver gets the new total and not the difference: 5 from the login, then 5 + 2 =
        // 7. Adding 0 is not told.
        Assert.Equal([5, 7], dna);
        Assert.Equal(2, User.Info.Item6Count);
        Restart();
        Assert.Equal((7, 0), (ItemInventory.GetDnaCount(), ItemInventory.GetItemCount(9)));
        // A login list replaces the items held, so an empty one brings the counts to 0.
        ItemInventory.OnLoginUpdate([]);
        Assert.Equal((0, 0), (ItemInventory.GetDnaCount(), User.Info.Item6Count));
        BrimwoldOutside.AddCurrencyItems([new(1, 5), new(2, 100), new(4, 3), new(9, 1)]);
        // Items 1, 2 and 4 go to diamonds, gold and vitality. Vitality was 30 and may exceed that:
        // 30 + 3 = 33. Item 9 is not counted anywhere.
        Assert.Equal((5, 100, 33, 0), (Currency.GetDiamond(), Currency.GetGold(), Currency.GetVitality(), ItemInventory.GetItemCount(9)));
    }

    /// <summary>
    /// The checks come in order: the talent before it, then the level, then the price. So 1002
    /// without 1001 is a jump despite 999 gold, and 1003 fails at level 2 of 3. The place is
    /// Invalid in the rows where nothing of that line has been bought. An owned talent still
    /// answers CanUnlock, but its button offers nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 100, 0, 1001, TalentUnlockState.CanUnlock, TalentLockState.Invalid, TalentBuyState.eCanBuy)]
    [InlineData(0, 1, 999, 0, 1002, TalentUnlockState.CanNotUnlockLevelJump, TalentLockState.Invalid, TalentBuyState.eNone)]
    [InlineData(1001, 1, 199, 0, 1002, TalentUnlockState.CanNotUnlockNotEnoughGold, TalentLockState.Lock, TalentBuyState.eNone)]
    [InlineData(1001, 1, 200, 0, 1002, TalentUnlockState.CanUnlock, TalentLockState.Lock, TalentBuyState.eCanBuy)]
    [InlineData(1002, 2, 999, 0, 1003, TalentUnlockState.CanNotUnlockUserLevelLimit, TalentLockState.Lock, TalentBuyState.eNone)]
    [InlineData(1002, 3, 0, 4, 2001, TalentUnlockState.CanNotUnlockNotEnoughDNA, TalentLockState.Invalid, TalentBuyState.eNone)]
    [InlineData(1002, 3, 0, 5, 2001, TalentUnlockState.CanUnlock, TalentLockState.Invalid, TalentBuyState.eCanBuy)]
    [InlineData(1002, 3, 999, 9, 1001, TalentUnlockState.CanUnlock, TalentLockState.Unlock, TalentBuyState.eNone)]
    public void A_talent_needs_the_one_before_it_a_level_and_its_price(
        int last, int level, int gold, int dna, int id, TalentUnlockState unlock, TalentLockState place, TalentBuyState button)
    {
        TalentRules.OnLoginUpdate(new() { TalentOrdinary = (uint)last });
        User.SetLevel(level);
        User.SetGold(gold);
        ItemInventory.AddItemCount(3, dna);
        var talent = TalentRules.GetTalentData(id)!;
        Assert.Equal((unlock, place, button), (TalentRules.GetUnlockStateById(id), talent.GetLockState(), talent.GetBuyState()));
        // The reverse is not checked, because a different talent may be within reach: in the
        // second row 1002 is refused while 1001 could be bought.
        if (button == TalentBuyState.eCanBuy) Assert.True(TalentRules.CanUpgradeAnyTalent());
    }

    /// <summary>
    /// A box counts once its wave is reached, but the last one of a chapter waits for the next
    /// chapter. At chapter 2, wave 20010 the two boxes of chapter 1 count along with boxes 3 and 4,
    /// which makes 4; box 5 joins at chapter 3.
    /// </summary>
    [Theory]
    [InlineData(1, 10004, 0)]
    [InlineData(1, 10010, 1)]
    [InlineData(2, 20005, 3)]
    [InlineData(2, 20010, 4)]
    [InlineData(3, 0, 5)]
    public void The_last_box_of_a_chapter_opens_when_it_is_passed(int chapter, int wave, int reached)
    {
        User.Chapter.SetFromUserMission(new() { MissionId = (uint)chapter, WaveId = (uint)wave, BoxLog = 0 });
        Assert.Equal(reached, MissionBoxRules.GetClaimableBoxCount());
    }

    [Fact]
    public void A_run_begins_with_what_equipment_and_talents_give()
    {
        TalentRules.OnLoginUpdate(new() { TalentOrdinary = 1002 });
        foreach (var equip in new EquipOneInfo[] { new() { UniqueId = "1", RowID = 1, EquipID = 101, Level = 3 }, new() { UniqueId = "2", RowID = 2, EquipID = 202 } })
            EquipManager.Instance.Equips.Add(equip.UniqueId, new(equip));
        // Row id 77 matches no equipment that is owned, so its slot reads 0 below and gives no
        // attributes.
        EquipManager.Instance.WearInfo.UpdateByResponse([1, 0, 2, 77, 0, 0]);
        var given = BrimwoldOutside.BuildOutsideAttributes();
        // Equipment 101 at level 3 gives 80 + 2 * 10 = 100, and its extra 5; 202 gives 50. Talent
        // 1001 adds 3. The 0.1 of talent 1002 then adds a tenth of the equipment's base values, 10
        // and 5, leaving out the extra value and the 3 of the talent.
        Assert.Equal([(38, 100), (19, 5), (23, 50), (38, 3), (38, 10), (23, 5)], given.Attributes.Select(value => (value.Id, (int)value.Value)));
        Assert.Equal(1.5f, given.UniqueAttributes[4].Single().Value);
        Assert.Equal([11, 12], given.WeaponIds);
        // Each of the two talents brings 1 to the bonus. The reselects stay 0, as talent 2001 is
        // not owned.
        Assert.Equal((2, 0, true, false), (given.TalentBonus, given.ReselectCount, given.MonsterHunter, given.MonsterDevourer));
        Assert.Equal([101], EquipQualityRules.GetShowEquipIds());
        Assert.Equal([1UL, 0, 2, 0, 0, 0], EquipManager.Instance.WearInfo.GetWearRowIds());
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Equipment 101 has quality 2 and may reach 3; 202 is already at its limit. An unknown id
    /// gives -1 and counts as finished, so no further rise is offered.
    /// </summary>
    [Theory]
    [InlineData(101, 3, false)]
    [InlineData(202, 2, true)]
    [InlineData(999, -1, true)]
    public void Equipment_rises_as_far_as_its_rank_reaches(int id, int quality, bool isMax) =>
        Assert.Equal((quality, isMax), (EquipQualityRules.GetMaxQuality(id), EquipQualityRules.IsMaxQuality(id)));
}

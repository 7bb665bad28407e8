/*
 * Checks the records of equipment, worn places, scrolls and unlocked systems: their JSON, their
 * changes by server answers, and what is left after a restart. Some tests work on a single record,
 * others go through EquipManager, which saves and loads them. Faulty input must end in an empty or
 * smaller record, with an error where an id is unknown.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class InventoryTests : RecordTest
{
    /// <summary>
    /// Item 21 counts as a scroll by its two types, item 3 does not, and 99 is missing on purpose.
    /// </summary>
    protected override void FillTables() => Fill(CsvAssistant.GetItemCsv(), new { id = 21, type = 2, type2 = 2 }, new { id = 3, type = 0 });

    [Fact]
    public void Records_are_texts_that_read_back_and_damaged_ones_are_empty()
    {
        var equips = new EquipInfo();
        equips.UpdateByResponse([new() { RowId = 5, EquipId = 101, Level = 2 }]);
        Assert.Equal("""{"EquipList":[{"UniqueId":"5","RowID":5,"EquipID":101,"Level":2}]}""", equips.ToJson());
        Assert.Equal(equips.ToJson(), EquipInfo.FromJson(equips.ToJson()).ToJson());
        var unlocked = SystemUnlockStateInfo.CreateFromConditions([2, 9]);
        // Bit 9 of the mask unlocks condition 9, so after the reset it has state 2 while condition
        // 2 stays at 0.
        User.SetSystemUnlockMask(1 << 9);
        unlocked.ResetFromUnlockRules();
        Assert.Equal("""{"UnlockStateDic":{"2":0,"9":2}}""", unlocked.ToJson());
        Assert.Equal(UnlockState.eUnlocked, SystemUnlockStateInfo.FromJson(unlocked.ToJson())!.GetUnlockState(9));
        Assert.Null(SystemUnlockStateInfo.FromJson(""));
        Assert.Empty(WearInfo.FromJson(null).EquipDic);
        // JSON that breaks off in the middle gives an empty record instead of an exception.
        Assert.Empty(WearInfo.FromJson("""{"EquipDic":{"1":""").EquipDic);
    }

    [Fact]
    public void Merging_replaces_and_removes_and_tells_what_is_not_there()
    {
        var equips = new EquipInfo();
        equips.UpdateByResponse([new() { RowId = 1, EquipId = 101 }, new() { RowId = 2, EquipId = 101 }]);
        // The first list changes pieces, the second removes them. Row 9 is unknown and is not
        // added; row 2 goes; 3 was never there and costs the error.
        equips.ComposeEquipAll([new() { UniqueId = "1", EquipID = 102 }, new() { UniqueId = "9" }], ["2", "3"]);
        Assert.Equal((102, 1), (equips.EquipList.Single().EquipID, Errors.Count(error => error.Contains("Equip == Compose cannot find 3"))));
    }

    [Fact]
    public void The_hero_keeps_his_equipment_when_the_game_starts_without_the_server()
    {
        EquipManager.Instance.OnLoginEquipUpdate([new() { RowId = 5, EquipId = 101, Level = 2 }]);
        EquipManager.Instance.OnLoginWearUpdate([5]);
        // Replaces the earlier positions as a whole: 0 marks an empty place, so piece 5 moves from
        // position 0 to 1.
        EquipManager.Instance.OnLoginWearUpdate([0, 5]);
        // The answer names level 1 for piece 5, but its level 2 stays; piece 6 is new and not
        // worn, hence -1 below.
        EquipManager.Instance.UpdateEquipsByResponse([new() { RowId = 5, EquipId = 101, Level = 1 }, new() { RowId = 6, EquipId = 102, Level = 1 }]);
        Restart();
        Assert.Equal([("5", 2, 1), ("6", 1, -1)], EquipManager.Instance.Equips.Values.Select(equip => (equip.UniqueId, equip.Level, equip.WearPos)));
        Assert.Equal("5", EquipManager.Instance.GetWornEquips()[1].UniqueId);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Scrolls_are_picked_from_the_items_until_none_is_left()
    {
        var scrolls = new EquipScrollInfo();
        // Row 1 has an unknown item and costs the error, row 2 is no scroll and is passed over
        // silently, so row 3 is left.
        scrolls.UpdateByResponse([new() { RowId = 1, ItemId = 99, Count = 1 }, new() { RowId = 2, ItemId = 3, Count = 4 }, new() { RowId = 3, ItemId = 21, Count = 4 }]);
        Assert.Equal(4, scrolls.EquipScrollDic.Single().Value.Count);
        Assert.Single(Errors);
        // Without a Count it is 0, which removes the scroll.
        scrolls.UpdateByResponseScroll([new() { RowId = 3, ItemId = 21 }]);
        Assert.Empty(scrolls.EquipScrollDic);
    }

    [Theory]
    [InlineData("5", false)]
    [InlineData("-1", true)]
    [InlineData("", true)]
    public void A_position_is_free_without_an_id(string id, bool free)
    {
        var worn = new WearInfo();
        worn.UpdateWear(2, "4");
        // Overwrites id 4. Both "-1" and the empty text free the place, and neither can be taken
        // off afterwards.
        worn.UpdateWear(2, id);
        Assert.Equal(free, !worn.TryGetWearId(2, out _));
        Assert.Equal(!free, worn.TryUnWear(id));
    }
}

/*
 * Feeds server answers to HandleResponse_CommonDataInternal and checks both the records they
 * change and the events that tell of it. The constructor listens to the watched events and notes
 * each as id and first argument, so a comparison with _told covers order, values and repeats at
 * once. Events that are not watched go unnoticed there.
 */
using Proto.Common;

namespace Brimwold.Game.Tests;

/// <summary>What the server has changed reaches the records and those who listen.</summary>
[Collection("Game")]
public sealed class AnswerTests : RecordTest
{
    static readonly int[] Watched =
    [
        EventType.Main_Currency_SetGold, EventType.Main_Currency_SetDiamond, EventType.Main_Currency_SetVitality, EventType.Main_Currency_SetTalentStone,
        EventType.MainTaskIcon_RefreshRedDot, EventType.CarnivalData_RedeNode_Refresh,
    ];

    readonly List<string> _told = [];

    public AnswerTests()
    {
        foreach (int id in Watched) QevGame.Event.AddReceiver(id, e => _told.Add($"{e.eventID}:{e.GetInt(0)}"));
    }

    [Fact]
    public void An_answer_changes_what_it_names_and_tells_it_once()
    {
        // The clock is set an hour ahead, so the times in the answer can be reckoned from a known
        // now.
        long now = GameUtils.TimeMgr.LocalUTC + 3600;
        GameUtils.TimeMgr.SynTimestamp(now);
        var data = new CommonData
        {
            UpdateUserCurrency = new() { IsChange = true, UserCurrency = new() { Coins = 120, Diamonds = 7 } },
            UpdateUserLifeValue = new() { IsChange = true, UserLifeValue = new() { Value = 5, MaxValue = 30, LifeTimestamp = (ulong)now - 2400 } },
            UpdateTransId = new() { IsChange = true, TransId = 41 },
            UpdateUserLevel = new() { UserLevel = new() { Level = 3 } },
            Items = { new ItemDto { RowId = 9, ItemId = 3, Count = 12 } },
            Equipment = { new EquipmentDto { RowId = 77, EquipId = 15001, Level = 2 } },
            TaskRedPoint = true,
            SevenDayTaskRedPoint = true,
        };
        GameUtils.HandelResponse.HandleResponse_CommonDataInternal(data);
        // The level stays 1 although 3 was sent, because that part lacks IsChange. Power was sent
        // as 5 with a time 2400 seconds back and comes out as 7 with its time moved to now: 2
        // points regained, or 1200 seconds each.
        Assert.Equal((120, 7, 7, 1, 41ul), (User.Info.Gold, User.Info.Diamond, User.Info.Power, User.Info.Level, User.Account.TransId));
        Assert.Equal(now, User.Info.PowerTimestamp);
        Assert.Equal(12, ItemInventory.GetDnaCount());
        Assert.Equal(2, EquipManager.Instance.Equips["77"].Level);
        // 1032 comes twice, with the 5 that was sent and the 7 after regaining; 2034 carries the
        // item count.
        Assert.Equal("1016:120 1017:7 2034:12 1032:5 1032:7 1020:0 1038:1", string.Join(" ", _told));

        _told.Clear();
        data.UpdateUserLifeValue = null;
        (data.TaskRedPoint, data.SevenDayTaskRedPoint) = (false, false);
        GameUtils.HandelResponse.HandleResponse_CommonDataInternal(data);
        Assert.True(PlayerPrefsManager.Instance.GetAchievementRedDot());
        // The same amounts again tell nothing. A false TaskRedPoint neither clears the achievement
        // dot nor sends its event, while a false SevenDayTaskRedPoint is passed on.
        Assert.Equal("1038:0", string.Join(" ", _told));
        // An answer without common data must pass without an exception.
        GameUtils.HandelResponse.HandleResponse_CommonDataInternal(null);
    }

    [Fact]
    public void The_dots_are_renewed_once_when_all_is_there()
    {
        var seen = new List<(int, int, int)>();
        // Reads the records at the moment of the event. One entry with all three values proves
        // that the event came once, after currency, items and equipment were in place.
        QevGame.Event.AddReceiver(EventType.UIMain_UpdateRedNode, _ => seen.Add((User.Info.Gold, ItemInventory.GetDnaCount(), EquipManager.Instance.Equips.Count)));
        GameUtils.HandelResponse.HandleResponse_CommonDataInternal(new()
        {
            UpdateUserCurrency = new() { IsChange = true, UserCurrency = new() { Coins = 120 } },
            Items = { new ItemDto { RowId = 9, ItemId = 3, Count = 12 } },
            Equipment = { new EquipmentDto { RowId = 77, EquipId = 15001, Level = 2 } },
        });
        Assert.Equal([(120, 12, 1)], seen);
    }

    [Fact]
    public void Counters_go_back_before_a_reward_is_shown()
    {
        User.SetGold(100);
        _told.Clear();
        GameUtils.Item.RollbackCurrency([new DropItemData(2, 30), new DropItemData(5, 4), new DropItemData(15001, 1)]);
        Assert.Equal(["1016:70"], _told);
        // Only the event goes back, 100 - 30 = 70, so that a counter can climb again; the record
        // keeps its 100. The other two drops send none of the watched events.
        Assert.Equal(100, User.Info.Gold);
    }
}

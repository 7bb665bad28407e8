/*
 * Keeps, for each row of the daily table, how many plays and purchases the player has left today.
 * BeginDay only clears the map; Play fills an entry from the table when it is first asked for, so
 * even Tell writes to the player. Buy turns a purchase into a play, and Start, called by Battles,
 * uses one up.
 */
using Proto.Mission;

namespace Brimwold.Server;

/// <summary>How often the daily missions can be played.</summary>
static class DailyPlays
{
    /// <summary>
    /// Values of two different columns, MissionType and OpenType; that they are equal means
    /// nothing.
    /// </summary>
    const int GoldMission = 1, OnSomeDays = 1;

    public static void BeginDay(Visit visit) => visit.Player.DailyPlays.Clear();

    public static MissionGetInfoResponse GetInfo(Visit visit, MissionGetInfoRequest request) => new() { UserMission = visit.Player.Mission, DailyPlays = { Tell(visit) } };

    public static MissionDailyPlayBuyCountResponse Buy(Visit visit, MissionDailyPlayBuyCountRequest request)
    {
        var row = visit.Table<DailyConfigCsv>().Find(request.DailyConfigId);
        var play = Play(visit, row);
        Refusal.Unless(play.BuysLeft > 0, Code.NoneLeft);
        Purse.Pay(visit, ItemId.Diamonds, row.BuyDiamonds);
        // Both counts end with the day, so a bought play that is not used is gone at the next
        // BeginDay.
        play.BuysLeft--;
        play.PlaysLeft++;
        return new() { DailyPlayDto = Tell(visit, row) };
    }

    public static DailyPlayDto Start(Visit visit)
    {
        // Only a gold row that is open now will do; on a closed day the start is refused.
        var row = visit.Table<DailyConfigCsv>().GetTable().Find(row => row.MissionType == GoldMission && OpenTime(visit, row) == 0) ?? throw new Refusal(Code.NoRow);
        var play = Play(visit, row);
        Refusal.Unless(play.PlaysLeft > 0, Code.NoneLeft);
        Purse.Pay(visit, ItemId.Life, row.CostLifeValue);
        play.PlaysLeft--;
        return Tell(visit, row);
    }

    public static IEnumerable<DailyPlayDto> Tell(Visit visit) => visit.Table<DailyConfigCsv>().GetTable().Select(row => Tell(visit, row));

    /// <summary>One of them is played, the game alone knows which.</summary>
    public static int[] GoldMissions(Visit visit) => visit.Table<DailyConfigCsv>().GetTable().First(row => row.MissionType == GoldMission).DailyMissionID;

    static DailyPlayDto Tell(Visit visit, DailyConfigRow row)
    {
        var play = Play(visit, row);
        return new()
        {
            DailyConfigId = (uint)row.ID,
            BuyCnt = play.BuysLeft,
            ChallengeCnt = play.PlaysLeft,
            RefreshTime = visit.Player.NextReset,
            OpenTime = OpenTime(visit, row),
            ConfigCostLifeValue = (uint)row.CostLifeValue,
            ConfgBuyCostDiamonds = (uint)row.BuyDiamonds,
        };
    }

    /// <summary>The first call of a day fills it up.</summary>
    static DailyPlay Play(Visit visit, DailyConfigRow row)
    {
        var plays = visit.Player.DailyPlays;
        if (!plays.TryGetValue((uint)row.ID, out var play)) plays[(uint)row.ID] = play = new() { BuysLeft = (uint)row.BuyCnt, PlaysLeft = (uint)row.FreeCnt };
        return play;
    }

    /// <summary>0 while it is open.</summary>
    static ulong OpenTime(Visit visit, DailyConfigRow row)
    {
        var calendar = visit.World.Calendar;
        // Weekdays matter only to a row that opens on some days, and an empty list leaves it open
        // all week.
        bool IsOpen(ulong time) => row.OpenType != OnSomeDays || row.WeekDay.Length == 0 || row.WeekDay.Contains(calendar.WeekdayOf(time));
        if (IsOpen(visit.Now)) return 0;
        // For weekdays 1 and 4 asked on 2, tomorrow's 3 is closed, so the start of the day after
        // is the answer. Seven days cover the whole week.
        return Enumerable.Range(1, 7).Select(days => calendar.StartOfDay(visit.Now, days)).First(IsOpen);
    }
}

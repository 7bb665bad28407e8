/*
 * Runs a box that returns every week, with its dates worked out from the clock instead of stored.
 * Tell derives the start, end and id of the current week's box, and Draw checks requests against
 * them, takes the price and draws the pieces. What lasts between requests are the two promise
 * counters in Boxes, which BeginDay fills when they stand at 0.
 */
using Proto.SuperEquip;

namespace Brimwold.Server;

/// <summary>A box for a few days, from each Monday on.</summary>
static class SuperEquip
{
    const int Row = 4, Odds = 3, Ten = 10;

    public static void BeginDay(Visit visit) => Array.ForEach(Promises(visit), promise => promise.Begin());

    public static SuperEquipDrawResponse Draw(Visit visit, SuperEquipDrawRequest request)
    {
        // The id is the day number of the week's start, so a request that still names an earlier
        // week's box is refused.
        Refusal.Unless(request is { Type: <= 1, CostType: <= 1 } && request.ActivityId == Tell(visit).ActivityId, Code.Parameters);
        Refusal.Unless(visit.Now < Tell(visit).EndTimestamp, Code.NoneLeft);
        var row = visit.Table<EquipmentBoxCsv>().Find(Row);
        int draws = request.Type == 0 ? 1 : Ten;
        // Keys cost one per draw, so ten draws take ten; diamonds have a separate price for one
        // and for ten.
        if (request.CostType == 1) Purse.Pay(visit, (uint)row.Key_ID, draws);
        else Purse.Pay(visit, ItemId.Diamonds, request.Type == 0 ? row.Single : row.Ten);

        var odds = visit.Table<RateCsv>().GetTable().FindAll(rate => rate.type == Odds);
        uint Luck() => (uint)Drops.Pick(visit.World.Random, odds, rate => rate.rate_display).equip_id;
        for (int i = 0; i < draws; i++) Purse.Grant(visit, Promised.Draw(visit, Luck, Promises(visit)), 1);
        return new() { SuperEquipDto = { Tell(visit) } };
    }

    public static SuperEquipDto Tell(Visit visit)
    {
        var calendar = visit.World.Calendar;
        // Goes back to the day that counts as 1: on weekday 3 the offset is -2, on weekday 1 it is
        // 0.
        ulong start = calendar.StartOfDay(visit.Now, 1 - calendar.WeekdayOf(visit.Now));
        return new()
        {
            ActivityId = (uint)calendar.DateOf(start).DayNumber,
            ConfigId = Row,
            PurpleCount = visit.Player.Boxes.Purple.DrawsLeft,
            SuperCount = visit.Player.Boxes.Special.DrawsLeft,
            StartTimestamp = start,
            // The last second: its date is shown.
            EndTimestamp = calendar.StartOfDay(start, visit.Constant("RoyalTrunkDays").TypeInt) - 1,
        };
    }

    static Promised[] Promises(Visit visit)
    {
        var (boxes, row) = (visit.Player.Boxes, visit.Table<EquipmentBoxCsv>().Find(Row));
        // The order matters: when both are due in one draw, Promised.Draw takes the later list,
        // here Special.
        return [new(boxes.Purple, row.PurpleLimit, row.PurpleDropId, ByName: true), new(boxes.Special, row.SLimit, row.SDropId, ByName: true)];
    }
}

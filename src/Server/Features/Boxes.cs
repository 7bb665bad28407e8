/*
 * Sells draws from a small and a large box for adverts, keys or diamonds; the daily counts, advert
 * pauses and promises lie in the player's Boxes record. BeginDay fills the counts and restarts
 * both promises. Open checks the request, takes the price, lowers the count and only then draws.
 * Each draw goes through Promised, which is handed Luck as a callback.
 */
using Proto.Shop;

namespace Brimwold.Server;

/// <summary>The two boxes of equipment in the shop.</summary>
static class Boxes
{
    /// <summary>
    /// The row numbers are keys of both box tables, and Luck also counts qualities from them.
    /// </summary>
    const int SmallRow = 1, LargeRow = 2, Ten = 10;

    /// <summary>
    /// Requests are cast to these two enums, so the order of the names is the game's numbering and
    /// must stay.
    /// </summary>
    enum Kind : uint { Large, LargeTen, Small }
    enum Cost : uint { Advert, Keys, Diamonds }

    public static void BeginDay(Visit visit)
    {
        var boxes = visit.Player.Boxes;
        boxes.SmallLeft = (uint)visit.Constant("SmallBoxDaily").TypeInt;
        boxes.LargeLeft = (uint)visit.Constant("LargeBoxDaily").TypeInt;
        boxes.TenLeft = (uint)visit.Constant("TenBoxDaily").TypeInt;
        Promise(visit, SmallRow).Begin();
        Promise(visit, LargeRow).Begin();
    }

    /// <summary>No advert keeps the player waiting longer than its pause.</summary>
    public static void TakeBack(Visit visit)
    {
        // With a pause of 600 at time 1000, a stored 5000 is cut to 1600. Such a time can be left
        // over when the clock has gone back.
        ulong Latest(int box) => visit.Now + (ulong)visit.Table<EquipmentBoxCsv>().Find(box).AD_Count_Down;
        var boxes = visit.Player.Boxes;
        boxes.SmallAdTime = Math.Min(boxes.SmallAdTime, Latest(SmallRow));
        boxes.LargeAdTime = Math.Min(boxes.LargeAdTime, Latest(LargeRow));
    }

    public static ShopOpenBoxResponse Open(Visit visit, ShopOpenBoxRequest request)
    {
        var (boxes, kind, cost) = (visit.Player.Boxes, (Kind)request.Type, (Cost)request.CostType);
        Refusal.Unless(kind <= Kind.Small && cost <= Cost.Diamonds && (cost, kind) != (Cost.Advert, Kind.LargeTen), Code.Parameters);
        var row = visit.Table<EquipmentBoxCsv>().Find(kind == Kind.Small ? SmallRow : LargeRow);
        int draws = kind == Kind.LargeTen ? Ten : 1;
        if (cost == Cost.Advert) WatchAdvert(visit, kind, (uint)row.AD_Count_Down);
        if (cost == Cost.Keys) Purse.Pay(visit, (uint)row.Key_ID, draws);
        if (cost == Cost.Diamonds) Purse.Pay(visit, ItemId.Diamonds, kind == Kind.LargeTen ? row.Ten : row.Single);
        // TenLeft counts draws, not openings: 30 is enough for three. Single draws lower a count
        // only when paid with diamonds. A refusal here also undoes the payment above, as a refused
        // request keeps nothing.
        if (kind == Kind.LargeTen) boxes.TenLeft = Less(boxes.TenLeft, Ten);
        else if (cost == Cost.Diamonds && kind == Kind.Large) boxes.LargeLeft = Less(boxes.LargeLeft, 1);
        else if (cost == Cost.Diamonds) boxes.SmallLeft = Less(boxes.SmallLeft, 1);

        var promised = Promise(visit, row.ID);
        for (int i = 0; i < draws; i++) Purse.Grant(visit, Promised.Draw(visit, () => Luck(visit, row.ID), promised), 1);
        Counters.Add(visit, TaskType.Boxes, (uint)draws);
        return new()
        {
            SmallBoxAdTime = boxes.SmallAdTime,
            LargeBoxAdTime = boxes.LargeAdTime,
            SmallBoxLimitCnt = boxes.Small.DrawsLeft,
            LargeBoxPurpleCount = boxes.Large.DrawsLeft,
            DailySmallBoxCnt = boxes.SmallLeft,
            DailyLargeBoxCnt = boxes.LargeLeft,
            DailyLargeBoxTenCnt = boxes.TenLeft,
        };
    }

    static Promised Promise(Visit visit, int box)
    {
        var row = visit.Table<EquipmentBoxCsv>().Find(box);
        return new(box == SmallRow ? visit.Player.Boxes.Small : visit.Player.Boxes.Large, row.PurpleLimit, row.PurpleDropId);
    }

    static void WatchAdvert(Visit visit, Kind kind, uint pause)
    {
        var boxes = visit.Player.Boxes;
        Refusal.Unless(visit.Now >= (kind == Kind.Small ? boxes.SmallAdTime : boxes.LargeAdTime), Code.TooOften);
        Adverts.Watch(visit, kind == Kind.Small ? Placement.SmallBox : Placement.LargeBox);
        if (kind == Kind.Small) boxes.SmallAdTime = visit.Now + pause;
        else boxes.LargeAdTime = visit.Now + pause;
    }

    /// <summary>By the odds that the game shows: first the quality, then any piece of it.</summary>
    static uint Luck(Visit visit, int box)
    {
        // Rates begin at the quality equal to the row number: index 1 means quality 2 in the small
        // box and 3 in the large. A quality with a rate needs a piece in EquipsID, or the second
        // pick has nothing to choose from.
        var row = visit.Table<EquipmentBox_CNCsv>().Find(box);
        // The large box has nothing of the lowest quality.
        int quality = box + Drops.Pick(visit.World.Random, [.. row.Rates.Index()], rate => rate.Item).Index;
        return (uint)Drops.Pick(visit.World.Random, [.. row.EquipsID.Where(id => Promised.Quality(visit, (uint)id) == quality)], _ => 1);
    }

    /// <summary>
    /// Unsigned subtraction would wrap, so 5 left and 10 wanted must end in a refusal.
    /// </summary>
    static uint Less(uint left, uint draws) => left >= draws ? left - draws : throw new Refusal(Code.NoneLeft);
}

/*
 * Pays the rewards of the fund by level, once ShopId is among the purchases in Spending.Ever.
 * FundLog keeps one bit for each row: Receive tests it before the grant and sets it after.
 */
using Proto.GrowthFund;

namespace Brimwold.Server;

/// <summary>Bought once, it pays at certain levels.</summary>
static class GrowthFund
{
    public const uint ShopId = 5001;

    public static GrowthFundGetInfoResponse GetInfo(Visit visit, GrowthFundGetInfoRequest request) => new() { GrowthFundDto = Tell(visit) };

    public static GrowthFundReceiveRewardResponse Receive(Visit visit, GrowthFundReceiveRewardRequest request)
    {
        var row = visit.Table<GrowthFundCsv>().Find(request.ConfigId);
        // Row 3 has the bit 8. Ids must stay within 0 to 63, because a shift by 64 would give the
        // bit of row 0 again.
        ulong bit = 1UL << row.ID;
        Refusal.Unless(Tell(visit).IsBuy, Code.Parameters);
        Refusal.Unless(visit.Player.Level.Level >= row.Level, Code.LevelOrStamina);
        Refusal.Unless((visit.Player.FundLog & bit) == 0, Code.Taken);
        Purse.Grant(visit, row.Rewards);
        visit.Player.FundLog |= bit;
        return new() { GrowthFundDto = Tell(visit) };
    }

    public static GrowthFundDto Tell(Visit visit) => new() { IsBuy = visit.Player.Spending.Ever.ContainsKey(ShopId), Log = visit.Player.FundLog };
}

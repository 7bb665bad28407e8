/*
 * Keeps two things in visit.Player.Spending: Today, with the packs already had, and the charge
 * fields, with the progress through turns of rewards. BeginDay moves the turn on, TakeFree and
 * TakeReward check, grant and then record, and Tell builds the state that the answers carry.
 */
using Proto.GiftPack;

namespace Brimwold.Server;

/// <summary>Packs that can be had once a day, and rewards for days with a purchase.</summary>
static class GiftPacks
{
    /// <summary>When all rewards of a turn are taken, the next day begins the next turn; the last one repeats.</summary>
    public static void BeginDay(Visit visit)
    {
        var spending = visit.Player.Spending;
        var rewards = visit.Table<DailyChargeRewardCsv>().GetTable();
        // One untaken reward holds the player in his turn, however many days pass.
        if (rewards.Exists(row => row.Turn_Round == spending.ChargeTurn && !spending.ChargeTaken.Contains((uint)row.ID))) return;
        // With 3 as the last turn, 3 + 1 is cut back to 3. The log must then be emptied, or the
        // repeated turn would count as taken already.
        spending.ChargeTurn = Math.Min(spending.ChargeTurn + 1, (uint)rewards.Max(row => row.Turn_Round));
        spending.ChargeDays = 0;
        spending.ChargeTaken.Clear();
    }

    public static GiftPackGetInfoResponse GetInfo(Visit visit, GiftPackGetInfoRequest request) => new() { DailyGiftPackDto = Tell(visit) };

    public static GiftPackAdResponse TakeFree(Visit visit, GiftPackAdRequest request)
    {
        var pack = Purchases.Rows(visit, Purchases.Kind.GiftPack).FirstOrDefault(row => row.ID == request.ShopId && row.IapId == "") ?? throw new Refusal(Code.Parameters);
        // Checked before the advert, so that a repeated request is refused without reaching
        // Adverts.Watch.
        Refusal.Unless(!visit.Player.Spending.Today.ContainsKey(request.ShopId), Code.Taken);
        Adverts.Watch(visit, Placement.GiftPack);
        Purse.Grant(visit, pack.Reward);
        visit.Player.Spending.Today[request.ShopId] = 1;
        return new() { DailyGiftPackDto = Tell(visit) };
    }

    public static GiftPackChargeDaysRewardResponse TakeReward(Visit visit, GiftPackChargeDaysRewardRequest request)
    {
        var (spending, row) = (visit.Player.Spending, visit.Table<DailyChargeRewardCsv>().Find(request.ConfigId));
        // A reward of another turn is refused even if enough days have been gathered.
        Refusal.Unless(row.Turn_Round == spending.ChargeTurn && row.Need_Times <= spending.ChargeDays, Code.NotFinished);
        Refusal.Unless(!spending.ChargeTaken.Contains(request.ConfigId), Code.Taken);
        // Only the first entry of the row is granted; any further ones are passed over.
        Purse.Grant(visit, row.Rewards.Take(1));
        spending.ChargeTaken.Add(request.ConfigId);
        return new() { DailyGiftPackDto = Tell(visit) };
    }

    public static DailyGiftPackDto Tell(Visit visit)
    {
        var spending = visit.Player.Spending;
        return new()
        {
            Tm = visit.Player.NextReset,
            BuyShopIds = { spending.Today.Keys },
            ChargeDays = spending.ChargeDays,
            ChargeTurnId = spending.ChargeTurn,
            ChargeRewardLog = { spending.ChargeTaken },
            Config =
            {
                from row in Purchases.Rows(visit, Purchases.Kind.GiftPack)
                select new Proto.Common.GiftPackConfigDto { ShopId = (uint)row.ID, IapId = row.IapId, Rewards = { Purchases.Tell(row.Reward) } }
            },
        };
    }
}

/*
 * Turns the time since Idle.Start into gold, experience and drawn finds. Tell and Receive both go
 * through Earned, which stores its draws in visit.Player.Idle, so even asking for information
 * changes the player. Hurry pays for a fixed time with draws of its own and leaves the waiting
 * earnings alone.
 */
using Proto.Common;
using Proto.HangUp;

namespace Brimwold.Server;

/// <summary>Gold, experience and a few finds for the time since the last claim.</summary>
static class IdleEarnings
{
    public static HangUpGetInfoResponse GetInfo(Visit visit, HangUpGetInfoRequest request) => new() { HangUpDto = Tell(visit) };

    public static HangUpReceiveResponse Receive(Visit visit, HangUpReceiveRequest request)
    {
        Purse.Grant(visit, Earned(visit));
        // The new object also drops Draws and Drawn, so nothing is paid twice. QuickCount is
        // carried over, since it belongs to the day and not to the claim.
        visit.Player.Idle = new() { Start = visit.Now, QuickCount = visit.Player.Idle.QuickCount };
        return new() { HangUpDto = Tell(visit) };
    }

    /// <summary>Some hours at once, for stamina or an advert.</summary>
    public static HangUpQuickResponse Hurry(Visit visit, HangUpQuickRequest request)
    {
        var idle = visit.Player.Idle;
        if (request.IsAd) Adverts.Watch(visit, Placement.QuickIdle);
        else
        {
            // The uses so far are the index of the next price, so the length of the array is the
            // limit for the day. Adverts do not count towards it.
            Refusal.Unless(idle.QuickCount < Constant.quick_idel_cost_power.Length, Code.NoneLeft);
            Purse.Pay(visit, ItemId.Life, (uint)Constant.quick_idel_cost_power[idle.QuickCount]);
            idle.QuickCount++;
        }
        var row = Row(visit);
        Purse.Grant(visit, Earnings(row, Constant.quick_idel_time, Find(visit, row, Constant.quick_idel_time / (uint)row.time)));
        return new() { HangUpDto = Tell(visit) };
    }

    public static HangUpDto Tell(Visit visit) => new()
    {
        Timestamp = visit.Player.Idle.Start,
        Rewards = { Earned(visit) },
        QuickCount = visit.Player.Idle.QuickCount,
        QuickTotalCount = (uint)Constant.quick_idel_cost_power.Length,
        ResetTimestamp = visit.Player.NextReset,
        NowTimestamp = visit.Now,
    };

    /// <summary>Finds are drawn once and kept, so that the player gets what he was shown.</summary>
    static IEnumerable<RewardDto> Earned(Visit visit)
    {
        var (idle, row) = (visit.Player.Idle, Row(visit));
        // The computer's clock may have been put back.
        idle.Start = Math.Min(idle.Start, visit.Now);
        // Start is no later than now at this point, so the unsigned difference cannot wrap round.
        uint seconds = (uint)Math.Min(visit.Now - idle.Start, Constant.idel_time_max);
        // One draw for each full row.time: 1500 seconds at 600 give 2. The count never falls below
        // the draws already made, even if the time shrinks or row.time grows; otherwise the
        // subtraction below would wrap round.
        uint draws = Math.Max(idle.Draws, seconds / (uint)row.time);
        idle.Drawn.AddRange(Find(visit, row, draws - idle.Draws));
        idle.Draws = draws;
        return Earnings(row, seconds, idle.Drawn);
    }

    /// <summary>
    /// Multiplied as long before the division: 1200 an hour for 90 seconds gives 30. Fractions are
    /// lost, and rewards of 0 are left out.
    /// </summary>
    static IEnumerable<RewardDto> Earnings(OfflineEarnCfgRow row, uint seconds, IEnumerable<RewardDto> finds) => new RewardDto[]
    {
        new() { ConfigId = ItemId.Gold, Count = (uint)(row.hour_gold * (long)seconds / 3600) },
        new() { ConfigId = ItemId.Experience, Count = (uint)(row.hour_exp * (long)seconds / 3600) },
    }.Concat(finds).Where(reward => reward.Count > 0);

    static List<RewardDto> Find(Visit visit, OfflineEarnCfgRow row, uint draws)
    {
        var finds = new List<RewardDto>();
        // Each draw rolls once on every list of the row; an Id of 0 means that nothing was found.
        for (; draws > 0; draws--)
            finds.AddRange(row.reward_id.Select(list => Drops.Roll(visit, list)).Where(find => find.Id != 0).Select(find => new RewardDto { ConfigId = find.Id, Count = find.Count }));
        return finds;
    }

    /// <summary>Later chapters earn as the last that is written.</summary>
    static OfflineEarnCfgRow Row(Visit visit) => visit.Table<OfflineEarnCfgCsv>().ForChapter(visit);
}

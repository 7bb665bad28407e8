namespace Brimwold.Server;

/// <summary>What starts afresh with every day. The first request of a day begins it, however many days nobody played.</summary>
static class NewDay
{
    static readonly Action<Visit>[] Steps = [DailyPlays.BeginDay, Allowance.BeginDay, DailyStore.BeginDay, Boxes.BeginDay, SuperEquip.BeginDay, Purchases.BeginDay];

    /// <summary>The computer's clock may have stood too late: what it began then begins now. When it is wrong only now, carnival and letters wait for the right one.</summary>
    public static void TakeBack(Visit visit)
    {
        var (player, now) = (visit.Player, visit.Now);
        player.Store.AdTime = Math.Min(player.Store.AdTime, now + Constant.DailyStoreAdPause);
        Boxes.TakeBack(visit);
        if (visit.World.Calendar.DateOf(now) < Calendar.FirstDay) return;
        player.Carnival.Start = Math.Min(player.Carnival.Start, now);
        if (player.RegisterTime <= now) return;
        ulong early = player.RegisterTime - now;
        player.RegisterTime = now;
        foreach (var mail in player.Mails) (mail.Starts, mail.Expires) = (mail.Starts - early, mail.Expires - early);
    }

    public static void Begin(Visit visit)
    {
        var player = visit.Player;
        Letters.Deliver(visit);
        player.NextReset = visit.World.Calendar.StartOfDay(visit.Now, 1);
        player.LoggedInToday = false;
        player.Life.BuyCount = 0;
        player.Idle.QuickCount = 0;
        player.Adverts.Clear();
        foreach (var step in Steps) step(visit);
    }
}

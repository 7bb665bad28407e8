namespace Brimwold.Server;

/// <summary>What a new account begins with.</summary>
static class NewPlayer
{
    public static void Equip(Visit visit)
    {
        var player = visit.Player;
        player.RegisterTime = visit.Now;
        player.Currency = new();
        player.Level = new() { Level = 1 };
        player.Life = new() { MaxValue = Constant.VitalityMax, LifeTimestamp = visit.Now };
        player.Mission = new() { MissionId = 1 };
        player.Battle = new();
        player.Idle = new() { Start = visit.Now - Constant.FirstPatrolTime };
        player.Store = new();
        player.Spending = new() { ChargeTurn = 1 };
        player.Carnival = new();
        player.Boxes = new() { Small = new(), Large = new(), Purple = new(), Special = new() };
        // Who has played before owns what is told, and nothing else.
        if (visit.World.NewPlayer.RegisterTime == 0)
        {
            Purse.Grant(visit, visit.Constant("NewAccountGoods").TypeListInt);
            player.Mails.AddRange(visit.Table<ConstantCsv>().GetTable().Where(row => IsMail(visit, row.des)).Select((row, number) => Letters.Write(visit, row, $"{number + 1}", later: row.TypeInt)));
        }
        player.GuideMask = visit.World.KnowsGuide ? Login.GuideGroups : 0;
        // What is told of his equipment is all of it. Else he wears the gun that he has fired from the start.
        if (visit.World.NewPlayer.Equipment.Count > 0) player.Equipment.Clear();
        ulong gun = player.Equipment is [var own, ..] ? own.RowId : 0;
        player.MergeFrom(visit.World.NewPlayer);
        if (player.Worn.Count == 0) player.Worn.AddRange([gun, .. new ulong[Constant.WearPositions - 1]]);
    }

    static bool IsMail(Visit visit, string name) =>
        name.StartsWith("WelcomeMail", StringComparison.Ordinal) || visit.World.IsDebug && name.StartsWith("TrialMail", StringComparison.Ordinal);
}

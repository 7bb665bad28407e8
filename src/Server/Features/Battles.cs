using Proto.Mission;

namespace Brimwold.Server;

/// <summary>Starts, revives and ends of battles; a report may come hours late, and tells what only the game can know.</summary>
static class Battles
{
    const uint Main = 1, Challenge = 2, Daily = 3;

    public static MissionStartResponse Start(Visit visit, MissionStartRequest request)
    {
        var player = visit.Player;
        player.Battle = new() { Type = request.BattleType };
        if (request.BattleType == Daily) return new() { DailyPlayDto = DailyPlays.Start(visit) };
        // The game has long let the player in, and taken as much itself. The very first battle is a story that costs nothing.
        if (request.BattleType == Main && player.OpeningPlayed) Stamina.Set(visit, player.Life.Value - Math.Min(player.Life.Value, Rules.BattleLife));
        player.OpeningPlayed = true;
        return new();
    }

    /// <summary>Refused only when there is nothing to pay with: for any other reason the player has been revived already.</summary>
    public static MissionRebornResponse Revive(Visit visit, MissionRebornRequest request)
    {
        var battle = visit.Player.Battle;
        var prices = request.BattleType == Challenge ? Rules.ChallengeRevives : Rules.MainRevives;
        var (diamonds, coins) = prices[Math.Min(battle.Revives, prices.Length - 1)];
        if (request.IsAd) Adverts.Note(visit, request.BattleType == Daily ? Placement.DailyRevive : Placement.Revive);
        else if (request.IsUseCoin) Purse.Pay(visit, ItemId.ReviveCoin, coins);
        else Purse.Pay(visit, ItemId.Diamonds, diamonds);
        return new() { RebornCnt = ++battle.Revives };
    }

    /// <summary>Never refused: the battle is over. What cannot be true is cut.</summary>
    public static MissionCompleteResponse Complete(Visit visit, MissionCompleteRequest request)
    {
        var (player, report) = (visit.Player, request.MissionCompleteDto ?? new());
        var loot = Loot.Read(visit, report, MissionOf(visit, report));
        foreach (var (id, count) in loot.Goods) Purse.Grant(visit, id, count);
        if (report.BattleType == Main) EndMain(visit, report);
        if (report is { BattleType: Challenge, IsWin: true } && visit.Table<challengeCsv>().GetRowByKey((int)report.ChapterId) is { } won)
            player.Mission.ChallengeRecords[(uint)won.MissionID] = player.Mission.ChallengeRecords.GetValueOrDefault((uint)won.MissionID) | 1u << won.Level;

        player.Mission.BreakList.AddRange(report.BreakList.Distinct().Except(player.Mission.BreakList).Where(id => visit.Table<WeaponCsv>().GetRowByKey((int)id) != null).ToList());
        Allowance.Use(visit, loot.Extras);
        Counters.Add(visit, TaskType.Kills, report.KillMonsterCnt);
        player.Battle = new() { Gold = report.BattleType == Daily ? loot.Gold : 0 };
        return new() { UserMission = player.Mission };
    }

    /// <summary>The gold of the last daily battle once more.</summary>
    public static MissionDailyPlayAdCoinsResponse DoubleGold(Visit visit, MissionDailyPlayAdCoinsRequest request)
    {
        uint gold = visit.Player.Battle.Gold;
        Refusal.Unless(gold > 0, Code.Taken);
        Adverts.Watch(visit, Placement.DailyGold);
        Purse.Grant(visit, ItemId.Gold, gold);
        visit.Player.Battle.Gold = 0;
        return new();
    }

    static void EndMain(Visit visit, MissionCompleteDto report)
    {
        var mission = visit.Player.Mission;
        if (report.ChapterId > mission.MissionId || visit.Table<MissionCsv>().GetRowByKey((int)report.ChapterId) is not { } row)
        {
            visit.World.Log($"player {visit.Player.UserId} reports mission {report.ChapterId}, which is not open");
            return;
        }
        Purse.Grant(visit, report.IsWin ? row.FinishReward : row.FinishReward.Select(group => new[] { group[0], group[1] / 2 }));
        if (report.ChapterId < mission.MissionId) return;
        if (report.IsWin) (mission.MissionId, mission.SurvivalSeconds, mission.WaveId) = (mission.MissionId + 1, 0, 0);
        else
        {
            mission.SurvivalSeconds = Math.Max(mission.SurvivalSeconds, report.SurvivalSeconds);
            if (row.WavePool.Contains((int)report.WaveId)) mission.WaveId = Math.Max(mission.WaveId, report.WaveId);
        }
    }

    static MissionRow? MissionOf(Visit visit, MissionCompleteDto report)
    {
        int id = report.BattleType == Challenge ? visit.Table<challengeCsv>().GetRowByKey((int)report.ChapterId)?.MissionID ?? 0 : (int)report.ChapterId;
        return visit.Table<MissionCsv>().GetRowByKey(id);
    }
}

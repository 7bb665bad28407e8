/*
 * Follows a battle through the player's Battle record, which counts revives and holds the gold
 * that may be doubled. Start opens a fresh record and takes the entry price, Revive raises its
 * counter, and Complete replaces it before the report is checked and paid. DoubleGold lives on
 * what End writes after that replacement, and the next Start wipes it. MissionOf decides whether a
 * report counts at all; End then grants the loot, lowers the allowance and records main or
 * challenge progress.
 */
using Proto.Mission;

namespace Brimwold.Server;

/// <summary>Starts, revives and ends of battles; a report may come hours late, and tells what only the game can know.</summary>
static class Battles
{
    public const uint Main = 1, Challenge = 2, Daily = 3;

    public static MissionStartResponse Start(Visit visit, MissionStartRequest request)
    {
        var player = visit.Player;
        player.Battle = new() { Type = request.BattleType };
        // A daily battle is paid and counted by DailyPlays.Start, which refuses when nothing is
        // open or left.
        if (request.BattleType == Daily) return new() { DailyPlayDto = DailyPlays.Start(visit) };
        // The game has long let the player in, and taken as much itself. The very first battle is a story that costs nothing.
        if (request.BattleType == Main && player.OpeningPlayed) Stamina.Set(visit, player.Life.Value - Math.Min(player.Life.Value, Constant.VitalityCostMainMission));
        player.OpeningPlayed = true;
        return new();
    }

    /// <summary>Refused only when there is nothing to pay with: for any other reason the player has been revived already.</summary>
    public static MissionRebornResponse Revive(Visit visit, MissionRebornRequest request)
    {
        var battle = visit.Player.Battle;
        // The price moves on with each revive and stays at the last step: with three prices,
        // revives 0, 1, 2 and 3 pay steps 0, 1, 2 and 2. The coin table is read at the same step,
        // so it must not be shorter.
        int step = Math.Min((int)battle.Revives, Constant.diamond_revive_challenge_cost.Length - 1);
        var (diamonds, coins) = request.BattleType == Challenge
            ? (Constant.diamond_revive_challenge_cost[step], Constant.coin_revive_challenge[step])
            : (Constant.diamond_revive_cost, Constant.coin_revive_cost);
        if (request.IsAd) Adverts.Note(visit, request.BattleType == Daily ? Placement.DailyRevive : Placement.Revive);
        else if (request.IsUseCoin) Purse.Pay(visit, ItemId.ReviveCoin, (uint)coins);
        else Purse.Pay(visit, ItemId.Diamonds, (uint)diamonds);
        return new() { RebornCnt = ++battle.Revives };
    }

    /// <summary>Never refused: the battle is over. What cannot be true is cut.</summary>
    public static MissionCompleteResponse Complete(Visit visit, MissionCompleteRequest request)
    {
        var (player, report) = (visit.Player, request.MissionCompleteDto ?? new());
        player.Battle = new();
        SealedReport.Check(visit, report.Data);
        if (MissionOf(visit, report) is { } mission) End(visit, report, mission);
        else visit.World.Log($"player {player.UserId} reports a battle of type {report.BattleType} in {report.ChapterId}, which is not open");
        return new() { UserMission = player.Mission };
    }

    /// <summary>The gold of the last daily battle once more.</summary>
    public static MissionDailyPlayAdCoinsResponse DoubleGold(Visit visit, MissionDailyPlayAdCoinsRequest request)
    {
        uint gold = visit.Player.Battle.Gold;
        Refusal.Unless(gold > 0, Code.Taken);
        Adverts.Watch(visit, Placement.DailyGold);
        Purse.Grant(visit, ItemId.Gold, gold);
        // With zero left, a second request is refused as taken.
        visit.Player.Battle.Gold = 0;
        return new();
    }

    static void End(Visit visit, MissionCompleteDto report, MissionRow mission)
    {
        var loot = Loot.Read(visit, report, mission);
        foreach (var (id, count) in loot.Goods) Purse.Grant(visit, id, count);
        Allowance.Use(visit, loot.Extras);
        Counters.Add(visit, TaskType.Kills, report.KillMonsterCnt);

        var progress = visit.Player.Mission;
        // Distinct and Except keep an id from entering the list twice; ids without a row in the
        // weapon table are dropped.
        progress.BreakList.AddRange(report.BreakList.Distinct().Except(progress.BreakList).Where(id => visit.Table<WeaponCsv>().GetRowByKey((int)id) != null).ToList());
        if (report.BattleType == Daily) visit.Player.Battle.Gold = loot.Gold;
        else if (report.BattleType == Main) EndMain(visit, report, mission);
        else if (report.IsWin)
        {
            // One bit for each level won: level 2 turns a record of 1 into 5. The row is there,
            // because MissionOf has already found the mission through it.
            int level = visit.Table<challengeCsv>().Find(report.ChapterId).Level;
            progress.ChallengeRecords[(uint)mission.ID] = progress.ChallengeRecords.GetValueOrDefault((uint)mission.ID) | 1u << level;
        }
    }

    static void EndMain(Visit visit, MissionCompleteDto report, MissionRow mission)
    {
        // A defeat pays half of each amount, rounded down: 5 becomes 2. This stands before the
        // return below, so replays of earlier missions are paid too.
        Purse.Grant(visit, report.IsWin ? mission.FinishReward : mission.FinishReward.Select(group => new[] { group[0], group[1] / 2 }));
        var progress = visit.Player.Mission;
        if (mission.ID < progress.MissionId) return;
        // Only the newest mission gets this far, as MissionOf lets no later one through. Winning 7
        // opens 8, whose seconds and wave begin at zero.
        if (report.IsWin) (progress.MissionId, progress.SurvivalSeconds, progress.WaveId) = (progress.MissionId + 1, 0, 0);
        else
        {
            progress.SurvivalSeconds = Math.Max(progress.SurvivalSeconds, report.SurvivalSeconds);
            if (mission.WavePool.Contains((int)report.WaveId)) progress.WaveId = Math.Max(progress.WaveId, report.WaveId);
        }
    }

    /// <summary>Null for a battle that the player cannot have fought.</summary>
    static MissionRow? MissionOf(Visit visit, MissionCompleteDto report)
    {
        uint id = report.BattleType switch
        {
            Main => report.ChapterId,
            Challenge => (uint)(visit.Table<challengeCsv>().GetRowByKey((int)report.ChapterId)?.MissionID ?? 0),
            Daily => (uint)DailyPlays.GoldMissions(visit)[0],
            _ => 0,
        };
        // Main and challenge missions count up to the one the player has reached; the daily one
        // comes from the table and is not measured against his progress.
        return report.BattleType == Daily || id <= visit.Player.Mission.MissionId ? visit.Table<MissionCsv>().GetRowByKey((int)id) : null;
    }
}

/*
 * Decides what the player fights next and how it ends, without running a battle. Fight picks
 * between the daily mission, a chapter and a challenge; the chance comes from his present strength
 * set against a ChapterRow, and one throw of the dice settles it. The result then goes to the
 * server as a start request followed by a complete request, with the loot rolled here from the
 * drop tables. Battles take their minutes from _left, which the loop in Play watches.
 */
using Proto.Common;
using Proto.Mission;
using Proto.Shop;

namespace Brimwold.Balance;

// His battles are reckoned from those that were really fought.
sealed partial class Resident
{
    /// <summary>
    /// The BattleType values of the requests; start and complete must carry the same one.
    /// </summary>
    const uint Main = 1, Challenge = 2, Daily = 3;
    const int BattleCost = 5;

    /// <summary>Choosing, loading and looking at what it brought.</summary>
    const double Pause = .7;

    /// <summary>A lost battle has lasted about so long; the first boss comes before.</summary>
    const double EarliestLoss = .45;

    /// <summary>Below it he gives up for today, and plays where he can win.</summary>
    const double Hope = .25;

    /// <returns>Whether there was anything to fight.</returns>
    bool Fight()
    {
        // Tried first on each turn; once the server refuses it, the choice falls through to the
        // other battles.
        if (Chapter > 2 && Now.Life.Value >= BattleCost && ChasePigs()) return true;
        // Past the last chapter the chance is 0, so the hope test below fails and he repeats the
        // last one. With a chance of .2 at chapter 5 he plays chapter 4, and at chapter 1 he stays
        // there. An advert for energy also returns true, though nothing was fought: the next turn
        // uses what it brought.
        double chance = Chapter <= ChapterRow.All.Length ? ChanceIn(ChapterRow.All[Chapter - 1]) : 0;
        var challenge = FindChallenge();
        // The big button first, as long as there is hope; then what is easier.
        if (challenge is { Chance: > .45 } && chance < .35) FightChallenge(challenge.Value);
        else if (Now.Life.Value >= BattleCost) FightMain(chance >= Hope ? Chapter : Math.Min(ChapterRow.All.Length, Math.Max(1, Chapter - 1)));
        else if (Watch(new ShopBuyLifeValueRequest { IsAd = true })) return true;
        else if (challenge != null) FightChallenge(challenge.Value);
        else return false;
        return true;
    }

    double ChanceIn(ChapterRow chapter, double theirHealth = 1, double theirAttack = 1)
    {
        var (attack, health) = Strength();
        return chapter.ChanceOf(attack, health, theirHealth, theirAttack);
    }

    /// <summary>Savings Night: four minutes that cannot be lost.</summary>
    bool ChasePigs()
    {
        if (!Asks(new MissionStartRequest { BattleType = Daily })) return false;
        _left -= 4.5;
        // Reward and advert share one Earn, so both count as earned today.
        Earn(() =>
        {
            // A tenth more for each chapter after the first: 1200 at chapter 1, 1800 at chapter 6.
            uint gold = (uint)(1200 * (1 + .1 * (Math.Min(Chapter, ChapterRow.All.Length) - 1)));
            Asks(new MissionCompleteRequest { MissionCompleteDto = new() { BattleType = Daily, IsWin = true, Rewards = { Goods(Gold, gold) }, KillMonsterCnt = 200 } });
            Watch(new MissionDailyPlayAdCoinsRequest());
        });
        return true;
    }

    void FightMain(int chapter)
    {
        var (row, mission) = (ChapterRow.All[chapter - 1], Table<MissionCsv>().GetRowByKey(chapter)!);
        // The outcome is settled before the report is built, because time, kills, gold and wave
        // are all scaled by the share of the chapter he survived.
        var (won, share) = Fight(row, ChanceIn(row));
        Asks(new MissionStartRequest { BattleType = Main });
        int seconds = (int)(mission.TimePart[^1] * share);
        var report = new MissionCompleteDto
        {
            BattleType = Main,
            ChapterId = (uint)chapter,
            IsWin = won,
            SurvivalSeconds = (uint)seconds,
            KillMonsterCnt = (uint)(row.Kills * share),
            WaveId = (uint)mission.WavePool[Math.Clamp(mission.TimePart.Count(time => time <= seconds) - 1, 0, mission.WavePool.Length - 1)],
            Rewards = { Goods(Gold, (uint)(row.Gold * share)) },
        };
        // The first boss of each wave that has one, in wave order. A win loots them all, a loss
        // the first alone, so a chapter needs at least one wave with a boss.
        var bosses = mission.WavePool.Select(wave => Table<WaveCsv>().GetRowByKey(wave)!.BossPool).Where(pool => pool is { Count: > 0 }).Select(pool => pool[0][0]).ToList();
        for (int beaten = won ? bosses.Count : 1; beaten > 0; beaten--) report.Rewards.Add(LootOf(Table<EntityCsv>().GetRowByKey(bosses[beaten - 1])!, mission));
        // A talent finds patterns after 300 and 900 kills.
        if (Now.TalentAdvanced % FirstTalent >= 6) report.Extar = $$"""{"items":[[{{AnyPattern()}},1]{{(report.KillMonsterCnt >= 900 ? $",[{AnyPattern()},1]" : "")}}]}""";
        Earn(() => Asks(new MissionCompleteRequest { MissionCompleteDto = report }));
    }

    (bool Won, double Share) Fight(ChapterRow chapter, double chance)
    {
        bool won = _dice.NextDouble() < chance;
        // A loss lasts between .45 and .95 of the chapter: a throw of .5 gives .7, which in a
        // chapter of 10 minutes costs 7 and the pause. _left may drop below zero.
        double share = won ? 1 : EarliestLoss + (.95 - EarliestLoss) * _dice.NextDouble();
        _left -= share * chapter.Minutes + Pause;
        return (won, share);
    }

    IEnumerable<RewardDto> LootOf(EntityRow boss, MissionRow mission)
    {
        // Times may be a fraction: 2.4 means two certain rolls and a third with a chance of .4. A
        // roll that yields id 0 brings nothing.
        foreach (var (lists, times) in new[] { (boss.Special_Drop_id_scroll, mission.DropTimesScroll), (boss.Special_Drop_id_equip, mission.DropTimesEquip) })
            foreach (int list in lists)
                for (double left = times; left > 0; left--)
                    if (_dice.NextDouble() < left && Roll(list) is > 0 and var id) yield return Goods(id, 1);
    }

    uint Roll(int list)
    {
        var entries = Table<DropCsv>().GetRowByKey(list)!.DropId;
        // Draws by weight, entry[1], by taking the weights off until the rest is negative. With
        // weights 1 and 3 a draw of 2.5 goes to 1.5, then to -1.5, and picks the second.
        double left = _dice.NextDouble() * entries.Sum(entry => entry[1]);
        uint id = (uint)entries.First(entry => (left -= entry[1]) < 0)[0];
        // An id that names a gift is rolled again in the gift's own list, so the lists must not
        // lead back to themselves.
        return Table<RandomGiftCsv>().GetRowByKey((int)id) is { } gift ? Roll(gift.reward) : id;
    }

    /// <summary>
    /// The upper bound is exclusive: ids 31 to 36, one for each part.
    /// </summary>
    int AnyPattern() => _dice.Next((int)Patterns, (int)Patterns + Parts);
    static RewardDto Goods(uint id, uint count) => new() { ConfigId = id, Count = count };

    void FightChallenge((challengeRow Row, double Chance) challenge)
    {
        uint id = (uint)challenge.Row.ChallengeID;
        bool won = Fight(ChapterRow.All[challenge.Row.MissionID - 1], challenge.Chance).Won;
        Asks(new MissionStartRequest { BattleType = Challenge });
        Asks(new MissionCompleteRequest { MissionCompleteDto = new() { BattleType = Challenge, ChapterId = id, IsWin = won, KillMonsterCnt = 700 } });
        // The reward has a request of its own, sent after the completion and for a win alone.
        if (won) Earn(() => Asks(new MissionChallengeRewardRequest { ChallengeId = id }));
    }

    /// <summary>The easiest that is open.</summary>
    (challengeRow Row, double Chance)? FindChallenge()
    {
        if (Chapter <= 2) return null;
        // Bit number level marks a level as done: a record of 6 has bits 1 and 2 set, so level 3
        // is the one open. A chapter without a record counts as 0.
        bool IsDone(int chapter, int level) => (Now.Mission.ChallengeRecords.GetValueOrDefault((uint)chapter) & 1u << level) != 0;
        var open = Table<challengeCsv>().GetTable().Where(row => row.MissionID < Chapter && !IsDone(row.MissionID, row.Level) && (row.Level == 1 || IsDone(row.MissionID, row.Level - 1)))
            .Select(row => (row, ChanceAgainst(row))).ToList();
        return open.Count > 0 ? open.MaxBy(challenge => challenge.Item2) : null;
    }

    /// <summary>What the difficulties of a challenge do to health and attack of its monsters, about.</summary>
    double ChanceAgainst(challengeRow row)
    {
        // Factors multiply: difficulties 1 and 2 make health and attack 1.5 each, the strength
        // ratio falls to two thirds, and with the tenth power in ChanceOf a chance of .9 shrinks
        // to about .14.
        double health = 1, attack = 1;
        foreach (int difficulty in row.challengeList)
        {
            var (h, a) = difficulty switch { 1 => (1.5, 1.0), 2 => (1, 1.5), 3 => (1, 1.25), 4 or 9 => (1, 1.15), 5 => (1.2, 1.1), 6 => (2.4, 1), 7 => (1, 2.2), 8 => (1, 1.45), _ => (1.4, 1.2) };
            (health, attack) = (health * h, attack * a);
        }
        return ChanceIn(ChapterRow.All[row.MissionID - 1], health, attack);
    }
}

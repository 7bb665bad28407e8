/*
 * Acts out how the simulated player fights and spends. Fight() rolls against ChanceIn(), which
 * rates the attack and health from Hero(), and writes kills, wave and finds into the result to be
 * reported. Spend() turns keys, diamonds and gold into boxes, equipment and talents, which raise
 * what Hero() measures before the next fight. Requests go through Ask(), and the buying loops read
 * the game state again after each answer, so they rely on the answers to lower what is left.
 */
using Brimwold.Balance;
using Proto.Equip;
using Proto.Mission;
using Proto.Shop;
using Proto.Talent;

namespace Brimwold.Game.Tests;

// How he fights, and what he does with what he gets.
public sealed partial class ThirtyDaysTests
{
    /// <summary>How much harder the monsters of a challenge are, by its difficulty.</summary>
    static readonly float[] Harder = [1, 1.3f, 1.6f, 2.4f];

    const int DropOfBosses = 40, EquipmentOfBosses = 41, AnyPattern = 37, LargeBoxPrice = 300;

    /// <summary>
    /// Spending that leaves no trace in what he owns, for boxes and bought patterns; Earned() adds
    /// it back. Gold for levels and talents is not booked here, because Earned() works that out
    /// from the levels and talents themselves.
    /// </summary>
    int _diamondsSpent, _goldSpent;

    /// <summary>His strength decides how far he gets, and that what he finds. Now and then he has no network.</summary>
    void Fight()
    {
        // If he is still short of energy after this, the check below leaves before _fights counts
        // the run.
        if (User.Info.Power < Constant.VitalityCostMainMission && !AdsPlatformHelper.IfAdsShowOff(AdPlacement.ePowerBuy))
            Ask<ShopBuyLifeValueResponse>((done, failed) => NetworkManager.RequestShopBuyPower(isAds: true, done, failed));
        if (User.Info.Power < Constant.VitalityCostMainMission) return;
        int chapter = User.Chapter.GetMaxSelectableChapter();
        // Rolled before the battle, since kills, wave and finds all follow from it: a win is the
        // whole way, a loss a part of it.
        bool wins = Rand.Unit() < ChanceIn(chapter);
        float way = wins ? 1 : Rand.Float(.45f, .95f);
        // Fights 10, 20, 30 and so on are offline. The flag is set before the battle and taken
        // back before the new login.
        Device.SimulateOffline = ++_fights % 10 == 0;
        Fight(wins, () =>
        {
            var result = GameDataHub.Mode.GameOverResult;
            // A way of .8 reports the wave of the chapter's second box, a way of .6 that of the
            // first.
            var boxes = CsvAssistant.GetMissionBoxCsv().GetTable().FindAll(box => box.ChapterId == chapter);
            (result.KillCount, result.WaveId) = ((int)(ChapterRow.All[chapter - 1].Kills * way), way > .7f ? boxes[1].WaveId : way > .42f ? boxes[0].WaveId : 0);
            result.ServerRewards = [.. Finds(chapter, way)];
        });
        if (Device.SimulateOffline)
        {
            Device.SimulateOffline = false;
            LogIn();
        }
        StepUntil(() => !IsWaiting && !HttpNetManager.Instance.IfCacheSyncing);
    }

    /// <summary>
    /// At .6 of the way he gets 60 percent of the chapter's gold and the drops of one boss, at 1
    /// all the gold and the drops of two.
    /// </summary>
    static IEnumerable<ItemData> Finds(int chapter, float way)
    {
        yield return new(Gold, (int)(way * ChapterRow.All[chapter - 1].Gold));
        for (int bosses = way == 1 ? 2 : way > .45f ? 1 : 0; bosses > 0; bosses--)
        {
            for (int i = Rand.Int(1, 3); i > 0; i--) yield return Roll(DropOfBosses);
            if (Rand.Unit() < .7f) yield return Roll(EquipmentOfBosses);
        }
        // A talent finds patterns, too.
        if (TalentRules.GetCurrentBigTalentId() % 1000 < 6) yield break;
        yield return Pattern();
        yield return Pattern();
    }

    static ItemData Pattern() => new(Rand.Int(Patterns, Patterns + 6), 1);
    /// <summary>
    /// An empty draw, or AnyPattern as the first id drawn, fails the list pattern and becomes a
    /// random pattern instead.
    /// </summary>
    static ItemData Roll(int drop) => BattleManager.Pick(CsvAssistant.GetDropCsv().GetRowByKey(drop)!.DropId) is [not AnyPattern and var id, ..] ? new(id, 1) : Pattern();

    void FightForGold(int gold)
    {
        var mission = DailyMissionManager.Instance.Missions[0];
        if (User.Info.Power < mission.Config!.CostLifeValue) return;
        var mode = GameDataHub.Mode;
        mode.SetMode(GameMode.Daily, mission, isResume: false);
        bool started = false;
        BrimwoldNetwork.DoGameStart(() => started = true);
        StepUntil(() => started);
        // Set after the start is answered and before DoGameEnd(), so that the sum is in the result
        // when the mission ends.
        mode.GameOverResult.ServerRewards = [new(Gold, gold)];
        BrimwoldNetwork.DoGameEnd();
        if (!AdsPlatformHelper.IfAdsShowOff(AdPlacement.DailyMission_Gold)) Ask<MissionDailyPlayAdCoinsResponse>(NetworkManager.MissionDailyGoldRequestAd);
    }

    void FightChallenges()
    {
        // The chance is a bar here, not a roll: whatever he would win more often than not is
        // reported as finished. Level is an index into Harder, so it has to be 0 to 3.
        var open = CsvAssistant.GetchallengeCsv().GetTable().Where(row =>
            !Challenge.IsFinished(row.ChallengeID) && Challenge.IsUnlock(row.ChallengeID) && ChanceIn(row.MissionID, Harder[row.Level]) > .5);
        // ToList() settles the rows, two at most, before the first is played, because finishing
        // one changes what the filter reads.
        foreach (var row in open.Take(2).ToList())
        {
            var mode = GameDataHub.Mode;
            mode.SetMode(GameMode.Challenge, row.ChallengeID, isResume: false);
            BrimwoldNetwork.DoGameStart();
            mode.GameOverResult.Finish = true;
            BrimwoldNetwork.DoGameEnd();
            Ask<MissionChallengeRewardResponse>((done, failed) => NetworkManager.RequestCollectChallengeMissionBox(row.ChallengeID, done, failed));
        }
    }

    static (float Attack, float Health) Hero()
    {
        var outside = BrimwoldOutside.BuildOutsideAttributes();
        var hero = AttributeSet.CreateForEntity(outside.PlayerEntity.ID, outside.Attributes);
        // Both numbers are read before the set is recycled.
        var strength = (hero.GetAp(), hero.GetMaxHp());
        hero.Recycle();
        return strength;
    }

    /// <summary>As battles have told.</summary>
    static double ChanceIn(int chapter, double harder = 1)
    {
        // Chapters count from 1 and the rows from 0, so chapter 1 is All[0].
        var (attack, health) = Hero();
        return ChapterRow.All[chapter - 1].ChanceOf(attack, health, harder, harder);
    }

    void Spend()
    {
        while (ShopDataManager.Instance.HasSmallBoxKey()) Draw(ShopBoxType.eSmallBox, ShopBoxCostType.eKey);
        while (ShopDataManager.Instance.HasBoxKey()) Draw(ShopBoxType.eLargeBox, ShopBoxCostType.eKey);
        // With 700 diamonds he draws twice, books 600 and keeps 100.
        for (; User.Info.Diamond >= LargeBoxPrice; _diamondsSpent += LargeBoxPrice) Draw(ShopBoxType.eLargeBox, ShopBoxCostType.eDiamond);
        Dress();
        // Merge() favours what he wears, so he dresses before it, and again after it because a
        // merged piece may now be the best of its part.
        Merge();
        Dress();
        while (Next(TalentRules.GetCurrentBigTalentId(), TalentRules.FirstBigTalentId) is { } big && big.GetBuyState() == TalentBuyState.eCanBuy) Learn(isBig: true);
        while (SpendGold()) { }
        // Patterns are paid from gold that the first round left over; the round after them can buy
        // upgrades that lacked patterns before.
        BuyPatterns();
        while (SpendGold()) { }
    }

    /// <summary>For gold, of the kinds that he is short of.</summary>
    void BuyPatterns()
    {
        const int forGold = 1, few = 10;
        foreach (var offer in ShopDataManager.Instance.GetDailyStoreList())
        {
            if (offer.IsBuy || offer.PriceType != forGold || offer.RewardDto.ConfigId is < Patterns or >= Patterns + 6) continue;
            if (offer.Price > User.Info.Gold || EquipManager.Instance.GetScrollCount((int)offer.RewardDto.ConfigId) >= few) continue;
            _goldSpent += (int)offer.Price;
            Ask<ShopDailyStoreBuyItemResponse>((done, failed) => NetworkManager.RequestShopDailyStoreBuyItemRequest(isFree: false, isAd: false, offer, done, failed));
            // Marked on the client too, so that a later pass over the same offer skips it.
            offer.IsBuy = true;
        }
    }

    void Draw(ShopBoxType box, ShopBoxCostType cost) => Ask<ShopOpenBoxResponse>((done, failed) => NetworkManager.RequestShopOpenBox((int)box, (int)cost, done, failed));
    void Learn(bool isBig) => Ask<TalentUpgradeResponse>((done, failed) => TalentRules.RequestTalentUnlock(isBig, done, failed));
    /// <summary>
    /// With current at 0 this is the first talent itself; null means there is none to buy.
    /// </summary>
    static TalentItemData? Next(int current, int first) => TalentRules.GetTalentData(Math.Max(current + 1, first));

    /// <summary>The best piece of each part; what was spent on the one before comes back.</summary>
    void Dress()
    {
        var store = EquipManager.Instance;
        foreach (var (position, part) in EquipManager.WearPosParts)
        {
            // Quality decides, then rank. On a tie the worn piece wins, as true sorts above false,
            // so equal pieces are not swapped back and forth.
            var best = store.Equips.Values.Where(piece => piece.GetPart() == part).MaxBy(piece => (piece.GetQuality(), piece.GetRank(), piece.IsWearing()));
            if (best == null || best.IsWearing()) continue;
            if (store.TryGetWornEquip(position, out var old) && old.Level > 1)
                Ask<EquipLevelResetResponse>((done, failed) => store.RequestEquipLevelReset([old.RowID], done, failed));
            store.WearEquipTo(position, best.UniqueId);
        }
    }

    /// <summary>All at once, then by hand: what he wears first, the rest only as far as that can use it up.</summary>
    void Merge()
    {
        var store = EquipManager.Instance;
        if (store.GetComposeAllRowIds() is { Count: > 0 } all) Ask<EquipComposeResponse>((done, failed) => store.RequestComposeEquipAll(all, null, done, failed));
        while (FindMerge() is { } merge) Ask<EquipComposeResponse>((done, failed) => store.RequestComposeEquip(merge, null, done, failed));
    }

    static ulong[]? FindMerge()
    {
        var store = EquipManager.Instance;
        foreach (var piece in store.Equips.Values.OrderByDescending(piece => piece.IsWearing()).ThenByDescending(piece => piece.GetQuality()))
        {
            // A worn piece is merged at any quality. Others stop at the quality WantedFor() names,
            // or at 4 if that is higher: with 5 wanted, a spare of quality 4 may still rise, one
            // of 5 may not.
            if (!piece.CanMerge() || !piece.IsWearing() && piece.GetQuality() >= Math.Max(4, WantedFor(piece.GetPart()))) continue;
            var rule = EquipCombineRule.Of(piece.GetQuality(), "")!;
            // Worn pieces are never used up, and a piece with a rank is fed only to another that
            // has one.
            var food = store.CombineList.Where(entry => rule.IsRelatedMaterial(piece, entry) && !entry.Equip.IsWearing() && (piece.HasRank() || !entry.Equip.HasRank())).Take(rule.Count).ToList();
            if (food.Count == rule.Count) return [piece.RowID, .. food.Select(entry => entry.RowId)];
        }
        return null;
    }

    /// <summary>
    /// The quality that the merge rule of the worn piece names, or 0 if nothing is worn there,
    /// which leaves the limit of 4 in FindMerge().
    /// </summary>
    static int WantedFor(int part) => EquipManager.GetWearCountByType(part, out int position) > 0 && EquipManager.Instance.TryGetWornEquip(position, out var worn)
        ? EquipCombineRule.Of(worn.GetQuality(), "")!.Quality : 0;

    /// <summary>Where it helps most. He rather waits than takes the second best.</summary>
    bool SpendGold()
    {
        var store = EquipManager.Instance;
        var (attack, health) = Hero();
        // Gains are compared as shares of what he has: 10 attack on 200 and 50 health on 1000 are
        // both worth .05. Any name but "Ap" counts as health.
        float Worth(string name, float value) => value / (name == "Ap" ? attack : health);
        var options = new List<(float Worth, int Price, Action Buy)>();
        if (Next(TalentRules.GetCurrentTalentId(), TalentRules.FirstNormalTalentId) is { } talent && talent.GetLevelLimit() <= User.Info.Level)
        {
            // Averages the next three talents, so that one weak step does not hide the better ones
            // behind it. Past the end of the table the missing ones count as nothing: two of .03
            // each give .02.
            float worth = Enumerable.Range(talent.GetId(), 3).Select(TalentRules.GetTalentData).OfType<TalentItemData>()
                .Sum(next => Worth("Ap", next.Row.Value.GetFloat("Ap")) + Worth("MaxHp", next.Row.Value.GetFloat("MaxHp"))) / 3;
            options.Add((worth, talent.GetGoldCost(), () => Learn(isBig: false)));
        }
        foreach (var piece in store.GetWornEquips().Values)
        {
            if (piece.Level >= piece.GetMaxLevel() || store.GetScrollCount(piece.GetUpgradeItemId()) < store.GetLevelUpCostScroll(piece.Level)) continue;
            options.Add((Worth(piece.GetMainAttribute().Name, piece.Cfg!.attribute_value.GetFloat("Upgrade")), store.GetLevelUpCost(piece.Level),
                () => Ask<EquipOneInfo?>((done, failed) => store.RequestUpgradeEquip(piece.RowID, 1, done, failed))));
        }
        if (options.Count == 0) return false;
        var best = options.MaxBy(option => option.Worth / option.Price);
        // False also ends the loop in Spend(), which keeps the gold for a later visit even if a
        // cheaper option could be paid.
        if (best.Price > User.Info.Gold) return false;
        best.Buy();
        return true;
    }
}

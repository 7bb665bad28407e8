/*
 * Tallies gold and drops while a run goes on and turns the tallies into reward lists. The Add
 * methods collect; FillRewards reads what they collected and builds the result without changing
 * it. CollectGameOverReward has the result filled, takes the drops off the player's allowances,
 * then pays out and saves the user data. WriteToSave and RestoreFromSave carry the tallies, but
 * not the finish rewards, into a resumed run.
 */
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>What the player earns in a run.</summary>
public sealed class BattleRewardState : BattleModuleBase, IResumableModule
{
    /// <summary>
    /// Stays empty outside main missions. OnInit builds it from the mission in resumed runs too, so
    /// the saved progress does not hold it.
    /// </summary>
    readonly List<ItemData> _finishRewards = [];
    float _dropGold, _talentDropGold;
    int _coinDropCount, _meatDropCount;
    List<int> _scrollDropIds = [], _equipDropIds = [], _specialDropIds = [];

    /// <param name="ordinary">Else it is what a talent lets fall.</param>
    public void AddGold(int amount, bool applyGoldRate, bool ordinary)
    {
        float gold = amount * (applyGoldRate ? BattleUnitRegistry.PlayerStats.GetStat(Stat.GoldPlusRate) : 1);
        if (ordinary) _dropGold += gold;
        else _talentDropGold += gold;
        BattleManager.BattleListener.Broadcast(BattleEvent.GoldChange);
    }

    /// <summary>
    /// Each sum loses its fraction by itself, just as FillRewards and BuildDropReport cut them:
    /// 10.6 and 5.7 give 15, not 16.
    /// </summary>
    public int GetGold() => (int)_dropGold + (int)_talentDropGold;

    // What the server allows, as it falls.
    public void AddCoinDrop(int itemId) => _coinDropCount++;
    public void AddMeatDrop(int itemId) => _meatDropCount++;
    public void AddScrollDrop(int itemId) => _scrollDropIds.Add(itemId);
    public void AddEquipDrop(int equipId) => _equipDropIds.Add(equipId);

    /// <summary>From a boss.</summary>
    public void AddSpecialDrop(int itemId) => _specialDropIds.Add(itemId);

    public override void OnInit()
    {
        if (GameDataHub.Mode.GameMode == GameMode.MainMission)
            _finishRewards.AddRange(BattleManager.Mission.FinishReward.Select(reward => new ItemData(reward[0], reward[1])));
    }

    public override void OnInitAfter() => RestoreFromSave();

    public void RestoreFromSave()
    {
        if (!BattleManager.IsResume) return;
        // The saved names do not tell what they hold: tally A is ordinary gold and B talent gold,
        // count A is coins and B meat, ids A are scrolls and B equipment, and BattleDropIds are
        // the boss drops. WriteToSave has to use the same pairs. The lists are copied, so later
        // drops do not leak into the saved ones.
        var saved = GameDataHub.Battle.RewardProgress;
        (_dropGold, _talentDropGold, _coinDropCount, _meatDropCount) = (saved.GoldTallyA, saved.GoldTallyB, saved.SpecialDropCountA, saved.SpecialDropCountB);
        (_scrollDropIds, _equipDropIds, _specialDropIds) = ([.. saved.SpecialDropIdsA], [.. saved.SpecialDropIdsB], [.. saved.BattleDropIds]);
    }

    public void WriteToSave()
    {
        var saved = GameDataHub.Battle.RewardProgress;
        (saved.GoldTallyA, saved.GoldTallyB, saved.SpecialDropCountA, saved.SpecialDropCountB) = (_dropGold, _talentDropGold, _coinDropCount, _meatDropCount);
        (saved.SpecialDropIdsA, saved.SpecialDropIdsB, saved.BattleDropIds) = ([.. _scrollDropIds], [.. _equipDropIds], [.. _specialDropIds]);
    }

    /// <summary>The player gets what the run has brought.</summary>
    public void CollectGameOverReward(GameOverResult result)
    {
        FillRewards(result);
        // Subtracts this run's drops from stored allowances, so it must happen once a run; a
        // repeated call would subtract them again.
        SettleAllowances();
        BrimwoldOutside.AddCurrencyItems(result.AllRewards);
        GameDataHub.User.SaveData();
    }

    /// <summary>What the run has brought until now: what is shown, and what the server is told.</summary>
    public void FillRewards(GameOverResult result)
    {
        List<ItemData> all = [], drops = [], server = [];
        if (_dropGold > 0) server.Add(new(Constant.ItemGoldId, (int)_dropGold));
        if (GetGold() > 0) Give(Constant.ItemGoldId, GetGold());
        // A lost run gives mission_fail_reward percent, cut to a whole number: at 30, a count of 5
        // becomes 1. New items are made, so the stored rewards keep their full count. They join
        // AllRewards but not DropRewards.
        result.FinishRewardItems = _finishRewards.ConvertAll(reward => new ItemData(reward.ItemId, (int)(reward.Count * (result.Finish ? 1 : Constant.mission_fail_reward / 100f))));
        all.AddRange(result.FinishRewardItems);
        foreach (int id in _scrollDropIds) Give(id, 1);
        foreach (int id in _equipDropIds) Give(id, 1);
        // Boss drops enter ServerRewards one by one, while scrolls and equipment reach the server
        // through the drop report.
        foreach (int id in _specialDropIds)
        {
            Give(id, 1);
            server.Add(new(id, 1));
        }

        result.ServerRewards = GameOverRewardBuilder.CombineGameOverItemRepeatId(server);
        result.AllRewards = GameOverRewardBuilder.CombineGameOverItemRepeatId(all);
        result.DropRewards = GameOverRewardBuilder.CombineGameOverItemRepeatId(drops);
        result.DropReport = BuildDropReport();

        void Give(int id, int count)
        {
            all.Add(new(id, count));
            drops.Add(new(id, count));
        }
    }

    /// <summary>What has fallen may not fall again.</summary>
    void SettleAllowances()
    {
        var chapter = GameDataHub.User.Chapter;
        chapter.SetCoinDropCount(chapter.CoinDropCount - _coinDropCount);
        chapter.SetMeatDropCount(chapter.MeatDropCount - _meatDropCount);
        chapter.SetScrollDropCount(chapter.ScrollDropCount - _scrollDropIds.Count);
        foreach (int id in _equipDropIds) chapter.DropEquipIds.Remove(id);
    }

    /// <summary>For the server: what it allowed, and has fallen.</summary>
    string BuildDropReport()
    {
        var items = new JsonArray();
        if (_coinDropCount > 0) items.Add(new JsonArray(Constant.ItemGoldId, (int)_talentDropGold));
        // Equal scrolls are put together, so 7, 7, 9 become [7,2] and [9,1]; equipment gets an
        // entry of its own for each drop.
        foreach (var scrolls in _scrollDropIds.GroupBy(id => id)) items.Add(new JsonArray(scrolls.Key, scrolls.Count()));
        foreach (int id in _equipDropIds) items.Add(new JsonArray(id, 1));
        var report = new JsonObject { ["items"] = items };
        if (_coinDropCount > 0) report["coinCnt"] = _coinDropCount;
        if (_meatDropCount > 0) report["meatCnt"] = _meatDropCount;
        return report.ToJsonString();
    }
}

/*
 * Sorts the talent table into lookups by id and by level and into two ordered lines, and judges
 * from them what the player can unlock. Init has to run first, since the lookups and checks read
 * what it fills. Login and unlock answers both store the last unlocked id of each line through
 * SetUnlocked. The checks start from those two ids on each call and weigh them against the level,
 * gold and DNA of the moment.
 */
using Proto.Talent;
using Proto.User;

namespace Brimwold;

/// <summary>
/// The talents, in two lines that the player unlocks one by one: ordinary ones and big ones. The record only knows the last one of each.
/// </summary>
public static class TalentRules
{
    internal static readonly OrderedDictionary<int, TalentItemData> Talents = [];
    static readonly OrderedDictionary<int, TalentLevelGroup> Groups = [];
    static readonly List<TalentItemData> Normal = [], Big = [];

    static TalentUnlockData Unlocked => GameDataHub.User.Talent;

    /// <summary>In the order of the table.</summary>
    public static IReadOnlyList<TalentLevelGroup> LevelGroups => Groups.Values;

    public static int NormalTalentCount => Normal.Count;

    // -1 when there is none.
    public static int FirstNormalTalentId => Ids(Normal).Min();
    public static int MaxNormalTalentId => Ids(Normal).Max();
    public static int FirstBigTalentId => Ids(Big).Min();
    public static int MaxBigTalentId => Ids(Big).Max();

    /// <summary>Reads the table.</summary>
    public static void Init()
    {
        Clear();
        App.Stopped += Clear;
        foreach (var row in CsvAssistant.GetTalentCsv().GetTable()) Add(new TalentItemData(row));
    }

    public static int GetCurrentTalentId() => Unlocked.OrdinaryTalentId;
    public static int GetCurrentBigTalentId() => Unlocked.BigTalentId;
    /// <summary>
    /// The id alone decides the line: 1005 reads the ordinary record, 2003 the big one.
    /// </summary>
    public static int GetCurrentIdOfLine(int talentId) => talentId < TalentItemData.BigTalentIds ? GetCurrentTalentId() : GetCurrentBigTalentId();

    public static TalentItemData? GetTalentData(int id) => Talents.GetValueOrDefault(id);
    public static TalentLevelGroup? GetLevelGroup(int level) => Groups.GetValueOrDefault(level);

    /// <summary>In the order of the table.</summary>
    public static List<TalentItemData> GetUnlockedTalents() =>
        [.. Talents.Values.Where(talent => (talent.IsNormalTalent() || talent.IsBigTalent()) && talent.GetId() <= GetCurrentIdOfLine(talent.GetId()))];

    /// <summary>Whether the player can unlock a talent now, or the first reason why he cannot.</summary>
    public static TalentUnlockState GetUnlockState(int id, int level, int goldCost, int dnaCost)
    {
        // The first check that fails names the reason: a player short of both level and gold hears
        // of the level.
        if (GameDataHub.User.Info.Level < level) return TalentUnlockState.CanNotUnlockUserLevelLimit;
        // These two ids skip the check of the order: after a record of 0 it would expect 1, not
        // 1001 or 2001.
        if (id is not (1001 or 2001) && id != GetCurrentIdOfLine(id) + 1) return TalentUnlockState.CanNotUnlockLevelJump;
        if (ItemInventory.GetDnaCount() < dnaCost) return TalentUnlockState.CanNotUnlockNotEnoughDNA;
        return Currency.GetGold() < goldCost ? TalentUnlockState.CanNotUnlockNotEnoughGold : TalentUnlockState.CanUnlock;
    }

    /// <param name="talentId">One of the table.</param>
    public static TalentUnlockState GetUnlockStateById(int talentId)
    {
        var talent = Talents[talentId];
        return GetUnlockState(talentId, talent.GetLevelLimit(), talent.GetGoldCost(), talent.DnaCost);
    }

    public static bool HasEnoughCost(int goldCost, int dnaCost) => ItemInventory.GetDnaCount() >= dnaCost && Currency.GetGold() >= goldCost;

    public static bool CanUpgradeNormalTalent() => CanUnlockNext(GetCurrentTalentId(), FirstNormalTalentId, MaxNormalTalentId);

    public static bool CanUpgradeAnyTalent() =>
        CanUpgradeNormalTalent() || CanUnlockNext(GetCurrentBigTalentId(), FirstBigTalentId, MaxBigTalentId);

    public static void OnLoginUpdate(UserLoginResponse answer) => SetUnlocked(answer.TalentOrdinary, answer.TalentAdvanced);

    /// <summary>Asks the server for the next talent of a line.</summary>
    public static void RequestTalentUnlock(bool isBig, Action<TalentUpgradeResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        NetworkManager.RequestUpgradeTalent(isBig, answer =>
        {
            // Stored before the callback runs, so that it already finds the new talent unlocked.
            SetUnlocked(answer.TalentOrdinary, answer.TalentAdvanced);
            onSuccess?.Invoke(answer);
        }, onError);

    static void Add(TalentItemData talent)
    {
        Talents.Add(talent.GetId(), talent);
        int level = talent.GetLevelLimit();
        // The first talent of a level creates its group, even one that belongs to neither line.
        if (!Groups.TryGetValue(level, out var group)) Groups.Add(level, group = new(level));
        // A group holds one big talent: a later row of the same level replaces it.
        if (talent.IsBigTalent()) group.BigTalent = talent;
        else if (talent.IsNormalTalent()) group.NormalTalents.Add(talent);
        else return;
        var line = talent.IsBigTalent() ? Big : Normal;
        // Taken before the talent is added, so the first of a line gets 0.
        talent.SetIndex(line.Count);
        line.Add(talent);
    }

    /// <summary>
    /// The -1 keeps Min and Max from throwing on an empty line.
    /// </summary>
    static IEnumerable<int> Ids(IEnumerable<TalentItemData> talents) => talents.Select(talent => talent.GetId()).DefaultIfEmpty(-1);

    /// <summary>
    /// With first at 1001, a record of 0 leads to 1001 and a record of 1004 to 1005. In an empty
    /// line last is -1, which ends the check before the lookup. Ids within a line must have no
    /// gaps, because the lookup throws for an id that the table lacks.
    /// </summary>
    static bool CanUnlockNext(int current, int first, int last) =>
        current < last && GetUnlockStateById(Math.Max(current + 1, first)) == TalentUnlockState.CanUnlock;

    static void SetUnlocked(uint ordinary, uint big)
    {
        Unlocked.SetOrdinaryTalentId((int)ordinary);
        Unlocked.SetBigTalentId((int)big);
    }

    static void Clear()
    {
        Talents.Clear();
        Groups.Clear();
        Normal.Clear();
        Big.Clear();
    }
}

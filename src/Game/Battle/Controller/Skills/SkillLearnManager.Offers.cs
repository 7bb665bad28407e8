namespace Brimwold;

// What the hero may learn next.
public sealed partial class SkillLearnManager
{
    /// <summary>So many weapons, and so many kinds of supplies, can be held.</summary>
    const int Places = 6;

    /// <summary>Before this level he only learns weapons.</summary>
    const int FirstSupplyLevel = 4;

    /// <summary>In place of a skill when there is none left; the second in a challenge, where gold means nothing.</summary>
    const int Filler = 20001, ChallengeFiller = 20011;

    /// <summary>Never offered in a daily run.</summary>
    static readonly int[] NotDaily = [10081, 10082, 10083, 10084, 10085, 11131, 11132, 11133, 11134, 11135];

    /// <summary>What the reels of a chest show while they turn.</summary>
    readonly List<int> _reels = [];

    /// <summary>One offer. If a weapon is possible there is one in it.</summary>
    public List<int> GetLevelUpLearnableSkills(int count)
    {
        var weapons = GetOffered(_weaponGroups.Values, group => group.GetCandidates(IsAvailable));
        var supplies = BattleManager.PlayerState!.Level < FirstSupplyLevel ? [] : GetOffered(_supplyGroups.Values, group => group.GetCandidates(IsAvailable));
        if (BattleManager.IsChallenge) supplies.RemoveAll(IsOnlyGold);
        List<int> offer = [];
        if (weapons.Count > 0) offer.Add(Take(weapons));
        List<int> rest = [.. weapons, .. supplies];
        while (offer.Count < count && rest.Count > 0) offer.Add(Take(rest));
        if (offer.Count == 0) return BattleManager.IsChallenge ? [ChallengeFiller] : [.. _instantSupplies.Take(count)];
        return GameAssistant.RandomListOrder(offer);
    }

    /// <summary>What a chest gives: evolutions first, then levels of what the hero holds, then fillers. Each id stands there twice.</summary>
    public List<(int, int)> GetChestRewards(int count)
    {
        _reels.Clear();
        List<int> evolutions = [], rewards = [];
        foreach (var group in _weaponGroups.Values)
            if (group is { IsHeld: true, IsReadyToEvolve: true } && group.GetEvolution(IsAvailable) is > 0 and var evolved) evolutions.Add(evolved);
        _reels.AddRange(evolutions);
        while (rewards.Count < count && evolutions.Count > 0) rewards.Add(Take(evolutions));

        // A group has a ticket for each level that it can still climb.
        List<SkillTrack> tickets = [];
        foreach (var group in _weaponGroups.Values.Concat<SkillTrack>(_supplyGroups.Values))
        {
            if (group.RemainingLevels == 0 || BattleManager.IsChallenge && IsOnlyGold(group.CurrentId)) continue;
            _reels.Add(group.CurrentId);
            tickets.AddRange(Enumerable.Repeat(group, group.RemainingLevels));
        }
        List<SkillTrack> drawn = [];
        while (rewards.Count + drawn.Count < count && tickets.Count > 0) drawn.Add(Take(tickets));
        foreach (var levels in drawn.GroupBy(group => group))
            rewards.AddRange(Enumerable.Range(levels.Key.CurrentId + 1, levels.Count()));

        int filler = BattleManager.IsChallenge ? ChallengeFiller : Filler;
        for (; rewards.Count < count; rewards.Add(filler)) _reels.Add(filler);
        return rewards.ConvertAll(id => (id, id));
    }

    /// <summary>Pictures for the reels of the last chest; some may come twice.</summary>
    public List<int> GetChestDropAvaliableSkills(int count) =>
        [.. Enumerable.Range(0, count).Select(_ => _reels.Count == 0 ? 0 : _reels[Rand.Int(0, _reels.Count)])];

    /// <summary>With all places taken only what he holds goes on.</summary>
    static List<int> GetOffered<T>(IEnumerable<T> groups, Func<T, IEnumerable<int>> candidates) where T : SkillTrack
    {
        bool isFull = IsFull(groups);
        var offered = groups.Where(group => !isFull || group.IsHeld).SelectMany(candidates);
        return [.. GameDataHub.Mode.GameMode == GameMode.Daily ? offered.Except(NotDaily) : offered];
    }

    /// <summary>Nothing but more gold. The first level may also be what a weapon of the hero needs to evolve.</summary>
    bool IsOnlyGold(int skillId) => Supplies.TryGetValue(skillId, out var row) && row.Params?.ContainsKey("GoldPlusRate") == true
        && (_supplyGroups[row.Supply_type].IsHeld || !IsEvolveSupplyForAny(row.Supply_type, GetLearnedWeaponIds()));

    static bool IsFull(IEnumerable<SkillTrack> groups) => groups.Count(static group => group.IsHeld) >= Places;

    /// <summary>Its former levels and the supplies that it needs are there. −1 stands for never.</summary>
    bool IsAvailable(WeaponRow row) => IsMet(row.limit_skill_active, _known) && IsMet(row.limit_skill_passive, _knownSupplyTypes)
        && row.limit_skill_active is not [-1, ..] && row.limit_skill_passive is not [-1, ..];

    bool IsAvailable(SupplyRow row) => IsMet(row.limit_skill, _known);

    static bool IsMet(int[] needed, HashSet<int> known) => needed is [] or [< 1, ..] || Array.TrueForAll(needed, known.Contains);

    static T Take<T>(List<T> from)
    {
        int i = Rand.Int(0, from.Count);
        var taken = from[i];
        from.RemoveAt(i);
        return taken;
    }
}

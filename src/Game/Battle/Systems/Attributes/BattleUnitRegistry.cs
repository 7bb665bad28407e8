using Pellack.Framework.Core;

namespace Brimwold;

/// <summary>Keeps whatever changes the numbers of a run: what the tables, the rules, the equipment and the weapons give. It owns the hero's numbers.</summary>
public static partial class BattleUnitRegistry
{
    static readonly Dictionary<int, List<AttributeValue>> Unique = [];
    static readonly OrderedDictionary<int, AttributeValue> Dynamic = [];
    static SingleId _dynamicKeys = new(1);

    /// <summary>For all monsters of the run.</summary>
    public static List<AttributeValue> RunRules { get; } = [];

    /// <summary>What the hero brought from outside.</summary>
    public static List<AttributeValue> HeroModifiers { get; } = [];

    /// <summary>What he has won in the run, oldest first.</summary>
    public static OrderedDictionary<int, AttributeValue>.ValueCollection DynamicModifiers => Dynamic.Values;

    public static AttributeSet PlayerStats { get; } = AttributeSet.Create();
    public static event Action? PlayerStatsChanged;

    /// <summary>Forgets the last run.</summary>
    public static void Reset()
    {
        _dynamicKeys = new(1);
        ForgetSources();
        Unique.Clear();
        Dynamic.Clear();
        RunRules.Clear();
        HeroModifiers.Clear();
    }

    public static void ClearRunModifiers() => RunRules.Clear();
    public static void AddModifier(int attributeId, float value) => RunRules.Add(new(attributeId, value));

    public static void AddHeroModifierList(List<AttributeValue> values) => HeroModifiers.AddRange(values);

    public static void SetUniqModifiers(Dictionary<int, List<AttributeValue>> values)
    {
        Unique.Clear();
        foreach (var (id, list) in values) Unique.Add(id, [.. list]);
    }

    public static bool TryGetUniqModifiers(int uniqId, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out List<AttributeValue>? values) =>
        Unique.TryGetValue(uniqId, out values);

    /// <summary>Counts from the next <see cref="RefreshPlayerStats"/> on.</summary>
    /// <returns>The key that takes it away again.</returns>
    public static int AddDynamicModifier(int attributeId, float value)
    {
        int key = _dynamicKeys.Get();
        Dynamic.Add(key, new(attributeId, value));
        return key;
    }

    public static bool RemoveDynamicModifier(int key) => Dynamic.Remove(key);

    /// <summary>Works the hero's numbers out anew, and tells everybody who lives on them.</summary>
    public static void RefreshPlayerStats()
    {
        PlayerStats.Clear();
        PlayerStats.SetEntity(BattleManager.PlayerState!.PlayerEntityRow.ID).AddHeroModifiers().AddDynamicModifiers();
        PlayerStatsChanged?.Invoke();
    }

    /// <summary>How critical a hit of the hero is. The chances are percentages.</summary>
    /// <param name="mayKill">It may be deadly.</param>
    public static EnumCritUnified RollCritType(bool mayKill = true) =>
        mayKill && Roll(PlayerStats.GetSeckillProb()) ? EnumCritUnified.Seckill
        : Roll(PlayerStats.GetSuperCritProb()) ? EnumCritUnified.SuperCrit
        : Roll(PlayerStats.GetCritProb()) ? EnumCritUnified.Crit
        : EnumCritUnified.None;

    internal static void ForgetReceivers() => PlayerStatsChanged = null;

    static bool Roll(float percent) => percent > 0 && percent >= Rand.Float(0, 100);
}

namespace Brimwold;

/// <summary>Strengthens the first of the hero's supplies, and the last.</summary>
public sealed class Weapon_EnergyNecklace : WeaponBase
{
    /// <summary>Kinds of supplies whose values are not factors: one reduces, two are amounts. Others simply count twice.</summary>
    const int Reduction = 4, Amount = 7, OtherAmount = 8, Instant = 0, Reach = 5, LastFactor = 13;

    readonly List<int> _modifiers = [];

    protected override void OnInit() => BattleManager.SupplyLearned += Strengthen;

    protected override void OnDeInit()
    {
        BattleManager.SupplyLearned -= Strengthen;
        Forget();
    }

    void Strengthen()
    {
        Forget();
        if (BattleManager.SkillLearn!.GetLearnedSupplyIds() is [var first, ..] supplies)
        {
            Add(first, WeaponConfig.Params.GetFloat("FirstValuePercent"));
            if (WeaponConfig.Params?.ContainsKey("Upgrade") == true) Add(supplies[^1], WeaponConfig.Params.GetFloat("LastValuePercent"));
        }
        BattleUnitRegistry.RefreshPlayerStats();
    }

    void Add(int supplyId, float percent)
    {
        var row = CsvAssistant.GetSupplyCsv().GetRowByKey(supplyId)!;
        foreach (var (name, cell) in row.Params ?? [])
        {
            if (!AttributeSet.TryGetStatId(name, out int stat))
            {
                GLog.LogError($"Supply error. Id: {row.ID}, key: {name} is not in statsGroup.");
                continue;
            }
            float value = cell!.ToFloat();
            _modifiers.Add(BattleUnitRegistry.AddDynamicModifier(stat, row.Supply_type switch
            {
                Amount or OtherAmount => value * percent,
                Reduction => 1 - (1 - value) * percent,
                Instant or Reach or > LastFactor => value,
                // On top of the supply itself, whose gain grows by so much.
                _ => (value - 1) * percent / value + 1,
            }));
        }
    }

    void Forget()
    {
        foreach (int key in _modifiers) BattleUnitRegistry.RemoveDynamicModifier(key);
        _modifiers.Clear();
    }
}

/*
 * Whenever a supply is learned, works out a share of the first and the last supply in the list and
 * gives both as one buff. Set drops the former buff, so the supply that was last before loses its
 * share.
 */
namespace Brimwold;

/// <summary>Strengthens the first of the hero's supplies, and the last.</summary>
public sealed class Weapon_EnergyNecklace : Gear
{
    protected override void OnInit()
    {
        base.OnInit();
        BattleManager.SupplyLearned += Strengthen;
    }

    protected override void OnDeInit()
    {
        BattleManager.SupplyLearned -= Strengthen;
        base.OnDeInit();
    }

    void Strengthen()
    {
        var supplies = BattleManager.SkillLearn!.GetLearnedSupplyIds();
        if (supplies.Count == 0) return;
        // A single supply is both first and last and gets both shares. Without Upgrade the last
        // percent is 0, which leaves amounts at 0 and factors at 1.
        Buff.Set([.. Of(supplies[0], Param("FirstValuePercent")), .. Of(supplies[^1], UpgradeParam("LastValuePercent"))]);
    }

    static IEnumerable<AttributeValue> Of(int supplyId, float percent)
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
            // At .5, a factor of .8 gives .9. A factor of 1.5 gives about 1.167, and 1.5 times
            // that is 1.75: the gain went from .5 to .75.
            yield return new(stat, value switch
            {
                _ when !MergeTypes.Instance.IsFactor(stat) => value * percent,
                < 1 => 1 - (1 - value) * percent,
                // On top of the supply itself, whose gain grows by so much.
                _ => (value - 1) * percent / value + 1,
            });
        }
    }
}

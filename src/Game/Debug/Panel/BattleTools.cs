/*
 * Shared actions behind the debug rows: game speed, the hero's attack and health, and clearing
 * monsters. SetAttack and SetMaxHp turn a wanted total into a dynamic modifier, which Raise adds
 * before it refreshes the stats.
 */
namespace Brimwold;

/// <summary>What several items do to the running battle.</summary>
static class BattleTools
{
    /// <summary>Up to a tiny error.</summary>
    const float NormalSpeed = 1.00001f;

    public static bool IsFast => GameModules.GameSpeed > NormalSpeed;

    /// <summary>
    /// Two states only: any speed above normal goes back to 1, anything else becomes 2.
    /// </summary>
    public static void ToggleSpeed() => GameModules.SetGameSpeed(IsFast ? 1 : 2);

    public static void SetAttack(int attack)
    {
        var stats = BattleUnitRegistry.PlayerStats;
        // The third argument is what multiplies a modifier. From 100 to 250 with ApRate 1.2 and
        // ApFinalPercent 0.25 the rate is 1.5, so Raise adds 150 / 1.5 = 100. A lower target gives
        // a negative modifier.
        Raise(Stat.Ap, attack - stats.GetAp(), stats.GetStat(Stat.ApRate) * (1 + stats.GetStat(Stat.ApFinalPercent)));
    }

    public static void SetMaxHp(int health)
    {
        var stats = BattleUnitRegistry.PlayerStats;
        // Zero or a negative number asks for 1.
        Raise(Stat.MaxHp, Math.Max(health, 1) - stats.GetMaxHp(), stats.GetStat(Stat.MaxHpRate));
    }

    /// <summary>They leave what they carry.</summary>
    public static void KillMonsters()
    {
        var world = BattleWorld.World;
        // Only sets a flag on each enemy; those that already have a CDestroyDelay are passed over.
        foreach (var monster in world.All.With<CEntityEnemy, CDestroy>().Without<CDestroyDelay>()) world.Get<CDestroy>(monster).Destroy = true;
    }

    static void Raise(int attribute, float gain, float rate)
    {
        BattleUnitRegistry.AddDynamicModifier(attribute, gain / rate);
        BattleUnitRegistry.RefreshPlayerStats();
    }
}

/*
 * Holds the changes that a run makes to its monsters, bosses and drops. Parse reads one set from
 * JSON, Merge joins two into a new one, and ApplyRunModifiers hands the monster stats to
 * BattleUnitRegistry. Sums default to 0 and rates to 1, so a fresh config changes nothing and can
 * start a chain of merges.
 */
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>What makes a run harder than others.</summary>
public sealed record BattleRuleConfig
{
    public int Ap { get; init; }
    /// <summary>
    /// Merge multiplies rates but adds plain amounts: rates of 1.5 and 2 make 3, while Ap of 10 and
    /// 5 makes 15.
    /// </summary>
    public float ApRate { get; init; } = 1;
    public float MaxHpRate { get; init; } = 1;

    /// <summary>Further columns of the drop table, with "|" between them.</summary>
    public string DropRowName { get; init; } = "";

    // Of the monsters.
    public float RoleMoveSpeed { get; init; }
    public float RoleMoveSpeedRate { get; init; } = 1;

    public int BossCount { get; init; }
    public float ScreenMaskRadius { get; init; }
    public float ScreenMaskSmooth { get; init; }

    public static BattleRuleConfig Parse(JsonObject? json) => new()
    {
        Ap = json.GetInt(nameof(Ap)),
        ApRate = json.GetFloat(nameof(ApRate), 1),
        MaxHpRate = json.GetFloat(nameof(MaxHpRate), 1),
        DropRowName = $"{json?[nameof(DropRowName)]}",
        RoleMoveSpeed = json.GetFloat(nameof(RoleMoveSpeed)),
        RoleMoveSpeedRate = json.GetFloat(nameof(RoleMoveSpeedRate), 1),
        BossCount = json.GetInt(nameof(BossCount)),
        ScreenMaskRadius = json.GetFloat(nameof(ScreenMaskRadius)),
        ScreenMaskSmooth = json.GetFloat(nameof(ScreenMaskSmooth)),
    };

    /// <summary>Both at once.</summary>
    public static BattleRuleConfig Merge(BattleRuleConfig a, BattleRuleConfig b) => new()
    {
        Ap = a.Ap + b.Ap,
        ApRate = a.ApRate * b.ApRate,
        MaxHpRate = a.MaxHpRate * b.MaxHpRate,
        DropRowName = string.Join('|', new[] { a.DropRowName, b.DropRowName }.Where(name => name != "")),
        RoleMoveSpeed = a.RoleMoveSpeed + b.RoleMoveSpeed,
        RoleMoveSpeedRate = a.RoleMoveSpeedRate * b.RoleMoveSpeedRate,
        BossCount = a.BossCount + b.BossCount,
        ScreenMaskRadius = Math.Max(a.ScreenMaskRadius, b.ScreenMaskRadius),
        ScreenMaskSmooth = Math.Max(a.ScreenMaskSmooth, b.ScreenMaskSmooth),
    };

    /// <summary>Makes the monsters of the run stronger. Rules never weaken them.</summary>
    public void ApplyRunModifiers()
    {
        // Clearing comes first, so that applying rules again does not stack them on the earlier
        // ones.
        BattleUnitRegistry.ClearRunModifiers();
        Add(Stat.Ap, Ap, 0);
        Add(Stat.ApRate, ApRate, 1);
        Add(Stat.MaxHpRate, MaxHpRate, 1);
        Add(Stat.EntityMoveSpeed, RoleMoveSpeed, 0);
        Add(Stat.EntityMoveSpeedRate, RoleMoveSpeedRate, 1);

        static void Add(int stat, float value, float usual)
        {
            // The whole value is passed on, not what exceeds the usual one: a rate of 1.5 goes in
            // as 1.5, while 1 or 0.8 is left out.
            if (value > usual) BattleUnitRegistry.AddModifier(stat, value);
        }
    }

    public int GetBossCount(int baseCount) => baseCount + BossCount;
}

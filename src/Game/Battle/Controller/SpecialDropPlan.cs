namespace Brimwold;

/// <summary>After how many kills the drops fall that the server allows.</summary>
public sealed class SpecialDropPlan
{
    public List<int> EquipThresholds { get; private init; } = [];

    /// <summary>What falls at each of them.</summary>
    public List<int> EquipIds { get; private init; } = [];
    public List<int> MeatThresholds { get; private init; } = [];
    public List<int> CoinThresholds { get; private init; } = [];
    public List<int> ScrollThresholds { get; private init; } = [];

    /// <param name="killsDone">In a run that goes on: what fell already does not fall again.</param>
    /// <returns>Null when nothing is allowed.</returns>
    public static SpecialDropPlan? Create(List<int> equipIds, int coinCount, int meatCount, int scrollCount, int killsDone)
    {
        if (equipIds.Count == 0 && coinCount < 1 && meatCount < 1 && scrollCount < 1) return null;
        var equip = BuildThresholds(equipIds.Count, Constant.kill_monster_drop_equip, killsDone);
        return new()
        {
            EquipThresholds = equip,
            EquipIds = equipIds[^equip.Count..],
            CoinThresholds = BuildThresholds(coinCount, Constant.kill_monster_drop_gold, killsDone),
            ScrollThresholds = BuildThresholds(scrollCount, Constant.kill_monster_drop_scroll, killsDone),
            MeatThresholds = BuildThresholds(meatCount, Constant.kill_monster_drop_meat, killsDone),
        };
    }

    /// <param name="steps">Kills from one to the next; the last one goes on for ever.</param>
    static List<int> BuildThresholds(int count, int[] steps, int killsDone)
    {
        List<int> thresholds = [];
        int kills = 0;
        for (int i = 0; i < count; i++)
        {
            kills += steps[Math.Min(i, steps.Length - 1)];
            if (kills > killsDone) thresholds.Add(kills - killsDone);
        }
        return thresholds;
    }
}

/*
 * Collects what the player brings into a battle from equipment and talents. Equipment is added
 * first, talents follow, and last comes a percentage that counts for equipment alone. This order
 * matters, because the percentage finds the equipment's values by their place at the front of the
 * list.
 */
namespace Brimwold;

public static partial class BrimwoldOutside
{
    const int Player = 10001;

    /// <summary>Gathers what worn equipment and unlocked talents give.</summary>
    public static OutsideAttributes BuildOutsideAttributes()
    {
        var result = new OutsideAttributes { PlayerEntity = CsvAssistant.GetEntityCsv().GetRowByKey(Player)! };
        foreach (var equip in EquipManager.Instance.GetWornEquips().Values) AddEquipment(result, equip);
        // Marks where the equipment's entries end; whatever is added before this line would get
        // the percentage too.
        int equipped = result.Attributes.Count;

        Dictionary<string, float> sums = [];
        foreach (var talent in TalentRules.GetUnlockedTalents())
        {
            result.Attributes.AddRange(AttributeSet.JObject2StatsItemList(talent.Row.Value, true));
            AttributeSet.AccumulateStats(sums, talent.Row.Value);
        }
        result.ReselectCount = (int)sums.GetValueOrDefault("Reselect");
        result.TalentBonus = (int)sums.GetValueOrDefault("Talent");
        result.DarkView = sums.GetValueOrDefault("DarkView");
        // For these four the mere presence of the key counts, whatever its value.
        result.MonsterHunter = sums.ContainsKey("MonsterHunter");
        result.MonsterDevourer = sums.ContainsKey("MonsterDevourer");
        result.MonsterPredator = sums.ContainsKey("MonsterPredator");
        result.MonsterResearcher = sums.ContainsKey("MonsterResearcher");

        float percent = sums.GetValueOrDefault("EquipmentPercent_BaseValue");
        foreach (var (_, id) in EquipItemData.GrowingAttributes)
        {
            // Sums one attribute over all worn pieces and adds the bonus as an entry of its own:
            // 200 in all at 0.1 gives a further 20. Take leaves out talents and the bonuses added
            // by this loop.
            float bonus = result.Attributes.Take(equipped).Where(value => value.Id == id).Sum(value => value.Value) * percent;
            if (bonus > 0) result.Attributes.Add(new(id, bonus));
        }
        return result;
    }

    static void AddEquipment(OutsideAttributes result, EquipItemData equip)
    {
        result.Attributes.AddRange(equip.GetLevelAttributes());
        // A piece without a table row still gives its level attributes, but no weapons, skills or
        // unique values.
        if (equip.Cfg is not { } row) return;
        result.WeaponSkillIds.AddRange(row.weapon_skill_id);
        result.WeaponIds.AddRange(row.weapon_id);
        foreach (var unique in row.Uniq_value)
        {
            if (unique["Id"] is not { } id) continue;
            // Pieces that share an Id add to the same list instead of replacing each other's
            // values.
            if (!result.UniqueAttributes.TryGetValue(id.ToInt(), out var values)) result.UniqueAttributes.Add(id.ToInt(), values = []);
            values.AddRange(AttributeSet.JObject2StatsItemList(unique, false));
        }
    }
}

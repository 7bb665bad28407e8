using Brimwold.Engine;
using static Brimwold.Content.TableSources;

namespace Brimwold.Content;

/// <summary>What drops can be picked up, and attributes add up as the battle expects.</summary>
static class LootChecks
{
    static readonly string[][] Merged =
    [
        ["CdTimeLimit", "BulletShapeType", "BulletHarm"],
        [
            "Unknow", "NumberOfLearnSkillOnStartGame", "DyingInvincible", "ReselectTimesOnLearnSkill", "ApReduce", "ApReducePercentInGame", "ApReducePercentOutGame",
            "ApReducePercentBullet", "ApReducePercentCollision", "HpAutoRecoverPercent", "HpRecoverValue_Meat", "HpRecoverPercent_Meat", "HpRecoverPercent_LevelUp", "CollectRange",
            "ApFinalAdditionPercent_BossElite", "CritProb", "CritValuePlus", "SuperCritProb", "SeckillProb", "MaxHp", "EntityShapeRadius", "EntityMoveSpeedRoot", "EntityMoveSpeed",
            "EntityMass", "CdTime", "CdTimeRateReduce", "BulletTrajectory", "ApRoot", "Ap", "ApFinalPercent", "BulletShapeRadius", "BulletShapeWidth", "BulletShapeHeight",
            "BulletShapeRadian", "BulletSpeed", "BulletLifeDistance", "BulletLifeTime", "BulletHitStrength", "BulletLifeDurability", "BulletHitInterval",
        ],
        [
            "GoldPlusRate", "ExpRate", "AllRecoverUp", "CollectRangeRate", "MaxHpRate", "EntityShapeRate", "EntityMoveSpeedRate", "CdTimeRate", "ApRate", "BulletShapeRate",
            "BulletSpeedRate", "BulletLifeTimeRate",
        ],
    ];

    /// <summary>Every attribute of the battle is there, and several values of one become one in the right way.</summary>
    public static IEnumerable<Problem> Attributes() =>
        from kind in Merged.Index()
        from name in kind.Item
        where CsvAssistant.GetStatsCsv().GetRowByKey(name)?.MergeType != kind.Index
        select Wrong("Stats", name, "MergeType", $"must be {kind.Index}");

    /// <summary>What monsters and boxes of a battle leave has a look and a use on the street.</summary>
    public static IEnumerable<Problem> Drops()
    {
        var inBattle = CsvAssistant.GetEntityCsv().GetTable().SelectMany(row => row.drop_id.Concat(row.Special_Drop_id_equip).Concat(row.Special_Drop_id_scroll))
            .Concat(CsvAssistant.GetMissionCsv().GetTable().SelectMany(row => row.ExpStartRange.Skip(2).Take(1).Concat(row.ExpBattleRange.Skip(2).Take(1)))).Append(40001).Append(40002).Append(40003);
        return
            from id in inBattle.Distinct()
            from entry in CsvAssistant.GetDropCsv().GetRowByKey(id)!.DropId
            where entry[0] != 0 && CsvAssistant.GetBattleItemCsv().GetRowByKey(entry[0]) == null
            select Wrong("Drop", id, "DropId", $"{entry[0]} is no BattleItem");
    }

    /// <summary>Only what a boss leaves in his own lists is counted: equipment and patterns of others would be picked up, and gone.</summary>
    public static IEnumerable<Problem> Finds() =>
        from row in CsvAssistant.GetEntityCsv().GetTable()
        from id in row.drop_id
        from entry in CsvAssistant.GetDropCsv().GetRowByKey(id)!.DropId
        where CsvAssistant.GetBattleItemCsv().GetRowByKey(entry[0])?.Kind >= BattleItemType.FirstFind
        select Wrong("Entity", row.ID, "drop_id", $"{id} holds {entry[0]}, which belongs into a list of a boss");

    public static IEnumerable<Problem> PickUps()
    {
        int[] leastGold = [30, 60, 150];
        foreach (var row in CsvAssistant.GetBattleItemCsv().GetTable())
        {
            if (CsvAssistant.GetItemCsv().GetRowByKey(row.id) == null) yield return Wrong("BattleItem", row.id, "id", "is no Item");
            if (row.Kind is >= BattleItemType.SmallChest and <= BattleItemType.LargeChest && row.item_value < leastGold[row.Kind - BattleItemType.SmallChest]) yield return Wrong("BattleItem", row.id, "item_value", $"a chest of this kind holds {leastGold[row.Kind - BattleItemType.SmallChest]} gold at least");
        }
    }

    /// <summary>Items that open by themselves have a list to roll, and none of them gives itself again.</summary>
    public static IEnumerable<Problem> RandomGifts()
    {
        foreach (var item in CsvAssistant.GetItemCsv().GetTable().Where(row => row.useable == 1))
        {
            if (CsvAssistant.GetRandomGiftCsv().GetRowByKey(item.id) is not { } gift) yield return Wrong("Item", item.id, "useable", "has no row in RandomGift");
            else if (CsvAssistant.GetDropCsv().GetRowByKey(gift.reward)!.DropId.Any(entry => CsvAssistant.GetItemCsv().GetRowByKey(entry[0])?.useable == 1)) yield return Wrong("RandomGift", item.id, "reward", "may never end");
        }
    }
}

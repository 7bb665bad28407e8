/*
 * Fills a daily allowance of gold, meat, patterns and equipment in the player's mission record,
 * from which Battles then takes off what a finished battle has dropped.
 */
namespace Brimwold.Server;

/// <summary>What talents may still let drop today.</summary>
static class Allowance
{
    /// <summary>The row of the boxes whose equipment may drop.</summary>
    const int Box = 3;

    public static void BeginDay(Visit visit)
    {
        var mission = visit.Player.Mission;
        mission.CoinDropCnt = (uint)visit.Constant("DropCoins").TypeInt;
        mission.MeatDropCnt = (uint)visit.Constant("DropMeat").TypeInt;
        mission.ScrollDropCnt = (uint)visit.Constant("DropPatterns").TypeInt;
        mission.DropEquipIds.Clear();
        // GetItems draws with replacement, so an id may stand in the list twice; Use takes out one
        // entry for each line of dropped goods.
        mission.DropEquipIds.AddRange(visit.World.Random.GetItems(visit.Table<EquipmentBox_CNCsv>().Find(Box).EquipsID, visit.Constant("DropEquips").TypeInt).Select(id => (uint)id));
        mission.TalentDropItemRefreshTM = visit.Now;
    }

    public static void Use(Visit visit, Loot.Extra extras)
    {
        var mission = visit.Player.Mission;
        // Unsigned counts would wrap below zero, so no more is taken than is left: 3 left and 5
        // reported leave 0.
        mission.CoinDropCnt -= Math.Min(mission.CoinDropCnt, extras.coinCnt);
        mission.MeatDropCnt -= Math.Min(mission.MeatDropCnt, extras.meatCnt);
        foreach (var (id, count) in extras.Goods.Where(goods => goods.Id != ItemId.Gold))
        {
            if (Purse.IsEquipment(visit, id)) mission.DropEquipIds.Remove(id);
            else mission.ScrollDropCnt -= (uint)Math.Min(mission.ScrollDropCnt, count);
        }
    }
}

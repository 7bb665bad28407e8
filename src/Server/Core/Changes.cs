using Proto.Common;

namespace Brimwold.Server;

/// <summary>Tells the game what a request changed, by comparing the player's state before and after.</summary>
static class Changes
{
    public static CommonData Tell(Player before, Visit visit)
    {
        var player = visit.Player;
        var data = new CommonData
        {
            UpdateTransId = visit.Number,
            AnswerNumber = player.AnswerNumber,
            // Whoever has missed an answer learns the totals from the next one, and needs none that comes late.
            UpdateUserCurrency = new() { IsChange = true, UserCurrency = player.Currency },
            UpdateUserLifeValue = new() { IsChange = true, UserLifeValue = player.Life },
            UpdateUserLevel = new() { IsChange = true, UserLevel = player.Level, LevelUpReward = { visit.Shown.LevelRewards } },
            Items = { player.Items },
            UpdateUserMission = new() { IsChange = true, UserMission = player.Mission },
            UpdateAdData = new() { IsChange = true, AdData = Adverts.Tell(player) },
            SevenDayTaskRedPoint = Carnival.HasGift(visit),
            Reward = { visit.Shown.Rewards },
            CostItems = { visit.Shown.Costs },
        };
        data.Equipment.AddRange(player.Equipment.Except(before.Equipment));
        data.DeleteEquipIds.AddRange(before.Equipment.ExceptBy(player.Equipment.Select(piece => piece.RowId), piece => piece.RowId).Select(piece => piece.EquipId));
        return data;
    }
}

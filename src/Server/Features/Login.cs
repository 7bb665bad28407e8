/*
 * Builds the answers that tell the game about the player, and updates his two masks. Enter first
 * settles paid orders and counts the day, so that its answer already holds the results. GetInfo
 * tells a smaller part without either step. Unlock can set and clear bits of SystemMask, while
 * Guide only adds to GuideMask.
 */
using Proto.Common;
using Proto.User;

namespace Brimwold.Server;

/// <summary>Tells the whole player, and keeps his masks.</summary>
static class Login
{
    /// <summary>The guide has no more groups.</summary>
    internal const ulong GuideGroups = (1UL << 61) - 1;

    /// <summary>So many pieces of equipment fit into an answer. Who has more sees the others when some of these are used up.</summary>
    const int MostEquipment = 3500;

    public static UserLoginResponse Enter(Visit visit, UserLoginRequest request)
    {
        // Must come before the player is fetched: when an order fails, this puts an earlier copy
        // into visit.Account.Player, and a reference taken before would point to the abandoned
        // one.
        Orders.GiveOwed(visit);
        var player = visit.Player;
        // NewDay.Begin clears the flag, so LoginDays counts days with a login and not logins.
        if (!player.LoggedInToday)
        {
            player.LoggedInToday = true;
            player.LoginDays++;
            Counters.Add(visit, TaskType.LoginDays, 1);
        }
        return new()
        {
            AccessToken = visit.Account.Token,
            Timestamp = visit.Now,
            UserId = player.UserId,
            TransId = player.TransId,
            AnswerNumber = player.AnswerNumber,
            RegisterTimestamp = player.RegisterTime,
            IsNewUser = visit.IsNewPlayer,
            LoginDays = player.LoginDays,
            UserCurrency = player.Currency,
            UserLevel = player.Level,
            UserLifeValue = player.Life,
            BuyLifeValueCount = player.Life.BuyCount,
            Items = { player.Items.Where(item => item.Count > 0) },
            Equipments = { Bag(player) },
            WearEquipRowIds = { player.Worn },
            UserMission = player.Mission,
            DailyPlays = { Server.DailyPlays.Tell(visit) },
            SystemMask = player.SystemMask,
            GuideMask = player.GuideMask,
            TalentOrdinary = player.TalentOrdinary,
            TalentAdvanced = player.TalentAdvanced,
            AdData = Adverts.Tell(player),
            AdConfigDto = Adverts.Limits,
            TotalRechargeAmount = player.Spending.Total,
            MonthRechargeAmount = player.Spending.Month,
        };
    }

    /// <summary>
    /// Unlike Enter, it also sends items of which none are left.
    /// </summary>
    public static UserGetInfoResponse GetInfo(Visit visit, UserGetInfoRequest request) => new()
    {
        UserCurrency = visit.Player.Currency,
        UserLevel = visit.Player.Level,
        UserLifeValue = visit.Player.Life,
        UserMission = visit.Player.Mission,
        Items = { visit.Player.Items },
        Equipments = { Bag(visit.Player) },
        TransId = visit.Player.TransId,
        AnswerNumber = visit.Player.AnswerNumber,
    };

    public static UserUpdateSystemMaskResponse Unlock(Visit visit, UserUpdateSystemMaskRequest request)
    {
        // The first bit opens the tools for developers.
        Refusal.Unless(request.Position is >= 2 and < 64, Code.Parameters);
        ulong bit = 1UL << (int)request.Position;
        // Position 3 stands for 8: a mask of 4 becomes 12 with any value but 0, and 12 becomes 4
        // with 0.
        return new() { SystemMask = visit.Player.SystemMask = request.Value != 0 ? visit.Player.SystemMask | bit : visit.Player.SystemMask & ~bit };
    }

    /// <summary>
    /// Bits from 61 upwards are dropped from the request. A mask of 5 and a request of 2 give 7.
    /// </summary>
    public static UserUpdateGuideMaskResponse Guide(Visit visit, UserUpdateGuideMaskRequest request) =>
        new() { GuideMask = visit.Player.GuideMask |= request.GuideMask & GuideGroups };

    /// <summary>
    /// Worn pieces come first, so that the cut at MostEquipment falls on the others. The sort is
    /// stable and keeps these in their stored order.
    /// </summary>
    static IEnumerable<EquipmentDto> Bag(Player player) => player.Equipment.OrderByDescending(piece => player.Worn.Contains(piece.RowId)).Take(MostEquipment);
}

using Proto.Common;
using Proto.User;

namespace Brimwold.Server;

/// <summary>Places that show adverts.</summary>
enum Placement : uint
{
    DailyStore = 1,
    Gold = 2,
    QuickIdle = 3,
    Stamina = 4,
    SmallBox = 5,
    LargeBox = 6,
    Revive = 7,
    DailyGold = 8,
    DailyRevive = 9,
    GiftPack = 103,
}

/// <summary>Counts the adverts of a day. The game never counts them itself.</summary>
static class Adverts
{
    public static readonly AdConfigDto Limits = new() { VitalityAdTimes = 3, QuickIdelAdTimes = 1, AdReviveDaily = 3, ShopBuyCoinsAdCount = 1 };

    /// <summary>Refuses the request when the day's adverts are used up.</summary>
    public static void Watch(Visit visit, Placement placement)
    {
        Refusal.Unless(visit.Player.Adverts.GetValueOrDefault((uint)placement) < Limit(placement), Code.NoneLeft);
        Note(visit, placement);
    }

    /// <summary>Only counts: what the player had for it hours ago cannot be taken back.</summary>
    public static void Note(Visit visit, Placement placement) => visit.Player.Adverts[(uint)placement] = visit.Player.Adverts.GetValueOrDefault((uint)placement) + 1;

    public static AdDataDto Tell(Player player) => new() { AdDataMap = { player.Adverts } };

    static uint Limit(Placement placement) => placement switch
    {
        Placement.DailyStore => Constant.DailyStoreAdTimes,
        Placement.Gold => Limits.ShopBuyCoinsAdCount,
        Placement.QuickIdle => Limits.QuickIdelAdTimes,
        Placement.Stamina => Limits.VitalityAdTimes,
        // A waiting time limits them.
        Placement.SmallBox or Placement.LargeBox => uint.MaxValue,
        _ => 1,
    };
}

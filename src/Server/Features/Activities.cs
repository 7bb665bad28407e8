using Proto.Activity;

namespace Brimwold.Server;

/// <summary>The state of all that runs beside the battles, asked right after each login.</summary>
static class Activities
{
    public static ActivityGetListResponse List(Visit visit, ActivityGetListRequest request) => new()
    {
        HangUpDto = IdleEarnings.Tell(visit),
        GrowthFundDto = GrowthFund.Tell(visit),
        SevenDayDto = Carnival.Tell(visit),
        SuperEquipDto = { SuperEquip.Tell(visit) },
        DailyGiftPackDto = GiftPacks.Tell(visit),
    };
}

namespace Brimwold.Server;

/// <summary>Result codes, as the game knows them. What the player reads has the same number in its <c>ETips</c>.</summary>
static class Code
{
    public const int
        Exception = -3,
        Disk = -15,
        Maintaining = -13,
        TooOften = -14,
        Material = 10,
        StaleNumber = 100,
        OldVersion = 101,
        Login = 102,
        Parameters = 103,
        Token = 104,
        Gold = 107,
        Diamonds = 108,
        Equipment = 109,
        Items = 110,
        Keys = 111,
        Maintenance = 112,
        Taken = 114,
        LevelOrStamina = 115,
        Cheat = 117,
        NoneLeft = 118,
        Product = 202,
        OrderUnknown = 204,
        OrderCancelled = 205,
        OrderUnpaid = 206,
        EquipmentUnknown = 301,
        HighestLevel = 302,
        NoRow = 303,
        HighestQuality = 304,
        TaskTaken = 501,
        NotFinished = 502,
        TaskUnknown = 503,
        Bought = 602;
}

namespace Brimwold.Server;

/// <summary>Items with a meaning of their own.</summary>
static class ItemId
{
    public const uint
        Diamonds = 1,
        Gold = 2,
        Life = 4,
        Experience = 5,
        SmallKey = 6,
        LargeKey = 7,
        CarnivalPoints = 8,
        ReviveCoin = 12;
}

namespace Brimwold.Server;

/// <summary>What the tasks of the carnival ask for.</summary>
enum TaskType : uint
{
    LoginDays = 1,
    Chapter = 2,
    Level = 3,
    OrdinaryTalents = 4,
    AdvancedTalents = 5,
    BestQuality = 6,
    WornOfQuality = 7,
    BestLevel = 8,
    WornOfLevel = 9,
    Kills = 10,
    GoldSpent = 11,
    DiamondsSpent = 12,
    Boxes = 13,
}

/// <summary>Counts what happens; what can be read from the player's state needs no counter.</summary>
static class Counters
{
    public static void Add(Visit visit, TaskType type, uint count)
    {
        var counters = visit.Player.Counters;
        counters[(uint)type] = counters.GetValueOrDefault((uint)type) + count;
    }
}

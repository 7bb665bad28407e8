namespace Brimwold.Arena;

/// <summary>What a monster is like. The speed is the one at which its feet keep pace with the ground.</summary>
/// <param name="Bite">Harm to whom it touches, ten times a second.</param>
sealed record MonsterKind(string Figure, float Health, float Bite, float Speed, float Radius, float Height, LootTable Loot)
{
    /// <summary>What is heard when it falls asleep.</summary>
    public string Voice { get; init; } = "Yawn";

    /// <summary>Heavy ones are pushed less.</summary>
    public float Mass { get; init; } = 1;

    /// <summary>Colour of its ring; only the large ones have one.</summary>
    public string? Ring { get; init; }

    public bool IsElite => Ring != null;

    public static readonly MonsterKind
        Nightcap = new("m11001", 60, 6, 2, .5f, 3, LootTable.Light),
        Bedhead = new("m11002", 42, 5.4f, 2.5f, .45f, 2.8f, LootTable.Light),
        Curler = new("m11003", 108, 7.2f, 1.7f, .55f, 3, LootTable.Heavy),
        Hound = new("m11004", 36, 6, 4.6f, .5f, 1.8f, LootTable.Light) { Voice = "HoundFalls" },
        Bruiser = new("m20001", 840, 12, 1.9f, 1, 5, LootTable.Elite) { Mass = 8, Ring = "#4FD8DC", Voice = "EliteFalls" };
}

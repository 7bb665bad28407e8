namespace Brimwold;

/// <summary>What a row of <see cref="EntityCsv"/> is.</summary>
public enum EntityRank { Hero = 0, Plain = 1, Elite = 2, Boss = 3, Wall = 4, ItemBox = 5, BossCopy = 6 }

public partial class EntityRow
{
    public EntityRank Rank => (EntityRank)Type;
}

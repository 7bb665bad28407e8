/*
 * Gathers the ids of bosses as rows come in, so that ContainBoss need not search the table.
 */
namespace Brimwold;

/// <summary>Knows which entities are bosses.</summary>
public class EntityCsvPlus : EntityCsv
{
    readonly HashSet<int> _boosIds = [];

    public override void CustomerRowHandler(string key, EntityRow row)
    {
        base.CustomerRowHandler(key, row);
        // BossCopy does not count.
        if (row.Rank == EntityRank.Boss) _boosIds.Add(row.ID);
    }

    public bool ContainBoss(int id) => _boosIds.Contains(id);
}

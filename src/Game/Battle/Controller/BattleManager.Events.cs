using System.Numerics;

namespace Brimwold;

// Who comes, who is hit and who falls.
public static partial class BattleManager
{
    /// <summary>All who fell in the run, or were taken off the street.</summary>
    public static int KillCount { get; private set; }

    /// <summary>Those of them that fell to a shot of the hero.</summary>
    static int ShotCount { get; set; }

    /// <summary>With the pool index of who came.</summary>
    public static event Action<int, EntityStats>? OnEntitySpawned;

    /// <summary>With the row and the pool index of who fell.</summary>
    public static event Action<int, int, Vector3>? OnEntityDead;

    // Once in a frame. The lists are only lent.
    public static event Action<List<HitEventData>>? OnBulletHit, OnEnemyKilled;

    /// <summary>The hero has a new supply, or the next level of one.</summary>
    public static event Action? SupplyLearned;

    /// <summary>The wall of an arena is none, nor is the copy of one.</summary>
    public static bool IsMonster(int entityId) => CsvAssistant.GetEntityCsv().GetRowByKey(entityId)?.Rank <= EntityRank.Boss;

    public static void NotifyEntitySpawned(int index, in EntityStats stats)
    {
        BossFight.OnEntitySpawned(index, stats);
        OnEntitySpawned?.Invoke(index, stats);
    }

    public static void NotifyEntityDead(int entityId, int index, Vector3 position)
    {
        if (IsMonster(entityId)) KillCount++;
        BossFight.OnEntityDead(index);
        OnEntityDead?.Invoke(entityId, index, position);
    }

    public static void NotifyBulletHit(List<HitEventData> hits) => OnBulletHit?.Invoke(hits);

    public static void NotifyEnemyKilled(List<HitEventData> kills)
    {
        ShotCount += kills.Count;
        OnEnemyKilled?.Invoke(kills);
    }

    public static void NotifySupplyLearned() => SupplyLearned?.Invoke();
}

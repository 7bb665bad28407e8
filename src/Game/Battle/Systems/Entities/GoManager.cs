using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Brimwold;

/// <summary>Lends the pictures of heroes and monsters, and knows who is nearest to the hero.</summary>
public static class GoManager
{
    /// <summary>As many can be on the field at once.</summary>
    public const int Most = 2048;

    static Pool Views => OnePerRun<Pool>.Instance;

    public static EntityViewData? PlayerData { get => Views.Player; internal set => Views.Player = value; }

    /// <summary>Living enemies.</summary>
    public static int EnemyCount { get => Views.EnemyCount; internal set => Views.EnemyCount = value; }

    /// <summary>Given back since somebody last looked, oldest first.</summary>
    public static Queue<int> DestroyQueue => Views.Returned;

    /// <summary>What the last search for the nearest enemy found.</summary>
    public static bool FindNearestEnemy { get => Views.HasNearest; internal set => Views.HasNearest = value; }
    public static Vector3 NearestEnemyPos { get => Views.Nearest; internal set => Views.Nearest = value; }

    public static int PoolCount => Most - Views.Lent;

    /// <summary>One that stands at this place.</summary>
    public static bool TryPop(EntityRow config, Vector3 pos, [NotNullWhen(true)] out EntityViewData? data)
    {
        data = Views.Take();
        data?.Enter(config, pos);
        if (data == null) GLog.LogError("Entity count out of range!");
        return data != null;
    }

    /// <summary>One that is not lent is left alone.</summary>
    public static void Push(int index)
    {
        if (GetData(index) is not { InUse: true } data) return;
        data.ResetForPool();
        Views.Free.Enqueue(index, index);
        DestroyQueue.Enqueue(index);
    }

    public static EntityViewData? GetData(int index) => index >= 0 && index < Views.All.Count ? Views.All[index] : null;

    /// <summary>From the hero; zero when he stands there himself.</summary>
    public static Vector3 GetNearestDirection()
    {
        var way = (NearestEnemyPos - BattleManager.PlayerState!.Position) with { Y = 0 };
        return way == default ? way : Vector3.Normalize(way);
    }

    /// <summary>All come back. The hero of the next run gets the first again, whose number means "nobody" to those who aim.</summary>
    public static void Clear()
    {
        for (int i = 0; i < Views.All.Count; i++) Push(i);
        DestroyQueue.Clear();
        Go2Ecs.Clear();
        (PlayerData, EnemyCount, FindNearestEnemy, NearestEnemyPos) = (null, 0, false, default);
    }

    sealed class Pool
    {
        public readonly List<EntityViewData> All = [];

        /// <summary>The lowest number first.</summary>
        public readonly PriorityQueue<int, int> Free = new();
        public readonly Queue<int> Returned = [];
        public EntityViewData? Player;
        public int EnemyCount;
        public bool HasNearest;
        public Vector3 Nearest;

        readonly Node _field = new("Units") { Persistent = true };

        public int Lent => All.Count - Free.Count;

        public EntityViewData? Take()
        {
            if (Free.TryDequeue(out int index, out _)) return All[index];
            if (All.Count == Most) return null;
            All.Add(new(All.Count, _field));
            return All[^1];
        }
    }
}

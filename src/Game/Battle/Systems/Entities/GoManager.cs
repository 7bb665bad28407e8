using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Brimwold;

/// <summary>Lends the pictures of heroes and monsters, and knows who is nearest to the hero.</summary>
public static partial class GoManager
{
    /// <summary>As many can be on the field at once.</summary>
    public const int Most = 2048;

    /// <summary>Given back since somebody last looked, oldest first.</summary>
    public static Queue<int> DestroyQueue { get; } = [];

    public static EntityViewData? PlayerData { get; internal set; }
    public static int EnemyCount { get; internal set; }

    /// <summary>What the last search for the nearest enemy found.</summary>
    public static bool FindNearestEnemy { get; internal set; }
    public static Vector3 NearestEnemyPos { get; internal set; }

    /// <summary>How many are free.</summary>
    public static int PoolCount => Most;

    public static bool TryPop(EntityRow config, Vector3 pos, [NotNullWhen(true)] out EntityViewData? data)
    {
        data = null;
        return false;
    }

    /// <summary>One that is not lent is left alone.</summary>
    public static void Push(int index) { }

    public static EntityViewData? GetData(int index) => null;

    /// <summary>From the hero; zero when he stands there himself.</summary>
    public static Vector3 GetNearestDirection() => default;

    /// <summary>All come back; the hero of the next run gets the first again.</summary>
    public static void Clear() { }
}

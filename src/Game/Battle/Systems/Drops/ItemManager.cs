using System.Numerics;

namespace Brimwold;

/// <summary>Shows the drops, and remembers what the hero has picked up.</summary>
public static partial class ItemManager
{
    /// <summary>Battle items that he has, but that have not acted yet.</summary>
    public static Queue<int> WaitCollect { get; } = [];

    /// <returns>−1 when there is no room.</returns>
    public static int Get(BattleItemRow row, Vector3 pos) => -1;

    public static void Recycle(int index) { }
    public static void OnGameFinish() => WaitCollect.Clear();
}

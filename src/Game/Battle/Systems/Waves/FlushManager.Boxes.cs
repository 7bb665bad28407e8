using System.Numerics;

namespace Brimwold;

// Item boxes: each tile of the ground has the same places for them.
public sealed partial class FlushManager
{
    const int Box = 50001;

    readonly HashSet<Vector3> _taken = [];

    /// <summary>A box stands there no longer.</summary>
    public void ClearItem(Vector3 pos) => _taken.Remove(pos);

    /// <summary>At free places that the player does not see.</summary>
    public void CreateItem(int count)
    {
        var places = CalculateAllBoxesPoints();
        for (; count > 0 && places.Count > 0; count--)
        {
            int i = Rand.Int(0, places.Count);
            if (EntityFactory.CreateEntity(Box, places[i], EntitySpawnKind.EnemyFollow) is { } box) _taken.Add(box.SpawnPoint);
            places.RemoveAt(i);
        }
    }

    List<Vector3> CalculateAllBoxesPoints()
    {
        var (map, hero) = (InGameMapCtrl.Instance!, BattleManager.PlayerState!.Position);
        var (width, height) = (map.WalkableWidth, map.WalkableHeight);
        float x = map.LockLR ? 0 : MathF.Round(hero.X / width) * width, z = map.LockUD ? 0 : MathF.Round(hero.Z / height) * height;
        // Nine tiles: a street has as many as an open ground.
        var (across, along) = map switch { { LockUD: true } => (0, 0), { LockLR: true } => (0, 4), _ => (1, 1) };
        List<Vector3> places = [];
        for (int i = -across; i <= across; i++)
            for (int j = -along; j <= along; j++)
                places.AddRange(CalculateBoxesPoints(new(x + i * width, 0, z + j * height), width, height, _config.ItemPoison));
        places.RemoveAll(place => _taken.Contains(place) || !map.LockUD && InGameCameraCtrl.Instance?.ContainInScreen(place) == true);
        return places;
    }

    /// <summary>The places of one tile.</summary>
    /// <param name="points">Seen from its middle; what lies beyond its edge is told, and left out.</param>
    static IEnumerable<Vector3> CalculateBoxesPoints(Vector3 center, float width, float height, IEnumerable<Vector3> points)
    {
        foreach (var offset in points)
            if (Math.Abs(offset.X) > width / 2 || Math.Abs(offset.Z) > height / 2) GLog.LogWarning($"Calculate boxed position error, result point {offset} out of map!");
            else yield return center + offset;
    }
}

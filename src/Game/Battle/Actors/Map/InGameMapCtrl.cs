using System.Numerics;

namespace Brimwold;

/// <summary>The ground of a mission, its walls and what stands on it. Where there is no wall it goes on for ever, tile after tile.</summary>
public sealed partial class InGameMapCtrl : Component
{
    /// <summary>An open ground is so many of its tiles wide, and moves along when the hero has gone so far.</summary>
    const float OpenTiles = 9, MoveDistance = 10;

    Vector2 _center;

    /// <summary>Null when there is no battle.</summary>
    public static InGameMapCtrl? Instance { get; private set; }

    /// <summary>Size of one tile of the ground on which one can walk.</summary>
    public float WalkableWidth { get; private set; }
    public float WalkableHeight { get; private set; }

    /// <summary>Closed by walls above and below, or left and right.</summary>
    public bool LockUD { get; private set; }
    public bool LockLR { get; private set; }

    /// <summary>How thick they are.</summary>
    public float EdgeWidth { get; private set; }
    public float EdgeHeight { get; private set; }

    public void SetMission(MissionRow row)
    {
        (EdgeWidth, EdgeHeight, LockLR, LockUD) = (row.LREdgeSize, row.UDEdgeSize, row.LREdgeSize > 0, row.UDEdgeSize > 0);
        (WalkableWidth, WalkableHeight) = row.MapSize switch { [var side] => (side, side), [var width, var height] => (width, height), _ => default };
        UpdateNavmeshBound();
        Furnish(row);
        if (!App.Headless) Draw(row);
    }

    /// <summary>The nearest place on the map.</summary>
    /// <param name="wallArea">The walls count as ground.</param>
    public Vector3 CorrectValuablePosInMap(Vector3 pos, bool wallArea)
    {
        var ground = GetGround(wallArea);
        return new(Math.Clamp(pos.X, ground.X, ground.Right), pos.Y, Math.Clamp(pos.Z, ground.Y, ground.Top));
    }

    public bool ContainValuablePosInMap(Vector3 pos, bool wallArea)
    {
        var ground = GetGround(wallArea);
        return ContainValuablePos(pos, new(_center.X, 0, _center.Y), ground.Width, ground.Height);
    }

    /// <summary>Whether it lies inside of the rectangle, not on its edge.</summary>
    public static bool ContainValuablePos(Vector3 pos, Vector3 center, float width, float height) =>
        Math.Abs(pos.X - center.X) < width / 2 && Math.Abs(pos.Z - center.Z) < height / 2;

    protected override void Wake() => Instance = this;

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    protected override void LateUpdate()
    {
        if (BattleManager.PlayerState is not { } hero) return;
        var center = _center;
        if (!LockLR && Math.Abs(hero.Position.X - center.X) > MoveDistance) center.X = hero.Position.X;
        if (!LockUD && Math.Abs(hero.Position.Z - center.Y) > MoveDistance) center.Y = hero.Position.Z;
        if (center == _center) return;
        _center = center;
        UpdateNavmeshBound();
    }

    Rect GetGround(bool walls) => Rect.Around(_center, new(
        LockLR ? WalkableWidth + (walls ? 2 * EdgeWidth : 0) : OpenTiles * WalkableWidth,
        LockUD ? WalkableHeight + (walls ? 2 * EdgeHeight : 0) : OpenTiles * WalkableHeight));

    void UpdateNavmeshBound()
    {
        Navigation.SetArea(NavMeshAreas.Ground, GetGround(false));
        Navigation.SetArea(NavMeshAreas.Wall, GetGround(true));
        BattleManager.SetMapBounds(new(_center.X, 0, _center.Y), new(WalkableWidth, WalkableHeight), new(WalkableWidth + 2 * EdgeWidth, WalkableHeight + 2 * EdgeHeight));
    }
}

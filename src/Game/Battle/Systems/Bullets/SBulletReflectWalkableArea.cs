/*
 * Bounces bullets off the edges of the walkable area round the map's origin, as long as the map is
 * locked to left and right.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Some bounce off the walls of the street.</summary>
public sealed class SBulletReflectWalkableArea(EntityWorld world) : BattleSystem(world)
{
    /// <summary>Where there is no wall.</summary>
    const float Endless = 1e6f;

    readonly Query _bullets = world.All.With<CBulletReflectWalkableArea, CBulletReflectRectangle, CBulletMoveStraight>();

    public override void Update(float seconds)
    {
        if (_bullets.Count == 0 || InGameMapCtrl.Instance is not { LockLR: true } map) return;
        // Without a lock up and down the height becomes a million units, so in practice just the
        // sides are met.
        var ground = Rect.Around(Vector2.Zero, new(map.WalkableWidth, map.LockUD ? map.WalkableHeight : Endless));
        foreach (var entity in _bullets) World.Bounce(entity, ground);
    }
}

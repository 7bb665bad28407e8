/*
 * Bounces bullets off the edges of the camera's view, and does nothing while there is no camera.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Some bounce off the edges of the picture.</summary>
public sealed class SBulletReflectScreen(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletReflectScreen, CBulletReflectRectangle, CBulletMoveStraight>();

    public override void Update(float seconds)
    {
        if (_bullets.Count == 0 || InGameCameraCtrl.Instance is not { } camera) return;
        // Built anew in each update, as the camera can move; boundaries of 8 and 5 give 16 by 10.
        var view = Rect.Around(camera.Node.Ground, 2 * new Vector2(camera.BoundaryWidth, camera.BoundaryHeight));
        foreach (var entity in _bullets) World.Bounce(entity, view);
    }
}

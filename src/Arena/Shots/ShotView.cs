/*
 * Draws the first frame of the pellet effect for each Shot, turned along its flight and raised to
 * the height at which it is seen.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Draws all pellets.</summary>
sealed class ShotView(EntityWorld world) : Drawable
{
    readonly Query _shots = world.All.With<Shot>();
    readonly EffectSeries? _pellet = Assets.Load<EffectSeries>("Game/Bullet/Pellet");

    protected override void Draw(Painter painter, in Place place)
    {
        if (_pellet == null) return;
        foreach (var entity in _shots)
        {
            ref readonly var shot = ref world.Get<Shot>(entity);
            // Direction serves as the sprite's x axis and its perpendicular as y; any length other
            // than 1 would also scale the picture.
            var matrix = new Matrix3x2(shot.Direction.X, shot.Direction.Y, -shot.Direction.Y, shot.Direction.X, shot.Seen.X, shot.Seen.Y);
            painter.Sprite(_pellet.Frames[0], _pellet.WorldScale, new Place(matrix * place.Matrix, place.Alpha), new Paint());
        }
    }
}

using System.Numerics;

namespace Brimwold;

/// <summary>Draws the bullets of a side in a layer.</summary>
/// <param name="layer">One of the words in which the series tell where they belong.</param>
sealed class BulletView(string layer, bool hostile) : Drawable
{
    /// <summary>Shots fly at the height of a chest: they are seen that much above the ground over which they are.</summary>
    public const float Height = 1.3f;

    readonly Query _bullets = hostile
        ? BattleWorld.World.All.With<CBulletTransformData, CBulletEnemy>()
        : BattleWorld.World.All.With<CBulletTransformData, CBulletHero>();

    protected override void Draw(Painter painter, in Place place)
    {
        var (world, manager) = (BattleWorld.World, BulletManager.Instance);
        foreach (var entity in _bullets)
        {
            ref readonly var bullet = ref world.Get<CBulletTransformData>(entity);
            if (manager.GetSeries(bullet.BulletIndex, layer) is not { } series) continue;
            // They were drawn flying to the right.
            var (sin, cos) = MathF.SinCos((90 - bullet.Angle) * (MathF.PI / 180));
            float lift = layer == "above" ? Height * (1 - Landed(entity)) : 0;
            var matrix = new Matrix3x2(cos, sin, -sin, cos, bullet.Position.X, bullet.Position.Z + lift);
            painter.Sprite(Frame(series, entity), series.WorldScale * bullet.Scale, new Place(matrix * place.Matrix, place.Alpha), new Paint(Color));
        }
    }

    /// <summary>What is thrown comes down: 1 when it lies on the ground.</summary>
    static float Landed(Entity entity)
    {
        var world = BattleWorld.World;
        return world.Get<CBulletMoveBezier>(entity).Time is > 0 and var time ? Math.Min(world.Get<CBulletMoveBezierParam>(entity).Value / time, 1) : 0;
    }

    /// <summary>Not all flicker together.</summary>
    static Sprite Frame(EffectSeries series, Entity entity) => series.Length <= 0
        ? series.Frames[0]
        : series.Frames[(int)((Time.Now + entity.Slot % 7 * .1f) % series.Length / series.Length * series.Frames.Count)];
}

/*
 * Moves each thrown drop along a quadratic Bézier curve from StartPos to EndPos, bent by
 * MiddlePos, and takes its trail along. At the end it removes CItemFlyBezier, and only then does
 * SItemFly see the drop.
 */
namespace Brimwold;

/// <summary>What is thrown flies in an arc.</summary>
public sealed class SItemBezier(EntityWorld world) : BattleSystem(world)
{
    const float Speed = 3;

    readonly Query _thrown = world.All.With<CItemFlyBezier, CItemMoveData>();

    public override void Update(float seconds)
    {
        foreach (var item in _thrown)
        {
            var arc = World.Get<CItemFlyBezier>(item);
            ref var passed = ref World.Get<CItemFlyBezierParam>(item);
            passed.Value += seconds * Speed;
            // With Speed 3 an arc whose Time is 1.5 lasts half a second. A Time of 0 lands at once
            // instead of dividing by zero.
            float t = arc.Time > 0 ? Math.Min(passed.Value / arc.Time, 1) : 1, left = 1 - t;
            var place = left * left * arc.StartPos + 2 * t * left * arc.MiddlePos + t * t * arc.EndPos;
            World.Get<CItemMoveData>(item).Position = place;
            BulletManager.Instance.UpdateTrailPos(World.Get<CItemInfoData>(item).TrailId, place);
            if (t >= 1) World.Remove<CItemFlyBezier>(item);
        }
    }
}

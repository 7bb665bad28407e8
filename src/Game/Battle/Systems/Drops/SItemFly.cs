/*
 * Brings drops to the hero. One that comes within reach is set off by Start, which SItemWait and
 * the magnets of SItemCollect call as well; from then on it gains speed in each update until it is
 * close enough to be marked in CDestroy for SDestroyItem.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>What the hero comes near flies to him, faster and faster.</summary>
public sealed class SItemFly(EntityWorld world) : BattleSystem(world)
{
    /// <summary>Gained in a second.</summary>
    const float Pull = Constant.ItemFlySpeed * 60;

    /// <summary>So near it is in his hand.</summary>
    const float Taken = .5f;

    readonly Query _lying = world.All.With<CItemFly, CItemMoveData>().Without<CItemFlyBezier>();

    /// <summary>Nothing but the hand of the hero can hold it now.</summary>
    internal static void Start(EntityWorld world, Entity item)
    {
        ref var info = ref world.Get<CItemInfoData>(item);
        if (info.TrailId >= 0) BulletManager.Instance.RecycleTrail(info.TrailId);
        // With −1 a second Start does not recycle the trail again, and LootView begins to draw the
        // drop itself.
        info.TrailId = -1;
        world.Get<CItemFly>(item).IsFly = true;
    }

    public override void Update(float seconds)
    {
        var hero = BattleManager.PlayerState;
        if (hero == null) return;
        // No distance is below 0, so −1 keeps a dead hero from attracting anything new; what
        // already flies goes on.
        float reach = hero.IsDead ? -1 : hero.GetColliderRadius() + hero.Attributes.GetCollectRange();
        foreach (var item in _lying)
        {
            ref var data = ref World.Get<CItemMoveData>(item);
            var way = new Vector2(hero.Position.X - data.Position.X, hero.Position.Z - data.Position.Z);
            float distance = way.Length();
            ref var fly = ref World.Get<CItemFly>(item);
            if (!fly.IsFly)
            {
                if (distance > reach) continue;
                Start(World, item);
                if (World.Get<CItemInfoData>(item).TriggerFx is not 0 and var start) FxManager.Get(start, data.Position, 1);
            }
            fly.Strength += Pull * seconds;
            float step = fly.Strength * seconds;
            // A Strength below 0 makes the step negative, which leads away from him. The minimum
            // keeps a fast drop from flying past him.
            way = way.Normalized() * Math.Min(step, distance);
            data.Position += new Vector3(way.X, 0, way.Y);
            // The distance is from before the step: 1 with a step of 0.6 leaves 0.4, which is
            // within Taken.
            if (fly.Strength <= 0 || distance - step > Taken) continue;
            World.Get<CDestroy>(item).Destroy = true;
            if (World.Get<CItemInfoData>(item).DestroyFx is not 0 and var end && GoManager.PlayerData is { } view) FxManager.Get(end, hero.Position, view.Root, 1);
        }
    }
}

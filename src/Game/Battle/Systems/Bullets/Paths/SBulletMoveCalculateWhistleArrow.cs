/*
 * Steers arrows from one enemy to another. Update drops a target that is gone or was chased too
 * long, asks ChooseTarget for a random enemy on screen, and lets Fly turn the arrow and write its
 * next position. A TargetId of 0 means no target, and such an arrow gets no new position here.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>After one enemy and then another.</summary>
public sealed class SBulletMoveCalculateWhistleArrow(EntityWorld world) : BattleSystem(world)
{
    /// <summary>Seconds after which it looks for somebody else, and how near is a hit.</summary>
    const float Patience = .5f, Near = .5f;

    const int Whistle = 5105;

    readonly Query _arrows = world.All.With<CBulletMoveWhistleArrow, CBulletMoveData>();
    readonly Query _enemies = world.All.With<CEntityEnemy, CId>().Without<CDestroyDelay>().Without<CWall>().Without<CUnselectable>();
    /// <summary>
    /// Filled by the first arrow that needs a target and shared by the others in the same update,
    /// so that the enemies need not be scanned again.
    /// </summary>
    readonly List<int> _inSight = [];

    public override void Update(float seconds)
    {
        if (_arrows.Count == 0) return;
        _inSight.Clear();
        foreach (var entity in _arrows)
        {
            ref var state = ref World.Get<CBulletMoveWhistleArrowParam>(entity);
            // Target and time are reset together, so that the next target gets its full half
            // second.
            if (state.MaxHitTime > Patience || GoManager.GetData(state.TargetId) is not { InUse: true }) (state.TargetId, state.MaxHitTime) = (0, 0);
            if (state.TargetId == 0 && (state.TargetId = ChooseTarget()) != 0) QevGame.Sound?.PlayUI(Whistle, 1);
            if (state.TargetId != 0) Fly(entity, ref state, GoManager.GetData(state.TargetId)!.Root.Position, seconds);
        }
    }

    void Fly(Entity entity, ref CBulletMoveWhistleArrowParam state, Vector3 target, float seconds)
    {
        var (path, place) = (World.Get<CBulletMoveWhistleArrow>(entity), World.Get<CBulletTransformData>(entity).Position);
        // Without a usable angle the arrow keeps its heading. Otherwise an AngleSpeed of 360
        // allows at most 7.2 in 0.02 seconds.
        if (EcsMath.GetAngle(target - place) is var angle && !float.IsNaN(angle)) state.CurrentAngle = Maths.TurnTowards(state.CurrentAngle, angle, path.AngleSpeed * seconds);
        var next = place + EcsMath.GetDirection(state.CurrentAngle) * (path.MoveSpeed * seconds);
        World.Get<CBulletMoveData>(entity).NextPos = next;
        state.MaxHitTime += seconds;
        // Coming near merely frees the target; the next update chooses again, and may choose the
        // same enemy.
        if (EcsMath.CheckDistance(next, target, Near)) (state.TargetId, state.MaxHitTime) = (0, 0);
    }

    /// <summary>Anybody whom the player sees; 0 for nobody.</summary>
    int ChooseTarget()
    {
        if (_inSight.Count == 0 && InGameCameraCtrl.Instance is { } camera)
            foreach (var enemy in _enemies)
                if (camera.ContainInScreen(World.Get<Translation>(enemy).Value)) _inSight.Add(World.Get<CId>(enemy).Index);
        return _inSight.Count == 0 ? 0 : _inSight[Rand.Int(0, _inSight.Count)];
    }
}

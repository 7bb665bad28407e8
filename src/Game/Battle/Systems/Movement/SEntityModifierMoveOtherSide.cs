using System.Numerics;

namespace Brimwold;

/// <summary>Whoever is left far behind turns up again ahead of the hero, if there is ground.</summary>
public sealed class SEntityModifierMoveOtherSide(EntityWorld world) : BattleSystem(world)
{
    readonly Query _followers = world.All.With<CEntityEnemy, CEnemyMoveFollow, CEntityMoveData>().Without<CDestroyDelay>().Without<CWall>().Without<CRoadblock>();

    public override void Update(float seconds)
    {
        var hero = BattleManager.PlayerState!.Position;
        foreach (var entity in _followers)
        {
            ref var move = ref World.Get<CEntityMoveData>(entity);
            var away = move.NextPos - hero;
            var there = new Vector3(
                Round(away.X, Constant.OutScreenMonsterX, Constant.OverrideMonsterX), away.Y, Round(away.Z, Constant.OutScreenMonsterY, Constant.OverrideMonsterY));
            if (there != away && InGameMapCtrl.Instance?.ContainValuablePosInMap(hero + there, false) != false) (move.NextPos, move.UseTransform) = (hero + there, true);
        }
    }

    static float Round(float away, float far, float near) => away > far ? -near : away < -far ? near : away;
}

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
            if (FindPlaceAhead(move.NextPos, hero) is { } place) (move.NextPos, move.UseTransform) = (place, true);
        }
    }

    /// <summary>Null for one who is near enough, or when there is no ground.</summary>
    public static Vector3? FindPlaceAhead(Vector3 place, Vector3 hero)
    {
        var away = place - hero;
        var there = new Vector3(
            Round(away.X, Constant.OutScreenMonsterX, Constant.OverrideMonsterX), away.Y, Round(away.Z, Constant.OutScreenMonsterY, Constant.OverrideMonsterY));
        return there != away && InGameMapCtrl.Instance?.ContainValuablePosInMap(hero + there, false) != false ? hero + there : null;
    }

    static float Round(float away, float far, float near) => away > far ? -near : away < -far ? near : away;
}

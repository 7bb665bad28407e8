/*
 * Compares the X an enemy heads for with the X where it stands, and turns its view only when that
 * side changes. FaceRight in CRollingOver remembers the last side, so the view is not looked up in
 * each frame.
 */
namespace Brimwold;

/// <summary>Monsters look where they go.</summary>
public sealed class SEntityRotateAction(EntityWorld world) : BattleSystem(world)
{
    readonly Query _turning = world.All.With<CEntityEnemy, CEntityMoveData, CRollingOver>();

    public override void Update(float seconds)
    {
        var hero = BattleManager.PlayerState!.Position;
        foreach (var entity in _turning)
        {
            ref var face = ref World.Get<CRollingOver>(entity);
            // A strength of 0 still counts as being hit back; only a negative one lets it turn.
            if (face.IgnoreEcs || World.Get<CDestroy>(entity).Destroy || World.Get<CHitBack>(entity).Strength >= 0) continue;
            // Who stands still looks at the hero.
            float x = World.Get<Translation>(entity).Value.X;
            float ahead = World.Get<CEntityProperty>(entity).EntityStats.MoveSpeed == 0 ? hero.X : World.Get<CEntityMoveData>(entity).NextPos.X;
            if (ahead == x || face.FaceRight == ahead > x) continue;
            face.FaceRight = ahead > x;
            var view = GoManager.GetData(World.Get<CId>(entity).Index)!;
            if (view.Controller != null) view.FaceTowards(hero);
            else view.SetFaceRight(face.FaceRight);
        }
    }
}

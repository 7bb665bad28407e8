/*
 * Brings entities and their views to the same place. For units with CEntityMonoControl the view
 * leads and Translation copies it. For the others NextPos moves the view, and Translation is then
 * read back from it.
 */
namespace Brimwold;

/// <summary>Everybody takes his step, as far as there is room for it.</summary>
public sealed class SEntityMoveAction(EntityWorld world) : BattleSystem(world)
{
    readonly Query _led = world.All.With<CEntityMonoControl, Translation, CId>().Without<CDestroyDelay>();
    readonly Query _walking = world.All.With<CEntityEnemy, CEntityMoveData, CId>().Without<CEntityMonoControl>();

    public override void Update(float seconds)
    {
        foreach (var entity in _led)
        {
            var view = ViewOf(entity);
            World.Get<Translation>(entity).Value = view.Root.Position;
            view.Walk(seconds);
        }
        foreach (var entity in _walking)
        {
            ref var move = ref World.Get<CEntityMoveData>(entity);
            ref var place = ref World.Get<Translation>(entity);
            var view = ViewOf(entity);
            // UseTransform asks for a jump instead of a walk, as SEntityModifierMoveOtherSide
            // does, and holds for one move only.
            if (move.UseTransform || World.Get<CDestroy>(entity).Destroy)
            {
                move.UseTransform = false;
                // Also the dead, who slide through everybody, come to lie before a wall.
                view.Root.Position = InGameMapCtrl.Instance?.CorrectValuablePosInMap(move.NextPos, NavMeshAreas.ContainWall(view.NavAreaMask)) ?? move.NextPos;
            }
            else if (view.NavAgent.Enabled) view.NavAgent.Move(move.NextPos - place.Value);
            // Read from the view and not from NextPos, because the agent may be stopped on the
            // way, and one that is not enabled does not move at all.
            place.Value = view.Root.Position;
            view.Walk(seconds);
        }
    }

    EntityViewData ViewOf(Entity entity) => GoManager.GetData(World.Get<CId>(entity).Index)!;
}

/*
 * Adds the components in which units differ and returns the flags that belong to them; Create
 * joins these with | and stores them in CId. AddRank goes by the rank of the row, AddMovement by
 * the kind of spawn, and AddPart by one entry of ComponentParam. A component and its flag are set
 * in the same branch, so whoever changes one has to look after the other.
 */
using System.Numerics;
using System.Text.Json.Nodes;

namespace Brimwold;

// What a unit has by its rank, by the way it moves, and besides. Each gives the flags that tell of it.
public static partial class EntityFactory
{
    /// <summary>So far outside of the picture those are forgotten who do not follow the hero.</summary>
    static readonly CEnemyOutScreenDestroy Lost = new(Constant.OutScreenMonsterX, Constant.OutScreenMonsterY);

    static long AddRank(EntityWorld world, Entity entity, EntityRank rank)
    {
        switch (rank)
        {
            case EntityRank.Wall:
                world.Add<CWall>(entity);
                world.Add(entity, new CCamp(Camp.Wall));
                return ComponentFlags.CWall;
            case EntityRank.ItemBox:
                world.Add<CRoadblock>(entity);
                world.Add(entity, new CCamp(Camp.Roadblock));
                return ComponentFlags.CRoadblock;
            // His camp comes from AddMovement, which goes by the kind of spawn and not by the
            // rank.
            case EntityRank.Hero:
                return 0;
        }
        // Walls and item boxes have returned by now, so neither the camp of the monsters nor
        // CRollingOver reaches them.
        world.Add(entity, new CCamp(Camp.Monster));
        world.Add(entity, new CRollingOver(true, false));
        switch (rank)
        {
            case EntityRank.Elite:
                world.Add<CElite>(entity);
                return ComponentFlags.CRollingOver | ComponentFlags.CElite;
            case EntityRank.Boss:
                world.Add<CBoss>(entity);
                return ComponentFlags.CRollingOver | ComponentFlags.CBoss;
            case EntityRank.BossCopy:
                world.Add<CBossCloned>(entity);
                return ComponentFlags.CRollingOver | ComponentFlags.CBossCloned;
            default:
                world.Add<CNormal>(entity);
                return ComponentFlags.CRollingOver;
        }
    }

    /// <summary>
    /// For a row with a ControllerId above 0 Create passes EnemyMonoControl, so the kind here may
    /// differ from the one that was asked for.
    /// </summary>
    static long AddMovement(EntityWorld world, Entity entity, EntitySpawnKind kind, Vector3 position)
    {
        if (kind == EntitySpawnKind.Player)
        {
            world.Add<CEntityPlayer>(entity);
            world.Add<CEntityMonoControl>(entity);
            world.Add(entity, new CCamp(Camp.Hero));
            return 0;
        }
        world.Add<CEntityEnemy>(entity);
        // Returns early: a stone gets no CEntityMoveData and no component that moves it, but the
        // additional flag CEnemyNoCollision.
        if (kind == EntitySpawnKind.EnemyStone)
        {
            world.Add(entity, Lost);
            return ComponentFlags.CEntityEnemy | ComponentFlags.CEnemyNoCollision;
        }
        world.Add(entity, new CEntityMoveData(false, position));
        if (kind == EntitySpawnKind.EnemyMonoControl)
        {
            world.Add<CEntityMonoControl>(entity);
            world.Add(entity, new CRollingOver(true, true));
        }
        else if (kind == EntitySpawnKind.EnemyFollow) world.Add<CEnemyMoveFollow>(entity);
        else
        {
            // Four kinds have a fixed direction. Any other aims once at the place where the hero
            // stands now, so he must exist: from (0, 0, 0) to a hero at (3, 0, 4) it is (0.6, 0,
            // 0.8). Height is taken out before the length is made 1, or a difference in height
            // would shorten the way on the ground.
            world.Add(entity, new CEnemyMoveStraight(kind switch
            {
                EntitySpawnKind.EnemyStraightMoveUp => Vector3.UnitZ,
                EntitySpawnKind.EnemyStraightMoveDown => -Vector3.UnitZ,
                EntitySpawnKind.EnemyStraightMoveLeft => -Vector3.UnitX,
                EntitySpawnKind.EnemyStraightMoveRight => Vector3.UnitX,
                _ => ((BattleManager.PlayerState!.Position - position) with { Y = 0 }).Normalized(),
            }));
            // Straight walkers carry this limit as stones do; followers and those led by a
            // controller get none here.
            world.Add(entity, Lost);
        }
        return ComponentFlags.CEntityEnemy;
    }

    /// <summary>
    /// Index chooses the part. One that is not listed adds nothing and returns 0, without an error.
    /// </summary>
    static long AddPart(EntityWorld world, Entity entity, EntityViewData view, int entityId, JsonObject part)
    {
        switch (part.GetInt("Index"))
        {
            case 1:
                int shields = part.GetInt("ShieldValue");
                // The view and the component get the same number, so what is shown agrees with
                // what the unit starts with.
                view.SetShieldFx(shields);
                world.Add(entity, new CShield(shields));
                break;
            case 2:
                world.Add(entity, new CBuffIntermittentCharge(part.GetFloat("CdTime"), part.GetFloat("DuringTime"), part.GetFloat("Rate")));
                world.Add(entity, new CBuffIntermittentChargeParam(part.GetFloat("StartCd")));
                break;
            case 3:
                world.Add(entity, new CSummon(part.GetInt("EntityId"), part.GetInt("Count"), part.GetFloat("Cd"), part.GetFloat("Radius")));
                world.Add(entity, new CSummonParam(0, part.GetInt("CallTimes"), false));
                break;
            case 4:
                // The heirs are kept by entity id and not in a component. The flag marks a unit
                // for whose id TryGetDeathCreateInfo has an entry.
                RegisterDeathCreateInfo(entityId, part);
                return ComponentFlags.CDeathCreator;
        }
        return 0;
    }
}

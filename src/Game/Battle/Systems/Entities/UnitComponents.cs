using System.Numerics;

namespace Brimwold;

/// <summary>Who an entity is.</summary>
/// <param name="Index">Place of its <see cref="EntityViewData"/> in the pool; a running number for bullets.</param>
/// <param name="EntityId">Row of its table: entities, bullets or battle items.</param>
/// <param name="ComponentFlags">Bits of <see cref="Brimwold.ComponentFlags"/> that tell its marks without a look at each.</param>
public record struct CId(int Index, int EntityId, long ComponentFlags)
{
    public readonly bool HasFlag(long flags) => (ComponentFlags & flags) != 0;
}

/// <summary>Which side it is on; a value of <see cref="Camp"/>.</summary>
public record struct CCamp(int Value);

/// <summary>Where a unit stands. The height is 0.</summary>
public record struct Translation(Vector3 Value);

/// <summary>Everybody but the hero: monsters, bosses, walls and road blocks.</summary>
public struct CEntityEnemy;

public struct CEntityPlayer;

/// <summary>Moved by its controller; the systems only read where it is.</summary>
public struct CEntityMonoControl;

public struct CEnemyMoveFollow;
public record struct CEnemyMoveStraight(Vector3 Direction);

/// <summary>Is taken away when it is that far outside of the picture.</summary>
public record struct CEnemyOutScreenDestroy(float HorOverflow, float VerOverflow);

public struct CNormal;
public struct CElite;
public struct CBoss;
public struct CBossCloned;
public struct CWall;
public struct CRoadblock;

/// <summary>Bullets pass it.</summary>
public struct CUnHittable;

/// <summary>Nobody aims at it.</summary>
public struct CUnselectable;

/// <summary>Where a unit is going in this frame.</summary>
/// <param name="UseTransform">Put it there, whatever stands in the way.</param>
public record struct CEntityMoveData(bool UseTransform, Vector3 NextPos);

/// <param name="EntityCounter">Which count of living monsters it belongs to: 1, 2, or 0 for none.</param>
/// <param name="DestroyCreateBulletWeaponId">The weapon that fires where it dies; 0 for none.</param>
/// <param name="MoveSpeedLimit">Not a number when there is none.</param>
public record struct CEntityProperty(EntityStats EntityStats, bool CanHitBack, int EntityCounter, int DestroyCreateBulletWeaponId, float MoveSpeedLimit);

public record struct CEntityShapeData(float Radius);
public record struct CHp(long Value);

/// <summary>Hits that still cost it a shield.</summary>
public record struct CShield(int Value);

/// <summary>How hard it is being pushed; −1 for not at all.</summary>
public record struct CHitBack(int Strength);

/// <param name="IgnoreEcs">Its controller turns it.</param>
public record struct CRollingOver(bool FaceRight, bool IgnoreEcs);

/// <summary>It has to go.</summary>
public record struct CDestroy(bool Destroy);

/// <summary>Counts up to a time.</summary>
public record struct CInterval(float MaxTime, float Counter)
{
    public readonly bool Ok => MaxTime <= Counter;
}

/// <summary>It has been dying for so many seconds.</summary>
public record struct CDestroyDelay(float During);

/// <summary>It goes with the unit of that pool index.</summary>
public record struct CDestroyWithEntity(int EntityIndex);

/// <summary>A unit that comes later.</summary>
public record struct CDelayCallEntity(Entity Entity, int EntityId, Vector3 Pos, EntitySpawnKind Type);

/// <param name="Counter">Seconds that are left.</param>
public record struct CDelayCallEntityParam(float Counter);

/// <summary>It calls others to its help.</summary>
public record struct CSummon(int EntityId, int Count, float Cd, float Radius);

public record struct CSummonParam(float Counter, int CallTimes, bool Calling);

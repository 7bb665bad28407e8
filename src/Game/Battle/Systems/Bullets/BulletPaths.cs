using System.Numerics;

namespace Brimwold;

// The ways in which bullets fly: what is given, and, as Param, what changes on the way. Angles and turns are in degrees, speeds in units a second.

public record struct CBulletMoveStraight(Vector3 Direction, float Speed);

/// <param name="Angle">Turn per second.</param>
public record struct CBulletMoveArc(float Angle, float Speed);
public record struct CBulletMoveArcParam(Vector3 Direction);

public record struct CBulletMoveSin(float ZScale, float XScale, Vector3 Direction, Vector3 StartPos, float Speed);
public record struct CBulletMoveSinParam(float X);

public record struct CBulletMoveBezier(float Time, Vector3 StartPos, Vector3 EndPos, Vector3 MiddlePos);
public record struct CBulletMoveBezierParam(float Value);

public record struct CBulletMoveParabola(Vector3 StartPos, float XSpeed, float ZSpeed, float G);
public record struct CBulletMoveParabolaParam(float Value);

public record struct CBulletMoveDeflection(float MoveSpeed, float AngleSpeedReduce);
public record struct CBulletMoveDeflectionParam(float CurrentAngle, float CurrentAngleSpeed);

/// <summary>Sweeps its sector over the ground.</summary>
public record struct CBulletMoveSector(float MoveSpeed, float LeftAngle);

public record struct CBulletMoveSatellite(float AngleSpeed, float Distance, bool IsFollowPlayer, Vector3 StartPos);
public record struct CBulletMoveSatelliteParam(float CurrentAngle);
public record struct CBulletMoveSatelliteDeflection(float DistanceAddition);

/// <param name="GoIndex">Pool index of the monster in the middle.</param>
public record struct CBulletMoveSatelliteEnemy(float AngleSpeed, float Radius, int GoIndex);
public record struct CBulletMoveSatelliteEnemyParam(float CurrentAngle, Vector3 CurrentPos);
public record struct CBulletMoveSatelliteEnemyDeflection(bool Expend, bool Shrink, float ExpendRadius, float ShrinkRadius, float RadiusAddition);
public record struct CBulletMoveSatelliteEnemyDeflectionParam(float RadiusAddition, bool IsPositive);

public record struct CBulletMoveFlyBack(Vector3 Direction, float Acceleration);
public record struct CBulletMoveFlyBackParam(float Value);

/// <param name="IsActive">On its way home.</param>
/// <param name="GoIndex">Pool index of who fired it.</param>
public record struct CBulletMoveStraightFlyBack(bool IsActive, int GoIndex, float Speed);

public record struct CBulletMoveFollowPlayer(float MoveSpeed);
public record struct CBulletMoveWithPlayerPos(Vector3 OffsetValue);

/// <param name="TotalAngle">How far it can still turn.</param>
public record struct CBulletMoveTrackPlayer(float Speed, float IgnoreTrackDuration, float LimitAngle, float TotalAngle, Vector3 CurrentDirection);

public record struct CBulletMoveWhistleArrow(float AngleSpeed, float MoveSpeed);

/// <param name="TargetId">Pool index of whom it chases; 0 for nobody.</param>
public record struct CBulletMoveWhistleArrowParam(int TargetId, float CurrentAngle, float MaxHitTime);

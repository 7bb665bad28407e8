/*
 * Carries the start values of a flight from the launching code to EntityFactory.CreateBullet, with
 * one record struct for each kind of path. The empty interface lets them share a type, so a
 * receiver tells them apart by a type test, as Weapon_Common does. Seen through the interface, a
 * value is a boxed copy.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>How a bullet is sent on its way.</summary>
public interface IBulletTypeParam;

public record struct BulletParam_Straight(Vector3 Direction) : IBulletTypeParam;
public record struct BulletParam_StraightFlyBack(Vector3 Direction, int ReflectCount, int GoIndex) : IBulletTypeParam;
public record struct BulletParam_FlyBack(Vector3 Direction, float Acceleration) : IBulletTypeParam;
/// <summary>
/// Weapon_Common creates such a bullet at Position itself, not at the place of the volley.
/// </summary>
public record struct BulletParam_Const(Vector3 Position) : IBulletTypeParam;
/// <summary>
/// Has no values to carry; its type alone says what is wanted.
/// </summary>
public record struct BulletParam_OffsetWithPlayer : IBulletTypeParam;
public record struct BulletParam_FollowPlayer : IBulletTypeParam;
public record struct BulletParam_Satellite(float Distance, float CurrentAngle, float DistanceAddition, bool IsPlayerPos, Vector3 StartPos) : IBulletTypeParam;
public record struct BulletParam_EnemySatellite(float Radius, float AngleSpeed, float CurrentAngle, int GoIndex) : IBulletTypeParam;

/// <summary>With an orbit that grows and shrinks.</summary>
public record struct BulletParam_EnemySatelliteAddtion(
    float Radius, float AngleSpeed, float CurrentAngle, int GoIndex, bool Expend, bool Shrink, float TriggerExpendRadius, float TriggerShrinkRadius,
    float RadiusAddition) : IBulletTypeParam;

public record struct BulletParam_Parabola(float Angle, float Gravity) : IBulletTypeParam;
public record struct BulletParam_Bezier(Vector3 Target, Vector3 Middle) : IBulletTypeParam;
public record struct BulletParam_Sin(float ZScale, float XScale, Vector3 Direction) : IBulletTypeParam;
public record struct BulletParam_Arc(Vector3 Direction, float Angle) : IBulletTypeParam;
public record struct BulletParam_WhistleArrow(float AngleSpeed) : IBulletTypeParam;
public record struct BulletParam_Deflection(float AngleSpeed, float AngleSpeedReduce, float CurrentAngle) : IBulletTypeParam;
public record struct BulletParam_TrackPlayer(float IgnoreTrackDuration, float LimitAngle, float TotalAngle, Vector3 StartDirection) : IBulletTypeParam;
/// <summary>
/// Weapon_BaseballBat gives the direction of the sweep by the sign of AngleSpeed: positive when the
/// hero faces right, negative to the left. MaxAngle gets no sign there.
/// </summary>
public record struct BulletParam_Sector(float StartAngle, float MaxAngle, float AngleSpeed) : IBulletTypeParam;

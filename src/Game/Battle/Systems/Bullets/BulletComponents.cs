using System.Numerics;

namespace Brimwold;

/// <summary>Where a bullet is and how it is shown.</summary>
/// <param name="Angle">Degrees from the top of the screen to the right.</param>
/// <param name="BulletIndex">Place of its picture in the <see cref="BulletManager"/>; −1 when it has none.</param>
public record struct CBulletTransformData(Vector3 Position, float Angle, float Scale, int BulletIndex);

/// <summary>Where a bullet is going in this frame.</summary>
/// <param name="Correct">Something has sent it elsewhere: to <paramref name="CorrectPos"/>.</param>
public record struct CBulletMoveData(bool Correct, Vector3 NextPos, Vector3 CorrectPos)
{
    public readonly Vector3 GetPos => Correct ? CorrectPos : NextPos;
}

/// <summary>What a bullet is worth; never changed after it was made.</summary>
/// <param name="CollisionDestroyType">Bullets of both sides that share a bit destroy each other.</param>
public record struct CBulletPropertyData(
    WeaponStats WeaponStats, BulletStats BulletStats, bool IgnoreMass, int CollisionDestroyType, int FxHitId, int HitColorType, int HitSoundId,
    EnumCritUnified CritUnifiedValue, int FxDestroyId, bool DestroyCreateBullet);

/// <param name="ShapeType">0 circle, 1 rectangle, 2 the whole picture, 3 sector.</param>
/// <param name="SectorMarkAngle">Where the sector begins.</param>
public record struct CBulletShapeData(
    int ShapeType, float CubeWidth, float CubeHeight, float CubeAngle, float CircleRadius, float SectorMarkAngle, float SectorRadian);

/// <summary>How many it can still go through.</summary>
public record struct CBulletHitThrough(int Value);

/// <param name="EntityId">Who fired it.</param>
public record struct CBulletHero(int EntityId);

/// <inheritdoc cref="CBulletHero"/>
public record struct CBulletEnemy(int EntityId);

public struct CBulletNoCollision;
public struct CBulletRotateByMoveDirection;

/// <summary>Turns by so many degrees a second.</summary>
public record struct CAutoRotate(float Speed, float Angle);

/// <summary>The next hits do more harm.</summary>
public record struct CBulletThroughAdditionDamage(float ApRate, int Count);

public record struct CBulletDebuffDeceleration_ForceField(float Time, float Rate);
public record struct CBulletDebuffDeceleration_Bleed(float Time, float Rate);
public record struct CBulletDebuffDeceleration_Pendant(float Time, float Rate);
public record struct CBulletDebuffBleed(float During, float Interval, float Ap);

/// <summary>Bounces off whom it hits.</summary>
public record struct CBulletReflectEnemy(bool ChangeRotate);

public struct CBulletReflectScreen;
public struct CBulletReflectWalkableArea;

/// <summary>The sides at which it bounced last, so that it does not bounce there twice in a row.</summary>
/// <param name="LastRefXAxis">4 left, 8 right.</param>
/// <param name="LastRefYAxis">1 top, 2 bottom.</param>
public record struct CBulletReflectRectangle(int LastRefXAxis, int LastRefYAxis);

/// <param name="Counter">Seconds until it can bounce off a wall again.</param>
public record struct CBulletReflectBarrier(float Counter);

/// <summary>Bounces that are left.</summary>
public record struct CBulletReflectCounter(int Value);

public record struct CBulletScaleIn(float Time);
public record struct CBulletScaleOut(float Time);
public record struct CBreathe(float MaxScale, float MinScale, float Speed, float HyperventilateTime);
public record struct CBreatheParam(bool IsBreatheIn, float Timer);
public record struct CBulletExpand(
    float RootScale, float StartScale, float TargetScale, float ExpandSpeed, float CubeWidth, float CubeHeight, float CircleRadius);
public record struct CBulletExpandParam(float CurrentScale);

/// <summary>Ends with its <see cref="CInterval"/>.</summary>
public struct CBulletTimeDispose;

public record struct CBulletDistanceDispose(float SurplusDistance);

/// <summary>Goes when that weapon is taken away.</summary>
public record struct CBulletDestroyWithWeaponId(int WeaponId);

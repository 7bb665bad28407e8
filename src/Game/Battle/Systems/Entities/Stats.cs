namespace Brimwold;

/// <summary>What an entity is worth in battle.</summary>
public record struct EntityStats(int EntityId, int WaveId, float Ap, long MaxHp, float ShapeRadius, float ShapeRate, float MoveSpeed, float Mass);

/// <param name="Cd">Seconds to reload.</param>
/// <param name="Trajectory">Shots in its clip.</param>
public record struct WeaponStats(int EntityId, int WaveId, int WeaponId, float Cd, int Trajectory);

public record struct BulletStats(
    int EntityId, int WeaponId, int BulletId, int WaveId, float Ap, int ShapeType, float ShapeRadius, float ShapeWidth, float ShapeHeight,
    float ShapeRadian, float ShapeRate, float Speed, float SpeedRate, float LifeDistance, float LifeTime, int HitStrength, int LifeDurability,
    float HitInterval);

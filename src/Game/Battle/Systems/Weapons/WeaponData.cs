using System.Numerics;

namespace Brimwold;

/// <summary>A weapon that a monster uses when it likes.</summary>
public sealed class WeaponData(int weaponId, in EntityStats owner)
{
    public WeaponRow Row { get; } = CsvAssistant.GetWeaponCsv().GetRowByKey(weaponId) ?? throw new InvalidOperationException($"There is no weapon {weaponId}.");
    public WeaponStats Stats { get; } = BattleUnitRegistry.BuildUnitWeaponStats(owner.WaveId, owner.EntityId, weaponId);

    /// <summary>How near to one of its bullets the hero's feet may not come: it hurts whatever of him it touches.</summary>
    public float Reach => Bullet.ShapeRadius + BattleManager.PlayerState!.GetColliderRadius();

    /// <summary>Units a second.</summary>
    public float Speed => Bullet.Speed;

    BulletStats Bullet => AttributeSet.BuildBulletStats(Stats, Row.BulletID);

    /// <summary>One bullet, straight ahead.</summary>
    public void Shoot(Vector3 from, Vector3 direction) => Shoot(from, new BulletParam_Straight(direction));

    /// <param name="path">Null for one that stays where it is.</param>
    public void Shoot(Vector3 from, IBulletTypeParam? path) => EntityFactory.CreateBullet(Row.BulletID, Stats, from, false, path, Row.ID);

    /// <summary>Several at once.</summary>
    /// <param name="middle">Where the middle of the fan flies.</param>
    /// <param name="spread">Degrees between two of them.</param>
    public void ShootFan(Vector3 from, Vector3 middle, int count, float spread)
    {
        for (int i = 0; i < count; i++) Shoot(from, EcsMath.GetRotatePos(middle, default, (i - (count - 1) / 2f) * spread));
    }

    /// <summary>In all directions, turned by chance.</summary>
    public void ShootRing(Vector3 from, int count) => ShootFan(from, EcsMath.GetDirection(Rand.Float(0, 360)), count, 360f / count);
}

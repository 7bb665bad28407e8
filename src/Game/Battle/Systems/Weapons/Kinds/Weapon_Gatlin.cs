using System.Numerics;

namespace Brimwold;

/// <summary>One shot after the other, from anywhere between its barrels.</summary>
public sealed class Weapon_Gatlin : WeaponBase
{
    protected override void Fire(int trajectory)
    {
        var hero = BattleManager.PlayerState!;
        float side = Rand.Unit(), spread = WeaponConfig.Params.GetFloat("AngularSpacing");
        var place = Vector3.Lerp(hero.FirePoint1, hero.FirePoint2, side) with { Y = hero.Position.Y };
        var direction = EcsMath.GetRotatePos(hero.AimDirection, default, float.Lerp(-spread, spread, side));
        EntityFactory.CreateBullet(BulletId, WeaponStatsGroup, place, true, new BulletParam_Straight(direction), 0, copyStats: true);
    }
}

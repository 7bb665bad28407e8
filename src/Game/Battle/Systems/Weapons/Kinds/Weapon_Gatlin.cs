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
        // Its row may let it aim by itself, whichever way he walks.
        var aim = Creator.GetLauncherParam(new(place, 1), 0) is BulletParam_Straight { Direction: var way } && way != default ? way : hero.AimDirection;
        var direction = EcsMath.GetRotatePos(aim, default, float.Lerp(-spread, spread, side));
        EntityFactory.CreateBullet(BulletId, WeaponStatsGroup, place, true, new BulletParam_Straight(direction), 0, copyStats: true);
    }
}

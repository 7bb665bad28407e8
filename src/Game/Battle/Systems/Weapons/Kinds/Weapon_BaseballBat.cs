using System.Numerics;

namespace Brimwold;

/// <summary>Sweeps everybody away in front of the hero, or all round him.</summary>
public sealed class Weapon_BaseballBat : WeaponBase
{
    const int Swing = 1077, RoundSwing = 1, GoldSwing = 2;

    /// <summary>The swing is drawn a little larger than what it hits.</summary>
    const float Margin = 1.1f;

    BulletStats _bullet;

    float MaxAngle => WeaponConfig.Params.GetFloat("MaxAngle");

    protected override void OnStatsChanged() => _bullet = GetBulletStats(BulletId);

    protected override void Fire(int trajectory)
    {
        var hero = BattleManager.PlayerState!;
        float side = hero.FacingRight ? 1 : -1, start = EcsMath.GetAngle(hero.AimDirection) - side * WeaponConfig.Params.GetFloat("RightOffsetAngle");
        EntityFactory.CreateBullet(
            BulletId, WeaponStatsGroup, hero.Position, true, new BulletParam_Sector(start, MaxAngle, side * _bullet.Speed), 0, copyStats: true);

        int effect = Swing + (MaxAngle > 180 ? RoundSwing : 0) + (WeaponConfig.Params?.ContainsKey("GoldFx") == true ? GoldSwing : 0);
        var fx = FxManager.Get(effect, hero.Position, GoManager.PlayerData!.Root, _bullet.ShapeRadius * Margin);
        // It is drawn from straight up to the right; to the left it is a mirror.
        fx.Node.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, start * (MathF.PI / 180));
        if (!hero.FacingRight) fx.Node.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI);
        fx.Play(MaxAngle / _bullet.Speed);
    }

}

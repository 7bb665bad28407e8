using System.Numerics;

namespace Brimwold;

/// <summary>Spare Head: spins on its way, and spits wherever it looks.</summary>
public sealed class MonoEntityController30027 : ReturningHead
{
    /// <summary>Degrees and shots of a second.</summary>
    const float Spin = 360, ShotPause = .3f;

    WeaponData _weapon = null!;
    float _angle, _wait = ShotPause;

    protected override string Flight => "Bullet_02";

    protected override void OnInit() => _weapon = GetWeaponData("WeaponId");

    /// <summary>The way does not matter to it.</summary>
    protected override void Look(Vector3 direction) { }

    protected override void OnFlying(float deltaTime)
    {
        _angle -= Spin * deltaTime;
        if (Figure != null) Figure.Node.GroundTurn = 90 - _angle;
        if ((_wait -= deltaTime) > 0) return;
        _wait += ShotPause;
        _weapon.Shoot(Place, EcsMath.GetDirection(_angle));
    }
}

namespace Brimwold;

/// <summary>Old Boiler: pours down a stream of single shots, or fans.</summary>
public sealed class MonoEntityController30036 : SlidingBoss
{
    const int Shots = 10;
    const float ShotPause = .35f;

    protected override void OnInit()
    {
        base.OnInit();
        var stream = GetWeaponData("WeaponId2");
        AddAttack(STATE_ATTACK_FAST, Shots, ShotPause, () => stream.Shoot(GetBulletCreatePosition(), Down));
    }
}

/*
 * Adds two attacks to what the base class sets up, each given as a state, a count, a pause and the
 * shot to repeat.
 */
namespace Brimwold;

/// <summary>Chandelier: pours down narrow fans, wide ones, or a wild spray.</summary>
public sealed class MonoEntityController30037 : SlidingBoss
{
    const int NarrowFans = 7, NarrowShots = 3, Drops = 20;
    const float NarrowSpread = 15, NarrowPause = .4f, DropSpread = 45, DropPause = .1f;

    protected override void OnInit()
    {
        base.OnInit();
        var (narrow, spray) = (GetWeaponData("WeaponId2"), GetWeaponData("WeaponId4"));
        AddAttack(STATE_ATTACK_FAST, NarrowFans, NarrowPause, () => narrow.ShootFan(GetBulletCreatePosition(), Down, NarrowShots, NarrowSpread));
        // Each drop draws its own angle, up to 45 degrees to either side of Down.
        AddAttack(STATE_ATTACK_RANDOM_FAST, Drops, DropPause, () => spray.Shoot(GetBulletCreatePosition(), EcsMath.GetRotatePos(Down, default, Rand.Float(-DropSpread, DropSpread))));
    }
}

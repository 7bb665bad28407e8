/*
 * Follows the hero for MoveTime and then draws one of three attacks with equal weight: slow rings,
 * faster-named rings with a longer pause, or a fan. All three end in the same resting state, which
 * leads back to following.
 */
namespace Brimwold;

/// <summary>Music Box: walks up to the hero, and then spits three turning rings or a fan.</summary>
public sealed class MonoEntityController30023 : MonoEntityControllerSpineBase
{
    const int STATE_FOLLOW = 1, STATE_FIRE1 = 2, STATE_FIRE2 = 3, STATE_FIRE3 = 4, STATE_FIRE_AFTER_WAIT = 5, Rings = 3, Ring = 12, FanShots = 5;
    const float SlowPause = .3f, FastPause = .4f, RestTime = 1.5f, RingSpread = 360f / Ring, FanSpread = 20;

    readonly WeightRandomCount _attacks = new(2);

    protected override int GetDefaultStateID() => STATE_FOLLOW;

    protected override void OnInit()
    {
        ShootFrom("mouth");
        foreach (int attack in (int[])[STATE_FIRE1, STATE_FIRE2, STATE_FIRE3]) _attacks.Add(attack, 10);
        CreateFollowState(STATE_FOLLOW, EntityConfig.ControllerParam.GetFloat("MoveTime"), _attacks.GetRandom);
        CreateRings(STATE_FIRE1, SlowPause, GetWeaponData("WeaponId1"));
        CreateRings(STATE_FIRE2, FastPause, GetWeaponData("WeaponId2"));
        var fan = GetWeaponData("WeaponId3");
        // Fires and leaves within the entry itself, so this state needs no update.
        CreateState(STATE_FIRE3, () =>
        {
            var (from, ahead) = Aim();
            fan.ShootFan(from, ahead, FanShots, FanSpread);
            ChangeState(STATE_FIRE_AFTER_WAIT);
        });
        CreatePause(STATE_FIRE_AFTER_WAIT, RestTime, STATE_FOLLOW);
    }

    /// <summary>Each ring flies through the gaps of the one before.</summary>
    void CreateRings(int state, float pause, WeaponData weapon)
    {
        // Each call has its own angle, so the two ring states do not disturb each other.
        float angle = 0;
        CreateBurstState(state, STATE_FIRE_AFTER_WAIT, Rings, pause, () =>
        {
            weapon.ShootFan(GetBulletCreatePosition(), EcsMath.GetDirection(angle), Ring, RingSpread);
            // Bullets are 360 / 12 = 30 degrees apart and each ring turns back by 30 / 3 = 10, so
            // a start of 90 gives rings at 90, 80 and 70, and no two share a line.
            angle -= RingSpread / Rings;
        }, () => angle = Rand.Float(0, 360));
    }
}

/*
 * Follows the hero for 3 to 5 seconds and then draws a charge, one big throw or a series of small
 * ones. All of them end in following again, and both kinds of throw go through Throw, which turns
 * to the hero for each shot.
 */
namespace Brimwold;

/// <summary>Luggage Loader: throws one big thing, many small ones, or rushes at the hero three times.</summary>
public sealed class MonoEntityController30048 : MonoEntityControllerSpineBase
{
    const int ACTION_FOLLOW = 1, ACTION_CHARGE = 2, ACTION_STORE1 = 3, ACTION_STORE2 = 4, ACTION_PRECHARGE = 6, STATE_FIRE_AFTER_WAIT = 7;

    /// <summary>In seconds.</summary>
    const float BigDelay = .8f, RestTime = 1, SmallPause = .3f;

    protected override int GetDefaultStateID() => ACTION_FOLLOW;

    protected override void OnInit()
    {
        var (big, small) = (GetWeaponData("WeaponId1"), GetWeaponData("WeaponId2"));
        ShootFrom("ShiTou");
        CreateFollowState(ACTION_FOLLOW, 3, static () => Rand.Int(0, 3) switch { 0 => ACTION_PRECHARGE, 1 => ACTION_STORE1, _ => ACTION_STORE2 }, mostSeconds: 5);
        // A burst with a count of 1, so the shot leaves 0.8 s after the animation begins.
        CreateBurstState(ACTION_STORE1, STATE_FIRE_AFTER_WAIT, 1, BigDelay, () => Throw(big), () => PlayAnimation("Skill01", false));
        CreatePause(STATE_FIRE_AFTER_WAIT, RestTime, ACTION_FOLLOW);
        // At least 1, since a burst with a count of 0 would end in its first update without a
        // throw.
        int throws = Math.Max(small.Row.Trajectory, 1);
        CreateBurstState(ACTION_STORE2, ACTION_FOLLOW, throws, SmallPause, () => Throw(small), () =>
        {
            PlayAnimation("Skill01_1", false);
            // Queues the rest behind the first, so that each throw has its own swing.
            for (int i = 1; i < throws; i++) AddAnimation("Skill01_1", false, 0);
        });
        CreateChargeStates(ACTION_PRECHARGE, ACTION_CHARGE, ACTION_FOLLOW, creepSpeed: .5f, "Skill02_1", "Skill02_2");
    }

    void Throw(WeaponData weapon)
    {
        FaceHero();
        var (from, ahead) = Aim();
        weapon.Shoot(from, ahead);
    }
}

/*
 * Follows the hero for FollowTime, then draws a fan or a call with equal weight, and goes back to
 * following after either.
 */
namespace Brimwold;

/// <summary>Madame Curler: follows the hero, spits a fan at him, or calls others.</summary>
public sealed class MonoEntityController30001 : MonoEntityControllerSpineBase
{
    const int STATE_IDLE = 0, STATE_FIRE = 1, STATE_CALL = 2, FireSound = 44, Bullets = 3;
    const float FollowTime = 2, CallTime = 2, Spread = 20;

    readonly WeightRandomCount _attacks = new(2);

    protected override int GetDefaultStateID() => STATE_IDLE;

    protected override void OnInit()
    {
        var weapon = GetWeaponData("WeaponId");
        ShootFrom("muzzle");
        _attacks.Add(STATE_FIRE, 10);
        _attacks.Add(STATE_CALL, 10);
        CreateFollowState(STATE_IDLE, FollowTime, _attacks.GetRandom, throws: true);
        CreateState(STATE_FIRE, () =>
        {
            FaceHero();
            QevGame.Sound?.PlayUI(FireSound, 1);
            var (from, ahead) = Aim();
            // Spread is the step between neighbours, so three bullets cover 40 degrees. All is
            // shot on entry, and the first update already leaves the state.
            weapon.ShootFan(from, ahead, Bullets, Spread);
        }, _ => ChangeState(STATE_IDLE));
        CreateCallState(STATE_CALL, CallTime, STATE_IDLE);
    }
}

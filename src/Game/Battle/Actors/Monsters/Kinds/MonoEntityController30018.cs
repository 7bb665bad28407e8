/*
 * Follows the hero for MoveTime, fires one of three patterns on entering STATE_FIRE, rests there
 * for RestTime and follows again.
 */
namespace Brimwold;

/// <summary>Ink Pot: walks up to the hero, and spits a fan, a star or a cross.</summary>
public sealed class MonoEntityController30018 : MonoEntityControllerSpineBase
{
    const int STATE_FOLLOW = 1, STATE_FIRE = 2;
    const float RestTime = 2, Spread = 25;

    protected override int GetDefaultStateID() => STATE_FOLLOW;

    protected override void OnInit()
    {
        var weapon = GetWeaponData("WeaponIndex");
        ShootFrom("mouth");
        CreateFollowState(STATE_FOLLOW, EntityConfig.ControllerParam.GetFloat("MoveTime"), static () => STATE_FIRE, throws: true);
        CreatePause(STATE_FIRE, RestTime, STATE_FOLLOW, () =>
        {
            int kind = Rand.Int(0, 3);
            var (from, ahead) = Aim();
            // Only the fan is aimed at him and takes its count from the row; the rings have a
            // fixed 6 or 4 bullets.
            if (kind == 0) weapon.ShootFan(from, ahead, weapon.Row.Trajectory, Spread);
            else weapon.ShootRing(from, kind == 1 ? 6 : 4);
        });
    }
}

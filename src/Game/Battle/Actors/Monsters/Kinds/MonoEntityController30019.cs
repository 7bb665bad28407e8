namespace Brimwold;

/// <summary>Mother Goosedown: walks up to the hero, spits two fans at him, and then calls others.</summary>
public sealed class MonoEntityController30019 : MonoEntityControllerSpineBase
{
    const int STATE_FOLLOW = 1, STATE_FIRE = 2, STATE_CALL = 3, Fans = 2;
    const float FireTime = .5f, CallTime = 1, Spread = 12;

    protected override int GetDefaultStateID() => STATE_FOLLOW;

    protected override void OnInit()
    {
        var weapon = GetWeaponData("WeaponIndex");
        ShootFrom("muzzle");
        int fired = 0;
        bool less = false;
        CreateFollowState(STATE_FOLLOW, EntityConfig.ControllerParam.GetFloat("MoveTime"), () => fired < Fans ? STATE_FIRE : STATE_CALL, throws: true);
        CreatePause(STATE_FIRE, FireTime, STATE_FOLLOW, () =>
        {
            fired++;
            var (from, ahead) = Aim();
            // Every other fan has a gap where the hero stands.
            weapon.ShootFan(from, ahead, weapon.Row.Trajectory - (less ? 1 : 0), Spread);
            less = !less;
        });
        CreateCallState(STATE_CALL, CallTime, STATE_FOLLOW, () => fired = 0);
    }
}

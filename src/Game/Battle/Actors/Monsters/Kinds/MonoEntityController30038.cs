namespace Brimwold;

/// <summary>Chalk Master: walks to some place, and throws four times from there.</summary>
public sealed class MonoEntityController30038 : ReturningShotBoss
{
    const int Throws = 4, Bounces = 2;
    const float WaitTime = .1f;

    protected override void OnInit()
    {
        ShootFrom("hand_front");
        CreateWait(WaitTime, STATE_MOVE);
        CreateRoamState(STATE_MOVE, STATE_ATTACK_FAST, SpeedRatio);
        CreateThrows(Throws, Bounces, GetWeaponData("WeaponId1"), GetWeaponData("WeaponId2"));
    }
}

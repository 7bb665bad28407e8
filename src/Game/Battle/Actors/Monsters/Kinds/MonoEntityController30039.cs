namespace Brimwold;

/// <summary>Tap Dancer: walks or mostly hops to a place nearby, and throws from there. Shots fly in all directions where it lands.</summary>
public sealed class MonoEntityController30039 : ReturningShotBoss
{
    const int STATE_JUMP = 8, STATE_CHOICE = 9, Throws = 1, Bounces = 2, Ring = 8, LeapCurve = 3;

    /// <summary>In seconds and units.</summary>
    const float WaitTime = .5f, HopTime = 1, HopHeight = 5, MarkSize = 1.5f;

    readonly WeightRandomCount _moves = new(4);

    protected override void OnInit()
    {
        ShootFrom("hand_front");
        _moves.Add(STATE_MOVE, 20);
        _moves.Add(STATE_JUMP, 80);
        var darts = GetWeaponData("WeaponId3");
        CreateWait(WaitTime, STATE_CHOICE);
        CreateState(STATE_CHOICE, () => ChangeState(_moves.GetRandom()));
        CreateRoamState(STATE_MOVE, STATE_ATTACK_FAST, SpeedRatio, near: true);
        CreateLeapState(STATE_JUMP, new(LeapCurve, HopTime, Height: HopHeight), () =>
        {
            var target = ChoosePlace(near: true);
            Mark(target, MarkSize, HopTime);
            return target;
        }, () =>
        {
            darts.ShootRing(Place, Ring);
            return STATE_ATTACK_FAST;
        });
        CreateThrows(Throws, Bounces, GetWeaponData("WeaponId1"), GetWeaponData("WeaponId2"));
    }
}

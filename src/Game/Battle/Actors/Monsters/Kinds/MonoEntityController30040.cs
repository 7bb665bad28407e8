/*
 * Waits briefly, walks to a place in the arena, and there draws between throws and a call with
 * equal weight. The call leads back to the walk.
 */
namespace Brimwold;

/// <summary>Matron Pill: walks to some place, and throws three times or calls others from there.</summary>
public sealed class MonoEntityController30040 : ReturningShotBoss
{
    const int STATE_CHOICE = 9, STATE_WAIT_FIRST = 10, STATE_CALL = 11, Throws = 3, Bounces = 1;
    const float FirstWaitTime = .5f, WaitTime = 2, CallTime = 1;

    readonly WeightRandomCount _actions = new(2);

    protected override int GetDefaultStateID() => STATE_WAIT_FIRST;

    protected override void OnInit()
    {
        ShootFrom("spoon");
        _actions.Add(STATE_ATTACK_FAST, 10);
        _actions.Add(STATE_CALL, 10);
        // The default state, so the first walk begins after 0.5 s and not after the usual 2 s.
        CreatePause(STATE_WAIT_FIRST, FirstWaitTime, STATE_MOVE);
        CreateWait(WaitTime, STATE_MOVE);
        CreateRoamState(STATE_MOVE, STATE_CHOICE, SpeedRatio);
        // Chooses on entry and has no update: a branch, not a pause.
        CreateState(STATE_CHOICE, () => ChangeState(_actions.GetRandom()));
        CreateThrows(Throws, Bounces, GetWeaponData("WeaponId1"));
        CreateCallState(STATE_CALL, CallTime, STATE_MOVE);
    }
}

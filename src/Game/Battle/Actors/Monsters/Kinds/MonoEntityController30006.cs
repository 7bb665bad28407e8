namespace Brimwold;

/// <summary>Runaway Tub: follows the hero, and then rushes at him three times.</summary>
public sealed class MonoEntityController30006 : MonoEntityControllerSpineBase
{
    const int ACTION_FOLLOW = 1, ACTION_CHARGE = 2, ACTION_IDLE = 3;

    protected override int GetDefaultStateID() => ACTION_FOLLOW;

    protected override void OnInit()
    {
        CreateFollowState(ACTION_FOLLOW, 3, static () => ACTION_IDLE, mostSeconds: 5);
        CreateChargeStates(ACTION_IDLE, ACTION_CHARGE, ACTION_FOLLOW, creepSpeed: .2f);
    }
}

namespace Brimwold;

/// <summary>Follows the hero, and then rushes at him three times.</summary>
public sealed class MonoEntityController30006 : MonoEntityControllerSpineBase
{
    const int ACTION_FOLLOW = 1, ACTION_CHARGE = 2, ACTION_IDLE = 3;

    protected override int GetDefaultStateID() => ACTION_FOLLOW;

    protected override void OnInit()
    {
        float followTime = 0;
        CreateState(ACTION_FOLLOW, () =>
        {
            followTime = Rand.Float(3, 5);
            PlayAnimation("Move", true);
        }, deltaTime =>
        {
            FollowHero(deltaTime);
            ChangeStateAfter(followTime, ACTION_IDLE);
        });
        CreateChargeStates(ACTION_IDLE, ACTION_CHARGE, ACTION_FOLLOW, creepSpeed: .2f);
    }
}

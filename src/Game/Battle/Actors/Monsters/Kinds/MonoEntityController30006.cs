namespace Brimwold;

/// <summary>Follows the hero, and then rushes at him three times. Each time it shows where.</summary>
public sealed class MonoEntityController30006 : MonoEntityControllerSpineBase
{
    const int ACTION_FOLLOW = 1, ACTION_CHARGE = 2, ACTION_IDLE = 3, Rushes = 3;
    const float RushTime = 1.3f, RushSpeed = 3, CreepSpeed = .2f;

    protected override int GetDefaultStateID() => ACTION_FOLLOW;

    protected override void OnInit()
    {
        float length = 0;
        int left = 0;
        CreateState(ACTION_FOLLOW, () =>
        {
            (length, left) = (Rand.Float(3, 5), Rushes);
            PlayAnimation("Move", true);
        }, deltaTime =>
        {
            FollowHero(deltaTime);
            ChangeStateAfter(length, ACTION_IDLE);
        });
        CreateState(ACTION_IDLE, () =>
        {
            length = Rand.Float(.5f, 1);
            ShowLane(EntityConfig.MoveSpeed * RushTime * RushSpeed, length);
        }, deltaTime =>
        {
            MoveToHero(deltaTime, CreepSpeed);
            AimRush();
            ChangeStateAfter(length, ACTION_CHARGE);
        });
        CreateState(ACTION_CHARGE, () =>
        {
            left--;
            BeginRush();
        }, deltaTime =>
        {
            Rush(deltaTime, RushSpeed);
            ChangeStateAfter(RushTime, left > 0 ? ACTION_IDLE : ACTION_FOLLOW);
        });
    }
}

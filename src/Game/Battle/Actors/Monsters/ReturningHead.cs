using System.Numerics;

namespace Brimwold;

/// <summary>Flies straight to where the hero was and on to the edge of the arena, and from there back to the neck.</summary>
public abstract class ReturningHead : ThrownHead
{
    const int ACTION_FORWARD = 1, ACTION_BACK = 2;

    protected abstract string Flight { get; }

    protected override void OnThrown(Vector3 direction)
    {
        GoData.NavAgent.Enabled = false;
        CreateState(ACTION_FORWARD, null, deltaTime =>
        {
            Node.Position += direction * (EntityStats.MoveSpeed * deltaTime);
            OnFlying(deltaTime);
            if (IsBeyondWall(Place)) ChangeState(ACTION_BACK);
        });
        CreateState(ACTION_BACK, null, deltaTime =>
        {
            OnFlying(deltaTime);
            FlyHome(deltaTime);
        });
        PlayAnimation(Flight, true);
        Look(direction);
        ChangeState(ACTION_FORWARD);
    }

    protected virtual void OnFlying(float deltaTime) { }
}

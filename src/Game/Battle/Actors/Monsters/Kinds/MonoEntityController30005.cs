using System.Numerics;

namespace Brimwold;

/// <summary>The King's Head: flies out, hunts the hero for a while, and flies back.</summary>
public sealed class MonoEntityController30005 : ThrownHead
{
    const int ACTION_ROOT = 0, ACTION_FOLLOW = 1, ACTION_BACK = 2;

    /// <summary>In seconds; and how much faster it is at first.</summary>
    const float OutTime = .83f, HuntTime = 5, Boost = 10;

    /// <summary>It bites from beside him, where it is seen, and not from behind his back.</summary>
    const float BiteDistance = 1;

    protected override void OnThrown(Vector3 direction)
    {
        CreateState(ACTION_ROOT, null, deltaTime =>
        {
            Translate(direction * ((EntityStats.MoveSpeed + Boost * (1 - StateTime / OutTime)) * deltaTime));
            ChangeStateAfter(OutTime, ACTION_FOLLOW);
        });
        CreateState(ACTION_FOLLOW, null, deltaTime =>
        {
            var way = DirectionTo(HeroPlace);
            Look(way);
            if (Vector3.Distance(HeroPlace, Place) > BiteDistance) Translate(way * (EntityStats.MoveSpeed * deltaTime));
            ChangeStateAfter(HuntTime, ACTION_BACK);
        });
        CreateState(ACTION_BACK, () =>
        {
            King.OnHeadReturns();
            GoData.NavAgent.Enabled = false;
        }, FlyHome);
        PlayAnimation("Bullet_02", true);
        Look(direction);
        ChangeState(ACTION_ROOT);
    }
}

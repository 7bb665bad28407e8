/*
 * Follows the hero for MoveTime, announces its summons at marked places, lets them come after
 * CallWaitTime, and follows again. The two states share callsLeft and summons, which live on as
 * captured locals of OnInit.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Laundry Basket: follows the hero, and calls others to its side now and then.</summary>
public sealed class MonoEntityController10002 : MonoEntityControllerSpineBase
{
    const int STATE_FOLLOW = 1, STATE_CALL = 3;
    const float CallWaitTime = 1;

    protected override int GetDefaultStateID() => STATE_FOLLOW;

    protected override void OnInit()
    {
        var param = EntityConfig.ControllerParam;
        var summons = new Summons(param.GetInt("CallId"));
        // The first one is free.
        int count = param.GetInt("CallCount"), callsLeft = param.GetInt("CallTimes") + 1;
        float moveTime = param.GetFloat("MoveTime"), range = param.GetFloat("CallRange");
        PlayAnimation("Move", true);
        CreateState(STATE_FOLLOW, null, deltaTime =>
        {
            FollowHero(deltaTime);
            // A CallTimes of 2 starts the count at 3; after the third call it only follows.
            if (callsLeft == 0) return;
            WindUp(moveTime - StateTime);
            ChangeStateAfter(moveTime, STATE_CALL);
        });
        CreateState(STATE_CALL, () =>
        {
            callsLeft--;
            // Each place is drawn from a square around it, up to range away on either axis. The
            // marks last as long as the wait before Come.
            summons.Announce(count, () => Place + new Vector3(Rand.Float(-range, range), 0, Rand.Float(-range, range)), place => Mark(place, 1, CallWaitTime));
        }, _ =>
        {
            WindUp(CallWaitTime - StateTime);
            if (StateTime < CallWaitTime) return;
            summons.Come();
            ChangeState(STATE_FOLLOW);
        });
    }
}

using System.Numerics;

namespace Brimwold;

/// <summary>Follows the hero, and calls others to its side now and then.</summary>
public sealed class MonoEntityController10002 : MonoEntityControllerSpineBase
{
    const int STATE_FOLLOW = 1, STATE_CALL = 3;
    const float CallWaitTime = 1;

    Summons _summons = null!;
    float _timer, _range, _moveTime;
    int _count, _callsLeft;

    protected override int GetDefaultStateID() => STATE_FOLLOW;

    protected override void OnInit()
    {
        var param = EntityConfig.ControllerParam;
        _summons = new(param.GetInt("CallId"));
        // The first one is free.
        (_count, _callsLeft) = (param.GetInt("CallCount"), param.GetInt("CallTimes") + 1);
        (_moveTime, _range) = (param.GetFloat("MoveTime"), param.GetFloat("CallRange"));
        PlayAnimation("Move", true);
        CreateState(STATE_FOLLOW, () => _timer = 0, Follow);
        CreateState(STATE_CALL, EnterCall, Call);
    }

    void Follow(float deltaTime)
    {
        FaceAlong(MoveToHero(deltaTime));
        if ((_timer += deltaTime) > _moveTime && _callsLeft > 0) ChangeState(STATE_CALL);
    }

    void EnterCall()
    {
        _timer = 0;
        _callsLeft--;
        _summons.Announce(_count, CallWaitTime, () => Place + new Vector3(Rand.Float(-_range, _range), 0, Rand.Float(-_range, _range)));
    }

    void Call(float deltaTime)
    {
        if ((_timer += deltaTime) <= CallWaitTime) return;
        _summons.Come();
        ChangeState(STATE_FOLLOW);
    }
}

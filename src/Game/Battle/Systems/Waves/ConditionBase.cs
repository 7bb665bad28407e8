using System.Numerics;

namespace Brimwold;

/// <summary>Wins a mission before its waves are over.</summary>
public abstract class ConditionBase(Action finish)
{
    public abstract void Init();
    public abstract void DeInit();

    protected void Meet()
    {
        DeInit();
        finish();
    }
}

/// <summary>One certain enemy falls.</summary>
sealed class Condition_KillId(int entityId, Action finish) : ConditionBase(finish)
{
    public override void Init() => BattleManager.OnEntityDead += OnDead;
    public override void DeInit() => BattleManager.OnEntityDead -= OnDead;

    void OnDead(int id, int index, Vector3 place)
    {
        if (id == entityId) Meet();
    }
}

/// <summary>So many fall.</summary>
sealed class Condition_KillCount(int count, Action finish) : ConditionBase(finish)
{
    int _left = count;

    public override void Init() => BattleManager.OnEntityDead += OnDead;
    public override void DeInit() => BattleManager.OnEntityDead -= OnDead;

    void OnDead(int id, int index, Vector3 place)
    {
        if (--_left <= 0) Meet();
    }
}

/// <summary>The hero holds out for so many seconds, whatever the clock of the waves does.</summary>
sealed class Condition_AliveTime(float seconds, Action finish) : ConditionBase(finish)
{
    float _left = seconds;

    public override void Init() => UpdateManager.Instance.UpdateEvent += OnUpdate;
    public override void DeInit() => UpdateManager.Instance.UpdateEvent -= OnUpdate;

    void OnUpdate(float deltaTime)
    {
        if ((_left -= deltaTime) <= 0) Meet();
    }
}

using System.Numerics;
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>Wins a mission before its waves are over.</summary>
public abstract class ConditionBase(Action finish)
{
    public abstract void Init();
    public abstract void DeInit();

    /// <summary>Null for a mission that has none.</summary>
    public static ConditionBase? Create(JsonObject? goal, Action finish)
    {
        switch (goal.GetInt("Type", -1))
        {
            case 0: return null;
            case 1: return new Condition_KillId(goal.GetInt("KillId"), finish);
            case 2: return new Condition_AliveTime(goal.GetFloat("Time"), finish);
            case 3: return new Condition_KillCount(goal.GetInt("KillCount"), finish);
            case -1:
                GLog.LogError("Can't find condition type in mission config.");
                return null;
            case var type:
                GLog.LogError("Can't handle condition type - {0}, make sure type is right.", type);
                return null;
        }
    }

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

using Pellack.Framework.Game;

namespace Brimwold;

/// <summary>A monster that does one thing after the other: each is a state.</summary>
public abstract class MonoEntityControllerCommon : MonoEntityController
{
    readonly List<int> _weapons = [];
    internal StateMachine? _stateMachine;
    float _timeBefore;

    /// <summary>Motions that stop when it goes.</summary>
    protected SequencePool Sequences { get; } = new();

    /// <summary>Null for one that was taken off the field.</summary>
    protected int? CurrentState => _stateMachine?.CurrentStateName;

    /// <summary>Seconds since the current state began.</summary>
    protected float StateTime { get; private set; }

    /// <param name="onEnter">Once.</param>
    /// <param name="onUpdate">In each frame, with its seconds.</param>
    protected void CreateState(int stateName, Action? onEnter, Action<float>? onUpdate = null)
    {
        if (_stateMachine?.CreateState(stateName) is not { } state) return;
        state.OnEnterStateAction = () =>
        {
            StateTime = _timeBefore = 0;
            onEnter?.Invoke();
        };
        state.OnUpdateStateAction = onUpdate;
    }

    /// <summary>A state that lasts for a while.</summary>
    protected void CreatePause(int stateName, float seconds, int next, Action? onEnter = null) => CreateState(stateName, onEnter, _ => ChangeStateAfter(seconds, next));

    /// <summary>A pause that leads back to another state so many times in all, and then on.</summary>
    protected void CreateRepeat(int stateName, float seconds, int again, int times, int next, Action? onEnter = null)
    {
        int done = 0;
        CreateState(stateName, onEnter, _ =>
        {
            if (StateTime < seconds) return;
            done = (done + 1) % times;
            ChangeState(done == 0 ? next : again);
        });
    }

    protected void ChangeStateAfter(float seconds, int next)
    {
        if (StateTime >= seconds) ChangeState(next);
    }

    protected void ChangeState(int stateName) => _stateMachine?.ChangeState(stateName);

    /// <summary>True in one frame of each period of the current state.</summary>
    /// <param name="early">So much sooner the first time.</param>
    protected bool IsDue(float period, float early = 0) => MathF.Floor((StateTime + early) / period) > MathF.Floor((_timeBefore + early) / period);

    protected bool HasState(int stateName) => _stateMachine?.HasState(stateName) == true;
    protected void RemoveStates() => _stateMachine?.Clear();
    protected void RemoveStatesWithout(List<int> withoutList) => _stateMachine?.RemoveStatesWithout(withoutList);

    /// <summary>Its shots vanish when it dies.</summary>
    protected void AddDeathRemoveWeaponId(int id) => _weapons.Add(id);

    protected override void OnInitBefore() => _stateMachine = new();

    protected override void OnEntityDeadBefore()
    {
        if (EntityConfig.DeathSoundId > 0) QevGame.Sound?.PlayUI(EntityConfig.DeathSoundId, 1);
        WeaponManager.Instance.RemovedWeaponIds.AddRange(_weapons);
    }

    protected override void OnDeInit() => Sequences.Clear();

    /// <summary>Takes it off the field at once. Its entity dies, and its picture goes back to the pool.</summary>
    protected void Remove()
    {
        if (_stateMachine == null) return;
        _stateMachine.Clear();
        _stateMachine = null;
        Go2Ecs.DestroyEntityByGoIndex(GoData.Index);
        if (UseShaderManagerDeathCollect) GLog.LogError("{0}.Remove UseShaderManagerDeathCollect error, please set to false", GetType().Name);
        else StartRoutine(Return());
    }

    /// <summary>Its entity still dies in this frame, and must not take the next owner of the picture with it.</summary>
    IEnumerator<Wait> Return()
    {
        yield return Wait.EndOfFrame;
        GoData.ReturnToPool();
    }

    protected virtual void OnUpdate(float deltaTime) { }

    protected override void Update()
    {
        if (Time.Delta == 0) return;
        (_timeBefore, StateTime) = (StateTime, StateTime + Time.Delta);
        _stateMachine?.Update(Time.Delta);
        OnUpdate(Time.Delta);
    }
}

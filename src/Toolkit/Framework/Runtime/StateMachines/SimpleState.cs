/*
 * Hands each call of the controller on to the matching callback, and does nothing where that is
 * null.
 */
namespace Brimwold;

/// <summary>A state made of callbacks.</summary>
public sealed class SimpleState : IState<string>
{
    /// <summary>
    /// The controller reads it as the key when the state is registered, so it must be set before
    /// that and kept afterwards.
    /// </summary>
    public string StateName = "";
    public Action<string?>? OnEnterAction;
    public Action<string?>? OnExitAction;
    public Action? OnInitAction;
    public Action? OnDeInitAction;
    public Action<float>? OnUpdateAction;
    public Action<int, object?>? OnPushEventAction;

    /// <summary>Seconds since the state was entered.</summary>
    public float Timer { get; private set; }

    public string GetName() => StateName;
    public void Init() => OnInitAction?.Invoke();
    public void DeInit() => OnDeInitAction?.Invoke();
    public void Exit(string? nextStateName) => OnExitAction?.Invoke(nextStateName);
    public void Push(int eventId, object? args) => OnPushEventAction?.Invoke(eventId, args);

    public void Enter(string? lastStateName)
    {
        // Set back before the callback, so OnEnterAction reads 0 even when the state is entered
        // anew.
        Timer = 0;
        OnEnterAction?.Invoke(lastStateName);
    }

    public void OnUpdate(float deltaTime)
    {
        // Added first, so OnUpdateAction sees a time that includes this frame.
        Timer += deltaTime;
        OnUpdateAction?.Invoke(deltaTime);
    }
}

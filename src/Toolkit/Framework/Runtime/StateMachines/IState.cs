namespace Brimwold;

/// <summary>A state of a <see cref="StateController{T}"/>.</summary>
public interface IState<T>
{
    T GetName();
    void Init();
    void DeInit();
    void Enter(T? lastStateName);
    void Exit(T? nextStateName);
    void OnUpdate(float deltaTime);
    void Push(int eventId, object? args);
}

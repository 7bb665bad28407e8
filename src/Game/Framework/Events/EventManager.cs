namespace Brimwold;

/// <summary>Owns the event bus of the game, and delivers once a frame what waits on it.</summary>
public sealed class EventManager : SingleClass<EventManager>, IUpdate
{
    readonly EventDispatcher m_dispatcher = new(processRate: -1);

    public static EventDispatcher Dispatcher => Instance.m_dispatcher;

    public override void LateUpdate(float deltaTime) => m_dispatcher.Update();
}

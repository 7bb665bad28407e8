namespace Brimwold;

/// <summary>Owns the event bus of the game, and delivers once a frame what waits on it.</summary>
public sealed class EventManager : SingleClass<EventManager>, IUpdate
{
    readonly EventDispatcher _dispatcher = new(processRate: -1);

    public static EventDispatcher Dispatcher => Instance._dispatcher;

    public override void LateUpdate(float deltaTime) => _dispatcher.Update();
}

namespace Brimwold;

/// <summary>Delivers what waits on the event bus.</summary>
public sealed partial class EventManager : SingleClass<EventManager>, IUpdate
{
    public static EventDispatcher Dispatcher { get; } = new();
}

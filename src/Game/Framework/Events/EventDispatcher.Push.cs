using static Brimwold.EventValue;

namespace Brimwold;

// At once, within the call, or delayed until the frame's updates are over. For more arguments there is the event itself.
public sealed partial class EventDispatcher
{
    public void PushEvent(int eventID) => PushEvent(new Event(eventID), true);
    public void PushEventDelay(int eventID) => PushEvent(new Event(eventID), false);

    public void PushEvent<T0>(int eventID, T0 arg0) => PushEvent(new Event(eventID, Of(arg0)), true);
    public void PushEventDelay<T0>(int eventID, T0 arg0) => PushEvent(new Event(eventID, Of(arg0)), false);

    public void PushEvent<T0, T1>(int eventID, T0 arg0, T1 arg1) => PushEvent(new Event(eventID, Of(arg0), Of(arg1)), true);

    public void PushEvent<T0, T1, T2>(int eventID, T0 arg0, T1 arg1, T2 arg2) =>
        PushEvent(new Event(eventID, Of(arg0), Of(arg1), Of(arg2)), true);
}

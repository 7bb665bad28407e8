namespace Brimwold;

/// <summary>
/// The event bus: whoever pushes an event and whoever receives it know nothing of each other but the number of the event, one of
/// <see cref="EventType"/>. Everything happens on the main thread.
/// </summary>
/// <param name="processRate">Most waiting events that one update delivers; a negative number means all.</param>
public sealed partial class EventDispatcher(int processRate)
{
    public delegate void EventDelegate(Event evt);

    readonly Dictionary<int, Receivers> _receivers = [];
    readonly Queue<Event> _eventQueue = [];

    /// <summary>Called after those that are there already; a second time changes nothing.</summary>
    public void AddReceiver(int eventID, EventDelegate callback)
    {
        if (!_receivers.TryGetValue(eventID, out var receivers)) _receivers.Add(eventID, receivers = []);
        if (!receivers.Contains(callback)) receivers.Add(callback);
    }

    /// <summary>From now on it is not called any more, not even for an event that is just being delivered.</summary>
    public void RemoveReceiver(int eventID, EventDelegate callback)
    {
        if (!_receivers.TryGetValue(eventID, out var receivers)) return;
        int i = receivers.IndexOf(callback);
        if (i < 0) return;
        if (receivers.Deliveries == 0) receivers.RemoveAt(i);
        else receivers[i] = null;
    }

    // For a window that hears several events: it keeps them in a list.
    public void AddReceivers(IEnumerable<(int Id, EventDelegate Receiver)> receivers)
    {
        foreach (var (id, receiver) in receivers) AddReceiver(id, receiver);
    }

    public void RemoveReceivers(IEnumerable<(int Id, EventDelegate Receiver)> receivers)
    {
        foreach (var (id, receiver) in receivers) RemoveReceiver(id, receiver);
    }

    /// <param name="immediately">Within this call; otherwise it waits for the next update.</param>
    public void PushEvent(Event evt, bool immediately)
    {
        if (immediately) ProcessEvent(evt);
        else _eventQueue.Enqueue(evt);
    }

    /// <summary>Delivers what waits, also what the receivers add meanwhile.</summary>
    public void Update()
    {
        for (int left = processRate; left != 0 && _eventQueue.TryDequeue(out var evt); left--) ProcessEvent(evt);
    }

    void ProcessEvent(Event evt)
    {
        if (!_receivers.TryGetValue(evt.eventID, out var receivers)) return;
        receivers.Deliveries++;
        for (int i = 0, count = receivers.Count; i < count; i++)
        {
            // Who is added now has his turn as well, unless the last one adds him.
            count = receivers.Count;
            try { receivers[i]?.Invoke(evt); }
            catch (Exception e) { Log.Exception(e); }
        }
        if (--receivers.Deliveries == 0) receivers.RemoveAll(static r => r == null);
    }

    /// <summary>Those of one event in the order in which they came. Who leaves during a delivery leaves a gap until its end.</summary>
    sealed class Receivers : List<EventDelegate?>
    {
        public int Deliveries;
    }
}

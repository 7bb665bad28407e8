namespace Brimwold;

/// <summary>The way to the platform's services and back: each is called by its name and answers later by an event.</summary>
public abstract class SdkRelayBridge
{
    const string DeviceIdKey = "qrn_DeviceId";

    internal readonly Dictionary<string, List<(Action<int, string> Action, SdkRelayDefine.CallBackType Type)>> _receivers = [];

    /// <summary>Who hears the events of this name. One who waits for one answer takes the place of all who were there before.</summary>
    /// <returns>False when he hears them already.</returns>
    public bool AddInterestEvent(string eventName, Action<int, string> action, SdkRelayDefine.CallBackType type = SdkRelayDefine.CallBackType.OneTime)
    {
        if (!_receivers.TryGetValue(eventName, out var receivers)) _receivers.Add(eventName, receivers = []);
        if (type == SdkRelayDefine.CallBackType.OneTime) receivers.Clear();
        if (receivers.Exists(receiver => receiver.Action == action)) return false;
        receivers.Add((action, type));
        return true;
    }

    /// <summary>Of this device; stays the same when its system gives it another one.</summary>
    public string GetDeviceId()
    {
        string id = Prefs.GetText(DeviceIdKey);
        if (id == "") Prefs.SetText(DeviceIdKey, id = Device.Id is "" ? $"{Guid.NewGuid()}" : Device.Id);
        return id;
    }

    /// <returns>0 when the service begins.</returns>
    public abstract int CallFunction(string functionName, string jsonStrMsg);
    public abstract string GetString(string name);
    public abstract int GetInt(string name);
    public abstract bool GetBool(string name);

    /// <summary>Answers in the next frame. For any thread.</summary>
    protected internal void Answer(string eventName, int code, string msg = "") => App.Post(() => FireEvent(eventName, code, msg));

    void FireEvent(string eventName, int code, string msg)
    {
        if (!_receivers.TryGetValue(eventName, out var receivers)) return;
        foreach (var receiver in receivers.ToArray())
        {
            if (receiver.Type == SdkRelayDefine.CallBackType.OneTime) receivers.Remove(receiver);
            // One of them may be waiting for a payment, whatever the others do.
            Guard.Call(() => receiver.Action(code, msg));
        }
    }
}

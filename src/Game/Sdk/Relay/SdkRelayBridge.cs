using CallBackType = Brimwold.SdkRelayDefine.CallBackType;

namespace Brimwold;

/// <summary>The way to the platform's services and back: each is called by its name and answers later by an event.</summary>
public abstract class SdkRelayBridge
{
    const string DeviceIdKey = "qrn_DeviceId";

    readonly Dictionary<string, List<(Action<int, string> Call, CallBackType Type)>> _receivers = [];

    /// <summary>A receiver for one time takes the place of all that were there.</summary>
    /// <returns>False when it is there already.</returns>
    public bool AddInterestEvent(string eventName, Action<int, string> action, CallBackType actionType)
    {
        if (!_receivers.TryGetValue(eventName, out var receivers)) _receivers.Add(eventName, receivers = []);
        if (actionType == CallBackType.OneTime) receivers.Clear();
        if (receivers.Exists(receiver => receiver.Call == action)) return false;
        receivers.Add((action, actionType));
        return true;
    }

    public bool RemoveEventAction(string eventName, Action<int, string> action) =>
        _receivers.TryGetValue(eventName, out var receivers) && receivers.RemoveAll(receiver => receiver.Call == action) > 0;

    public bool RemoveInterestEvent(string eventName) => _receivers.Remove(eventName);

    /// <summary>Of this device; stays the same when its system gives it another one.</summary>
    public string GetDeviceId()
    {
        string id = Prefs.GetText(DeviceIdKey);
        if (id == "") Prefs.SetText(DeviceIdKey, id = Device.Id);
        return id;
    }

    /// <returns>0 when the service begins.</returns>
    public abstract int CallFunction(string functionName, string jsonStrMsg);
    public abstract string GetString(string name);
    public abstract int GetInt(string name);
    public abstract bool GetBool(string name);

    /// <summary>Answers in the next frame. For any thread.</summary>
    protected void Answer(string eventName, int code, string msg = "") => App.Post(() => FireEvent(eventName, code, msg));

    void FireEvent(string eventName, int code, string msg)
    {
        if (!_receivers.TryGetValue(eventName, out var receivers)) return;
        var called = receivers.ToArray();
        receivers.RemoveAll(receiver => receiver.Type == CallBackType.OneTime);
        foreach (var (call, _) in called) Guard.Call(() => call(code, msg));
    }
}

namespace Brimwold;

/// <summary>The way to the platform's services and back: each is called by its name and answers later by an event.</summary>
public abstract class SdkRelayBridge
{
    const string DeviceIdKey = "qrn_DeviceId";

    readonly Dictionary<string, Action<int, string>> _receivers = [];

    /// <summary>Who hears the next event of this name. He takes the place of whoever was to hear it before.</summary>
    public void AddInterestEvent(string eventName, Action<int, string> action) => _receivers[eventName] = action;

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
    protected void Answer(string eventName, int code, string msg = "") => App.Post(() =>
    {
        if (_receivers.Remove(eventName, out var receiver)) receiver(code, msg);
    });
}

namespace Brimwold;

// What developers switch.
public sealed partial class PlayerPrefsManager
{
    const long DebugBit = 2;

    readonly EncryptedLongPref _systemMask = new("Key_SystemMask");
    readonly PrefsBool _debugSwitch = new("Key_DebugSwitch"), _ifShowBlockDebug = new("Key_IfShowBlockDebug"), _ifShowAimDebug = new("Key_IfShowAimDebug");
    readonly PrefsString _debugNetwork = new("Key_DebugNetwork"), _debugMailUrl = new("Key_DebugMailUrl"), _debugDeviceId = new("Key_DebugDeviceId");

    /// <summary>What the server allows the account. Who was once a developer on this device stays one.</summary>
    public void SetSystemMask(long mask)
    {
        _systemMask.SetValue(mask).Save();
        if ((mask & DebugBit) != 0) _debugSwitch.SetValue(true);
    }

    /// <summary>Other addresses of the servers; empty when there are none.</summary>
    public string GetDebugNetwork() => _debugNetwork.Value;
    public void SetDebugNetwork(string address) => _debugNetwork.SetValue(address);
    public string GetDebugMailUrl() => _debugMailUrl.Value;
    public void SetDebugMailUrl(string address) => _debugMailUrl.SetValue(address);

    /// <summary>False when the device goes by its own id.</summary>
    public bool TryGetDebugDeviceId(out string id) => (id = _debugDeviceId.Value) != "";
    public void SetDebugDeviceId(string id) => _debugDeviceId.SetValue(id);
    public void ClearDebugDeviceId() => SetDebugDeviceId("");

    public bool GetIfShowBlockDebug() => _ifShowBlockDebug.Value;
    public void SetIfShowBlockDebug(bool show) => _ifShowBlockDebug.SetValue(show);
    public bool GetIfShowAimDebug() => _ifShowAimDebug.Value;
    public void SetIfShowAimDebug(bool show) => _ifShowAimDebug.SetValue(show);
}

namespace Brimwold;

/// <summary>The number under which another platform knows the device; the bridge of the services reads it.</summary>
public static class DeviceIDManager
{
    const string KEY_DEVICEID = "qrn_DeviceId";

    public static void SetDeviceId(string deviceId) => Prefs.SetText(KEY_DEVICEID, deviceId);
}

/// <summary>The chat app, where it can be on the same device.</summary>
public static class WeChatAPI
{
    public static bool IsInstalledWeChat => false;
}

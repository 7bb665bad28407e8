namespace Brimwold;

/// <summary>What the game asks about the platform and the device.</summary>
public static partial class PlatformHelper
{
    const int LowMemory = 2200, MediumMemory = 4400, HighMemory = 10001;

    public static StandalonePlatform Platform { get; } = new();

    public static string GetAppVersionName() => Platform.GetAppVersionName();
    public static int GetAppVersionCode() => Platform.GetAppVersionCode();
    public static EnumPlatformType GetPlatformType() => Platform.GetCurrentPlatform();

    /// <summary>Of this device, or the one that a developer has put in its place.</summary>
    public static string GetUUID() => PlayerPrefsManager.Instance.TryGetDebugDeviceId(out string id) ? id : Device.Id;

    public static string GetPlatformID() => $"{Environment.OSVersion.Platform}";
    public static string GetDeviceModel() => Device.Model;
    public static string GetOperationSystem() => Device.SystemName;
    public static string GetGraphicsDeviceName() => "OpenGL";

    public static int GetSystemMemorySize() => Device.MemoryMegabytes;
    public static bool GetFlagShip() => GetSystemMemorySize() >= HighMemory;
    public static bool GetLowPhone() => GetSystemMemorySize() < MediumMemory;
    public static bool GetQualityLow() => GetSystemMemorySize() < LowMemory;
    public static bool IsSetToFrame30() => GetLowPhone();
}

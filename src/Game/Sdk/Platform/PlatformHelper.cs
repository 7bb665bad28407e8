namespace Brimwold;

/// <summary>What the game asks about the platform and the device.</summary>
public static class PlatformHelper
{
    const int LowMemory = 2200, MediumMemory = 4400, HighMemory = 10001;
    const float BottomHeight = 50;

    /// <summary>Of this run; the makers' own channel unless somebody says otherwise.</summary>
    public static StandalonePlatform Platform
    {
        get => OnePerRun<Current>.Instance.Platform;
        set => OnePerRun<Current>.Instance.Platform = value;
    }

    public static string GetAppVersionName() => Platform.GetAppVersionName();
    public static int GetAppVersionCode() => Platform.GetAppVersionCode();
    public static EnumPlatformType GetPlatformType() => Platform.GetCurrentPlatform();

    /// <summary>The makers' own channels, not a store's.</summary>
    public static bool IsOffical() => GetPlatformType() is EnumPlatformType.CHANNEL_IOS or EnumPlatformType.CHANNEL_ANDROID_OFFICAL_1
        or EnumPlatformType.CHANNEL_ANDROID_OFFICAL_2 or EnumPlatformType.CHANNEL_ANDROID_OFFICAL_3 or EnumPlatformType.CHANNEL_OFFICAL;

    /// <summary>Of this device, or the one that a developer has put in its place.</summary>
    public static string GetUUID() => PlayerPrefsManager.Instance.TryGetDebugDeviceId(out string id) ? id : Platform.GetUUID();

    public static string GetPlatformID() => $"{Environment.OSVersion.Platform}";
    public static string GetDeviceModel() => Device.Model;
    public static string GetOperationSystem() => Device.SystemName;
    public static string GetGraphicsDeviceName() => "OpenGL";

    public static int GetSystemMemorySize() => Device.MemoryMegabytes;
    public static bool GetFlagShip() => GetSystemMemorySize() >= HighMemory;
    public static bool GetLowPhone() => GetSystemMemorySize() < MediumMemory;
    public static bool GetQualityLow() => GetSystemMemorySize() < LowMemory;
    public static bool IsSetToFrame30() => GetLowPhone();

    // What a notch and a rounded edge take from the screen.
    public static bool IsFringe() => Platform.IsFringe();
    public static float GetBottomHeight() => IsFringe() ? BottomHeight : 0;

    sealed class Current
    {
        public StandalonePlatform Platform { get; set; } = new AndroidOfficalPlatform();
    }
}

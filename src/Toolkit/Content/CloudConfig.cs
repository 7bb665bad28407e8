/*
 * Turns stored JSON into switches and keeps the stored text apart from the switches in use.
 * CloudConfigManager reads the text from the settings in InitCloudConfig, which has to run again
 * before newly stored text takes effect.
 */
using Quarn.Tool;

namespace Brimwold;

/// <summary>Switches for all players.</summary>
public sealed class CloudConfig
{
    /// <summary>
    /// Both are false in a new object, which is what empty or unreadable text leads to.
    /// </summary>
    public bool IfRateDialogEnable, IfGDPREnable;

    /// <summary>What nobody can read switches nothing on.</summary>
    public static CloudConfig FromJson(string? jsonStr)
    {
        if (string.IsNullOrEmpty(jsonStr)) return new();
        if (DataConvert.FromJsonNoLog<CloudConfig>(jsonStr) is { } config) return config;
        GLog.LogError("CloudConfig == Error : " + jsonStr);
        return new();
    }

    /// <summary>
    /// A null result becomes empty text, which FromJson reads as a config with both switches off.
    /// </summary>
    public string ToJson() => DataConvert.ToJson(this) ?? "";
}

public sealed class CloudConfigManager : CInstance<CloudConfigManager>
{
    public const string Key_CloudConfigJson = "Key_CloudConfigJson", Key_CloudConfigHeader = "Key_CloudConfigHeader";

    CloudConfig? _remoteConfig;

    /// <summary>Read with <see cref="InitCloudConfig"/>.</summary>
    public CloudConfig RemoteConfig
    {
        get
        {
            if (_remoteConfig == null) GLog.LogError("RemoteConfig is Not init !!!");
            // The default is kept, so the error is logged once and later reads stay quiet until
            // InitCloudConfig replaces it.
            return _remoteConfig ??= new();
        }
    }

    public static string CloudConfigJson { get => Prefs.GetText(Key_CloudConfigJson); set => Prefs.SetText(Key_CloudConfigJson, value); }
    public static string CloudConfigHeader { get => Prefs.GetText(Key_CloudConfigHeader); set => Prefs.SetText(Key_CloudConfigHeader, value); }

    public void InitCloudConfig()
    {
        GLog.Log("CloudConfig == Init : " + CloudConfigJson);
        _remoteConfig = CloudConfig.FromJson(CloudConfigJson);
    }
}

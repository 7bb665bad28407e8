using System.Text.Json;

namespace Brimwold;

/// <summary>Switches that the makers of the game can turn from afar. All are off until somebody says otherwise.</summary>
public sealed partial class QuarnCloudConfigData
{
    internal static readonly JsonSerializerOptions Format = new() { IncludeFields = true };

    public bool IfShowRate, IfShowGDPR, IfShowWeChat;
    public int heartbeatInterval;
    public bool checkAdsStatus, agreementAutoSelect;
    public List<string>? events;

    /// <summary>1 = the player has to update the game, 2 = he may.</summary>
    public int upgradeType;

    public string upgradeURI = "";
    public bool giftEntranceVisible;
    public string? upgradeTip;
    public AdsConfigData? AdsConfig;
    public bool clearUserVisible, daily_mission, month_gift;

    /// <summary>Always gives a record: one with everything off when there is nothing to read.</summary>
    public static QuarnCloudConfigData Parse(string? text)
    {
        GLog.Log(text);
        if (string.IsNullOrEmpty(text)) return new();
        try { return JsonSerializer.Deserialize<QuarnCloudConfigData>(text, Format) ?? new(); }
        catch (JsonException)
        {
            GLog.LogError("QuarnCloudConfigInfo == Error : " + text);
            return new();
        }
    }
}

using System.Text.Json;

namespace Brimwold;

// Which slots there are, and how often they ask.
public sealed partial class AdsRequestHelper
{
    const string KEY_ADS_CONFIG = "ads_config";

    /// <summary>As the makers wish it; else as it was kept, or built in.</summary>
    public static AdsConfigData ext_config => QuarnCloudConfigManager.Instance.config.AdsConfig ?? State.Stored ?? State.BuiltIn;

    /// <summary>Null forgets it.</summary>
    public static void UpdateAdsConfig(AdsConfigData? config)
    {
        State.Stored = config;
        if (config == null) Prefs.Delete(KEY_ADS_CONFIG);
        else Prefs.SetText(KEY_ADS_CONFIG, JsonSerializer.Serialize(config, Json.Format));
    }

    static void InitAdsConfig()
    {
        string text = Prefs.GetText(KEY_ADS_CONFIG);
        if (text == "") return;
        try { State.Stored = JsonSerializer.Deserialize<AdsConfigData>(text, Json.Format); }
        catch (JsonException error) { GLog.LogException(error); }
    }

    /// <summary>The slots are called U, V, W and so on; the first that has an advert shows it.</summary>
    static AdsConfiguration GetProductionConfig()
    {
        AdsSlot[] slots = [.. BuildSettings.AdvertSlots.Split(',').Select(static (id, i) => new AdsSlot((char)('U' + i), id))];
        return new() { rewardedSlots = slots, rewarded = [new("UNION", string.Join(',', slots.Select(static slot => slot.code)))] };
    }
}

using System.Text.Json;

namespace Quarn.Net.Responses;

/// <summary>The switches of an earlier service. The mail service sends the whole set, see <see cref="Brimwold.QuarnCloudConfigData"/>.</summary>
public sealed class QuarnCloudConfigData
{
    public bool IfShowRate, IfShowGDPR = true;

    /// <summary>Always gives a record.</summary>
    public static QuarnCloudConfigData FromJson(string? text)
    {
        if (string.IsNullOrEmpty(text)) return new();
        try { return JsonSerializer.Deserialize<QuarnCloudConfigData>(text, Json.Format) ?? new(); }
        catch (JsonException)
        {
            GLog.LogError("QuarnCloudConfigData == Error : " + text);
            return new();
        }
    }

    public string ToJson() => JsonSerializer.Serialize(this, Json.Format);
    public void SaveToLocal() => PlayerPrefsManager.Instance.QuarnCloudConfigJson.SetValue(ToJson());
}

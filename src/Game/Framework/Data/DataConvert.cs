using System.Text.Json;

namespace Quarn.Tool;

/// <summary>JSON for the tool library. What fails is logged and gives null.</summary>
public static class DataConvert
{
    internal const string Tag = "DataConvert";

    public static T? FromJson<T>(string? pJson)
    {
        if (string.IsNullOrEmpty(pJson)) return default;
        try { return JsonSerializer.Deserialize<T>(pJson, Json.Format); }
        catch (Exception e)
        {
            QuarnLog.LogException(Tag, "BaseData+FromJson:Json = " + pJson, e);
            return default;
        }
    }

    /// <summary>Without the members that are null.</summary>
    public static string? ToJson(object pData)
    {
        try { return JsonSerializer.Serialize(pData, Json.WithoutNulls); }
        catch (Exception e)
        {
            QuarnLog.LogException(Tag, $"BaseData+FromJson:Json = {pData}", e);
            return null;
        }
    }
}

using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Brimwold;

namespace Quarn.Tool;

/// <summary>JSON for the tool library. What fails is logged and gives null.</summary>
public static class DataConvert
{
    const string Tag = "DataConvert";

    static readonly JsonSerializerOptions WithoutNulls = new(Json.Format) { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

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

    public static T? FromJsonNoLog<T>(string? pJson) => Utils.DeserializeObject<T>(pJson);

    /// <summary>Without the members that are null.</summary>
    public static string? ToJson(object pData)
    {
        try { return JsonSerializer.Serialize(pData, WithoutNulls); }
        catch (Exception e)
        {
            QuarnLog.LogException(Tag, $"BaseData+FromJson:Json = {pData}", e);
            return null;
        }
    }

    /// <summary>Changes only the members that the text names.</summary>
    public static void MergeFromJson(object tarObj, string? pJson)
    {
        if (string.IsNullOrEmpty(pJson)) return;
        try
        {
            var members = WithoutNulls.GetTypeInfo(tarObj.GetType()).Properties;
            foreach (var (name, value) in JsonNode.Parse(pJson)!.AsObject())
                if (members.FirstOrDefault(m => m.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { Set: { } set } member)
                    set(tarObj, value.Deserialize(member.PropertyType, Json.Format));
        }
        catch (Exception e) { QuarnLog.LogException(Tag, "BaseData+FromJson:Json = " + pJson, e); }
    }
}

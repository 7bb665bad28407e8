using System.Text.Json;
using System.Text.RegularExpressions;

namespace Qev.Util;

/// <summary>Small services that the whole game shares.</summary>
public static partial class Utils
{
    /// <summary>The text with the arguments in their places. One that cannot be filled is told, and comes back as it is. For any thread.</summary>
    public static string FormatString(string format, params object?[] args)
    {
        try { return string.Format(format, args); }
        catch (Exception e)
        {
            HLog.LogError($"Utils.FormatString error : {e}");
            return format;
        }
    }

    /// <summary>Null for an empty text, and for one that is not such an object.</summary>
    public static T? DeserializeObject<T>(string? json) => TryJsonConvert(json, out T? data) ? data : default;

    public static bool TryJsonConvert<T>(string? json, out T? data)
    {
        data = default;
        if (string.IsNullOrEmpty(json)) return false;
        try
        {
            data = JsonSerializer.Deserialize<T>(json, Json.Format);
            return true;
        }
        catch (Exception) { return false; }
    }

    /// <summary>Eight digits a byte, each 0 or 1, the highest bit first.</summary>
    public static string ByteArray2String(byte[] data) => string.Concat(data.Select(b => $"{b:b8}"));

    /// <summary>The bytes of the first such run of digits; what follows it does not count.</summary>
    public static byte[] String2ByteArray(string s) =>
        [.. Regex.Match(s, "([01]{8})+").Value.Chunk(8).Select(bits => Convert.ToByte(new string(bits), 2))];
}

using System.Text.Json;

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

    public static string FormatStringThread(string format, params object?[] args) => FormatString(format, args);

    public static string GetString(params object?[] args) => string.Concat(args);

    /// <summary>Not longer than so many letters, of which the last three are dots when something is cut off.</summary>
    public static string CutString(string str, int maxlength) => str.Length <= maxlength ? str : $"{str[..(maxlength - 3)]}...";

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
}

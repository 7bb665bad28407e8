namespace Quarn.WebView;

/// <summary>Reads what stands in the message of a page.</summary>
public static class WebControllerUtil
{
    /// <summary>Null when it is missing; empty when the page had no value for it.</summary>
    public static string? GetValueFromMessageByKey(PageMessage message, string key) =>
        message.Args.GetValueOrDefault(key) is { } value ? value == "undefined" ? "" : value : null;

    /// <summary>The new one, unless there is nothing in it.</summary>
    public static string GetNewValueIfNotEmpty(string str, string? value) => string.IsNullOrEmpty(value) ? str : value;
}

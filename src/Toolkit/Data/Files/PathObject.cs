namespace Quarn.Tool;

/// <summary>An address with its parameters.</summary>
public sealed class PathObject(string path)
{
    readonly OrderedDictionary<string, string> _requestKey = [];
    readonly List<string> _listKeyword = [];

    public string urlPath { get; set; } = path;

    /// <summary>A later value takes the place of the earlier one. Empty ones are left out.</summary>
    public void AddKeyword(string? key, string? value)
    {
        if (!string.IsNullOrEmpty(key) && !string.IsNullOrEmpty(value)) _requestKey[key] = value;
    }

    /// <summary>The same key may stand many times.</summary>
    public void AddListKeyword(string? key, string? value)
    {
        if (!string.IsNullOrEmpty(key) && !string.IsNullOrEmpty(value)) _listKeyword.Add($"{key}={EscapeURL(value)}");
    }

    public string GetRequestUrl()
    {
        var parameters = _requestKey.Select(static entry => $"{entry.Key}={EscapeURL(entry.Value)}").Concat(_listKeyword).ToList();
        return parameters.Count == 0 ? urlPath : $"{urlPath}?{string.Join('&', parameters)}";
    }

    public static string EscapeURL(string text) => Uri.EscapeDataString(text);
    public static string UnEscapeURL(string text) => Uri.UnescapeDataString(text.Replace('+', ' '));
}

namespace Brimwold;

public static class URLUtils
{
    /// <summary>The values by their names, the last of each name; null without a query.</summary>
    public static Dictionary<string, string>? parseQuery(string? query)
    {
        if (string.IsNullOrEmpty(query)) return null;
        var values = new Dictionary<string, string>();
        foreach (var part in query.TrimStart('?').Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            var pieces = part.Split('=', StringSplitOptions.RemoveEmptyEntries);
            if (pieces.Length > 0) values[pieces[0].Trim()] = pieces.Length == 2 ? Uri.UnescapeDataString(pieces[1]).Trim() : "";
        }
        return values;
    }
}

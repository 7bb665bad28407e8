namespace Brimwold;

/// <summary>An address that leads into the game.</summary>
public sealed class AppLinkResult(Uri uri)
{
    public Uri Uri => uri;

    /// <summary>What stands behind its question mark; null when there is nothing.</summary>
    public IReadOnlyDictionary<string, string>? Queries { get; } = URLUtils.parseQuery(uri.Query);
}

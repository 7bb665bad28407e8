namespace Quarn.WebView;

/// <summary>What a page tells the game.</summary>
/// <param name="Path">What it is about, such as "close".</param>
/// <param name="RawMessage">All of it, as an address.</param>
public sealed record PageMessage(string Path, IReadOnlyDictionary<string, string> Args, string RawMessage)
{
    public static PageMessage Of(string path, params (string Key, string Value)[] args) =>
        new(path, args.ToDictionary(arg => arg.Key, arg => arg.Value), $"page://{path}{(args.Length == 0 ? "" : "?")}{string.Join('&', args.Select(arg => $"{arg.Key}={Uri.EscapeDataString(arg.Value)}"))}");
}

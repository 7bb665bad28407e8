namespace Quarn.WebView;

/// <summary>What a page does by itself. It lies on the root of its template; the game and the page only know each other's messages.</summary>
public abstract class PageScript : Component
{
    internal Action<PageMessage>? Sent;

    /// <summary>The page stands there.</summary>
    /// <param name="query">What the address says behind its path.</param>
    public virtual void Open(IReadOnlyDictionary<string, string> query) { }

    /// <summary>The game calls one of the page's functions.</summary>
    public virtual void Call(string function, string json) { }

    protected void Send(string path, params (string Key, string Value)[] args) => Sent?.Invoke(PageMessage.Of(path, args));
}

namespace Quarn.WebView;

/// <summary>
/// Shows one of the pages that come with the game, as a browser would: by its address, after a while, perhaps not at all. A button that the
/// page does not use itself sends a message of its name.
/// </summary>
public class PageView : Component
{
    /// <summary>By path, and the page that the address asks for.</summary>
    static readonly Dictionary<string, string> Templates = new()
    {
        ["/login/index.html"] = "login",
        ["/login/index.html phone"] = "login",
        ["/login/index.html suitable"] = "login_suitable",
        ["/agreement/index.html"] = "agreement",
        ["/agreement/index.html 1"] = "agreement_1",
        ["/server.html"] = "server",
        ["/termsOfSubscription.html"] = "termsOfSubscription",
        ["/children.html"] = "children",
        ["/store"] = "store",
    };

    Node? _page;
    PageScript? _script;

    /// <summary>The page stands there, with its pictures.</summary>
    public event Action? Loaded;
    public event Action<PageMessage>? Message;

    /// <summary>Gets the reason why there is no page.</summary>
    public event Action<string>? Failed;

    /// <summary>The player wants to leave, by the back key.</summary>
    public event Action? ShouldClose;

    public string Url { get; private set; } = "";

    /// <summary>Other addresses are for a real browser.</summary>
    public static bool Knows(string url) => FindTemplate(url) != null;

    /// <summary>In place of the page that is there.</summary>
    public void Load(string url)
    {
        Clear();
        Url = url;
        BackKey.Take(this, HandleBack);
        StartRoutine(Open(url));
    }

    /// <summary>Nothing happens when the page does not know the function.</summary>
    public void Call(string function, string json)
    {
        if (_script.Alive()) _script.Call(function, json);
    }

    public void Clear()
    {
        StopRoutines();
        if (_page.Alive()) _page.DestroyNow();
        (_page, _script) = (null, null);
    }

    IEnumerator<Wait> Open(string url)
    {
        yield return Wait.Frame;
        var pictures = Pictures.Preload("ui");
        while (!pictures.IsDone) yield return Wait.Frame;
        if (FindTemplate(url) is not { } name || Assets.Load<Template>("UI/Web/" + name) is not { } template)
        {
            Guard.Tell(Failed, $"there is no page {url}");
            yield break;
        }
        _page = template.Create(Node);
        _script = _page.Get<PageScript>();
        if (_script != null)
        {
            _script.Sent = Tell;
            _script.Open(QueryOf(new(url)));
        }
        foreach (var button in _page.AllBelow<ButtonCtrl>(inactive: true)) button.onClick ??= () => Tell(PageMessage.Of(button.Node.Name));
        Guard.Tell(Loaded);
    }

    void Tell(PageMessage message) => Guard.Tell(Message, message);

    bool HandleBack()
    {
        Guard.Tell(ShouldClose);
        return ShouldClose != null;
    }

    static string? FindTemplate(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address)) return null;
        if (address.Host == new Uri(BuildSettings.FeedbackUrl).Host) return "feedback";
        if (address.Host != new Uri(BuildSettings.PagesUrl).Host) return null;
        return Templates.GetValueOrDefault(QueryOf(address).TryGetValue("page", out var page) ? $"{address.AbsolutePath} {page}" : address.AbsolutePath);
    }

    static Dictionary<string, string> QueryOf(Uri address) => URLUtils.parseQuery(address.Query) ?? [];
}

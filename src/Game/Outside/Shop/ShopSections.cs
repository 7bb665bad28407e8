using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>The open sections of a shop, one below the other.</summary>
/// <param name="owner">Waits for the building.</param>
/// <param name="content">Of a scroll view; becomes as high as they need.</param>
sealed class ShopSections(Component owner, Node content)
{
    const string Folder = "UI/MainUI/StoreUI";
    const float FadeTime = .2f, FadeStep = .12f, UpdateTime = 1;

    readonly Dictionary<string, ShopItemCtrl> _views = [];
    readonly List<ShopItemCtrl> _shown = [];
    int _build;
    bool _wasBuilt;
    float _sinceUpdate;

    /// <summary>From the top down.</summary>
    public IReadOnlyList<ShopItemCtrl> Shown => _shown;

    /// <summary>The player sees all of them.</summary>
    public bool IsBuilt { get; private set; }

    /// <summary>Reads what they are made of, so that the first building finds it ready.</summary>
    public static void Prepare(List<ShopSectionData> open) => open.ForEach(static section => Assets.LoadAsync<Template>($"{Folder}/{section.Key}"));

    /// <summary>
    /// Closes what is shown and shows these. A section may ask for the next building while it is shown; then this one ends there. One that fails is
    /// logged and left out.
    /// </summary>
    public void Build(List<ShopSectionData> open, float top, float bottom, Action? onBuilt = null)
    {
        Close();
        owner.StartRoutine(Place(open, top, bottom, onBuilt));
    }

    public void Close()
    {
        _build++;
        IsBuilt = false;
        // What closes may be asked to show again.
        var shown = _shown.ToList();
        _shown.Clear();
        Tell(shown, static view => view.OnClose());
    }

    /// <summary>Tells all that are shown. What they do with it may lay the shop out again.</summary>
    public void Tell(Action<ShopItemCtrl> news) => Tell([.. _shown], news);

    /// <summary>None of them is still on its way.</summary>
    public void ShowAtOnce()
    {
        foreach (var group in _shown.Select(static view => view.Node.Get<Group>()!))
        {
            Tweens.Kill(group);
            group.Alpha = 1;
        }
    }

    /// <summary>In every frame.</summary>
    /// <returns>Whether they were brought up to date, as they are once a second.</returns>
    public bool Update()
    {
        _sinceUpdate += Time.UnscaledDelta;
        if (_sinceUpdate < UpdateTime) return false;
        _sinceUpdate = 0;
        Tell(static view => view.UpdateUI());
        return true;
    }

    public void ChangeLanguage() => Tell(Speak);

    IEnumerator<Wait> Place(List<ShopSectionData> open, float top, float bottom, Action? onBuilt)
    {
        int build = _build;
        foreach (var (key, view) in _views)
            if (!open.Exists(section => section.Key == key)) view.Node.Active = false;
        bool isFirst = !_wasBuilt;
        _wasBuilt = true;
        float height = top;
        foreach (var section in open)
        {
            bool isNew = !_views.TryGetValue(section.Key, out var view);
            if (isNew) view = Create(section, isFirst ? _views.Count : 0);
            if (view == null) continue;
            bool wasShown = view.Node.Active;
            view.Node.Active = true;
            _shown.Add(view);
            bool works = Try(view, static view =>
            {
                view.OnShow();
                Speak(view);
            });
            if (build != _build) yield break;
            if (works)
            {
                var place = new Vector2(0, -height);
                // Whoever reaches for what stood there must not pay for this.
                if (!isNew && (!wasShown || view.Node.Box!.AnchoredPosition != place)) view.Node.Get<Group>()!.Appear();
                view.Node.Box!.AnchoredPosition = place;
                height += view.ItemSize.Y;
            }
            else
            {
                _shown.Remove(view);
                view.Node.Active = false;
            }
            // Making one takes most of a frame.
            if (isNew) yield return Wait.Frame;
        }
        content.Box!.Height = height + bottom;
        IsBuilt = true;
        onBuilt?.Invoke();
    }

    /// <param name="place">The first sections appear one after the other.</param>
    ShopItemCtrl? Create(ShopSectionData section, int place)
    {
        if (Assets.Load<Template>($"{Folder}/{section.Key}")?.Create(content) is not { } node || node.Get<ShopItemCtrl>() is not { } view)
        {
            GLog.LogError("InitShopItems == Null!!! {0}", section.Key);
            return null;
        }
        (node.Name, view.ItemData) = (section.Key, section);
        _views.Add(section.Key, view);
        Try(view, static view => view.OnInit());
        var group = node.Get<Group>() ?? node.Add<Group>();
        (group.Alpha, group.Covers) = (0, false);
        Sequence.Of(group).Wait(place * FadeStep).Append(group.FadeTo(1, FadeTime)).Unscaled();
        return view;
    }

    static void Speak(ShopItemCtrl view)
    {
        view.OnLanguageChange();
        view.UpdateUI();
    }

    static void Tell(List<ShopItemCtrl> views, Action<ShopItemCtrl> news)
    {
        foreach (var view in views) Try(view, news);
    }

    static bool Try(ShopItemCtrl view, Action<ShopItemCtrl> call)
    {
        try
        {
            call(view);
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e, view.ToString());
            return false;
        }
    }
}

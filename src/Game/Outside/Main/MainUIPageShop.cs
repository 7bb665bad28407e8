using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>The shop: its open sections, one below the other.</summary>
public sealed class MainUIPageShop : MainUIPageBase
{
    const float TopSpace = 50, BottomSpace = 350, FadeTime = .15f;

    public ScrollRectBase ScrollPanel = null!;
    public Node ShopRoot = null!;

    readonly (int Id, EventDelegate Receiver)[] _receivers;
    ShopSections _sections = null!;
    List<ShopSectionData> _open = [];

    /// <summary>Where the player wants to go as soon as all stands in its place.</summary>
    string _pendingKey = "";
    int _shownIn;

    /// <summary>What was in sight when the player moved the page last, from the top down, each with its way from the upper edge.</summary>
    List<(ShopItemCtrl Section, float Way)> _seen = [];
    float _place;

    public MainUIPageShop() => _receivers =
    [
        (EventType.UIMain_GotoShop_Shop, evt => GoTo(evt.GetString(0) ?? "")),
        (EventType.UIMain_UpdateShopUI, _ => Build()),
        (EventType.UIShop_UpdateDiamondBoxAll, _ => _sections.Tell(static section => section.UpdateUI())),
        (EventType.Purchase_InitFinish, _ => _sections.Tell(static section => section.OnPurchaseInitFinish())),
    ];

    Group Sight => ShopRoot.GetOrAdd<Group>();

    public override void OnInit()
    {
        _sections = new(this, ShopRoot);
        ShopSections.Prepare(ShopDataManager.Instance.GetOpenSections());
    }

    public override void OnShow()
    {
        QevGame.Event.AddReceivers(_receivers);
        ScrollPanel.Stop();
        ScrollPanel.Goto(0, smooth: false);
        (_shownIn, _pendingKey, Sight.Alpha) = (Time.Frame, "", 1);
        (_seen, _place) = ([], 0);
        Build();
    }

    /// <summary>What is open, and what is free, changes with the clock, the network and the adverts too.</summary>
    public override void OnUpdate()
    {
        if (!_sections.Update()) return;
        ShopDataManager.Instance.AskForNewDay();
        QevGame.Event.PushEvent(EventType.UIMain_PageUpdate_Shop);
        if (_sections.IsBuilt && !ShopDataManager.Instance.GetOpenSections().SequenceEqual(_open)) Build();
    }

    public override void OnLanguageChange() => _sections.ChangeLanguage();

    public override void OnClose()
    {
        QevGame.Event.RemoveReceivers(_receivers);
        _sections.Close();
    }

    void Build()
    {
        _open = ShopDataManager.Instance.GetOpenSections();
        Remember();
        _sections.Build(_open, TopSpace, BottomSpace, () =>
        {
            KeepPlace();
            if (_pendingKey == "") return;
            JumpToSection(_pendingKey, smooth: false);
            _pendingKey = "";
            _sections.ShowAtOnce();
            Sequence.Of(Sight).Append(Sight.FadeTo(1, FadeTime)).Unscaled();
        });
    }

    void Remember()
    {
        float place = ScrollPanel.Place.Y;
        if (!_sections.IsBuilt || Math.Abs(place - _place) < 1) return;
        (_seen, _place) = ([], place);
        // Whoever stands at the top stays there.
        if (place < 1) return;
        foreach (var section in _sections.Shown)
        {
            float way = -section.Node.Box!.AnchoredPosition.Y - place;
            if (way + section.ItemSize.Y > 0) _seen.Add((section, way));
        }
    }

    /// <summary>Sections come and go above what he looks at, and his finger is on its way to a price.</summary>
    void KeepPlace()
    {
        if (_seen.Find(seen => _sections.Shown.Contains(seen.Section)) is not { Section: { } section } seen) return;
        ScrollPanel.Node.Box!.RebuildNow();
        _place = Math.Clamp(-section.Node.Box!.AnchoredPosition.Y - seen.Way, 0, ScrollPanel.Reach.Y);
        ScrollPanel.Place = new(0, _place);
    }

    /// <summary>Glides there when the player sees the page already.</summary>
    void GoTo(string key)
    {
        // Nobody sees the way there.
        if (!_sections.IsBuilt) (_pendingKey, Sight.Alpha) = (key, key == "" ? 1 : 0);
        else if (!JumpToSection(key, smooth: Time.Frame != _shownIn)) ScrollPanel.Goto(0, smooth: true);
    }

    /// <returns>False when there is no such section now.</returns>
    bool JumpToSection(string key, bool smooth)
    {
        if (_sections.Shown.FirstOrDefault(section => section.ItemData.Key == key) is not { } section) return false;
        ScrollPanel.Node.Box!.RebuildNow();
        ScrollPanel.Goto(Math.Clamp(-section.Node.Box!.AnchoredPosition.Y - TopSpace - BottomSpace, 0, ScrollPanel.Reach.Y), smooth);
        return true;
    }
}

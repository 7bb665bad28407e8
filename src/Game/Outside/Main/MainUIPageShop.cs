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
        _sections.Build(_open, TopSpace, BottomSpace, () =>
        {
            if (_pendingKey == "") return;
            JumpToSection(_pendingKey, smooth: false);
            _pendingKey = "";
            _sections.ShowAtOnce();
            Sequence.Of(Sight).Append(Sight.FadeTo(1, FadeTime)).Unscaled();
        });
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

/*
 * Shows the worn pieces, the totals, the skin and the bag, which RefreshPage reads anew each time
 * it runs. OnShow adds the receivers and draws the page; OnClose takes them off and ends the
 * flights. A refresh event only sets _isStale, and the next OnUpdate redraws with the scroll place
 * kept, while showing, sorting and wearing redraw at once from the top. OnWearRequest changes what
 * is worn and shares _arriving with ShowWorn, so that a place stays hidden until its piece has
 * landed.
 */
using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>The hero with all that he wears, and what else the player owns.</summary>
public sealed partial class MainUIPageEquip : MainUIPageBase
{
    const string GuideTarget = "UIMainEquipItem";
    const int Columns = 5, MaterialsBelowList = -1170, RoomBelow = 136, BottomBgAbove = 500;

    /// <summary>The list, and all that scrolls with it.</summary>
    public LoopScrollView EquipScrollView = null!;
    public ScrollRectBase ScrollRectCtrl = null!;
    public Text TextMyCollections = null!, TextScrollTilte = null!, TextCombine = null!, TextAttack = null!, TextHp = null!;
    public Image ImageAtkUp = null!, ImageHpUp = null!;
    public ButtonCtrl ButtonLight = null!, ButtonCombine = null!;
    public List<ButtonCtrl> InfoBtns = [];
    public List<EquipBGCtrl> EquipBGList = [];
    public EquipSortCtrl SortCtrl = null!;
    public EquipScrollCtrl ScrollCtrl = null!;
    public AttributesInfoCtrl AttrInfoCtrl = null!;
    public RedNodeCtrl CombineRedCtrl = null!;
    public AvatarPlayer AvatarPlayer = null!;
    public Box DownRootRect = null!, m_bottomBg = null!;
    public Node m_noEquipNode = null!, EquipGuideItemNode = null!;

    /// <summary>
    /// Kept, so that OnClose removes the very delegates that OnShow added.
    /// </summary>
    readonly (int Id, EventDelegate Receiver)[] _receivers;
    EquipTotal _attack = null!, _health = null!;
    /// <summary>
    /// The skin shown last. ShowWorn never comes to -1, so its first run sets a skin even when that
    /// is 0.
    /// </summary>
    int _skin = -1;
    bool _isStale;

    public MainUIPageEquip() => _receivers =
    [
        (EventType.EquipUI_Refresh, _ => _isStale = true),
        (EventType.EquipUI_Wear, evt => OnWearRequest(evt.GetObject(0) as EquipOneCtrl)),
    ];

    static EquipManager Store => EquipManager.Instance;

    public override void OnInit()
    {
        (_attack, _health) = (new(TextAttack, ImageAtkUp), new(TextHp, ImageHpUp));
        // EquipBGList stands in the order of the wear positions, and WearPosParts must have an
        // entry for each, or this throws.
        for (int position = 0; position < EquipBGList.Count; position++) EquipBGList[position].Init(EquipManager.WearPosParts[position], ShowItem);
        foreach (var button in InfoBtns) button.onClick = ExplainAttributes;
        SortCtrl.Changed += () => RefreshPage(fromTop: true);
        ButtonCombine.onClick = () => QevGame.UI.OpenUI(WindowID.EquipCombineUIPanel);
        ButtonLight.onClick = ScrollRectCtrl.OnClick = HideExplanation;
        ScrollRectCtrl.BeginDrag = _ => HideExplanation();
        CombineRedCtrl.SetType(RedNodeType.eWarning);
        AvatarPlayer.PlayIdle();
    }

    public override void OnShow()
    {
        QevGame.Event.AddReceivers(_receivers);
        GuideManager.Instance.RegisterTarget(GuideTarget, EquipGuideItemNode);
        RefreshPage(fromTop: true);
    }

    public override void OnLanguageChange()
    {
        TextMyCollections.Value = MultiLanguageAssistant.GetLanguage("EquipUI_MyCollectionsTitle");
        TextScrollTilte.Value = MultiLanguageAssistant.GetLanguage("EquipUI_MaterialTitle");
        TextCombine.Value = MultiLanguageAssistant.GetLanguage("EquipUI_Combine");
        SortCtrl.OnLanguageChange();
    }

    /// <summary>An answer may change several things; they are shown once.</summary>
    public override void OnUpdate()
    {
        if (_isStale) RefreshPage(fromTop: false);
    }

    public override void OnClose()
    {
        QevGame.Event.RemoveReceivers(_receivers);
        GuideManager.Instance.UnregisterTarget(GuideTarget);
        StopFlights();
    }

    /// <param name="showsOff">He has just put something on.</param>
    void RefreshPage(bool fromTop, bool showsOff = false)
    {
        // Cleared first: an event that comes during the redraw marks the page stale again.
        _isStale = false;
        HideExplanation();
        CombineRedCtrl.Value = Store.HasAnyMergeableEquip() ? 1 : 0;
        ShowTotals();
        ShowWorn(showsOff);
        ShowBag(fromTop);
    }

    void ShowTotals()
    {
        var outside = BrimwoldOutside.BuildOutsideAttributes();
        var hero = AttributeSet.CreateForEntity(outside.PlayerEntity.ID, outside.Attributes);
        _attack.Show((int)hero.GetAp());
        _health.Show((int)hero.GetMaxHp());
        // Gives the set back, so both values must be read before.
        hero.Recycle();
    }

    void ShowWorn(bool showsOff)
    {
        int skin = 0;
        for (int position = 0; position < EquipBGList.Count; position++)
        {
            Store.TryGetWornEquip(position, out var worn);
            // Of several worn pieces with a show_id above 0 the one at the highest position wins:
            // 3 at position 0 and 7 at position 4 give skin 7. None gives 0.
            if (worn?.Cfg is { show_id: > 0 } row) skin = row.show_id;
            EquipBGList[position].Refresh(worn);
            if (position == _arriving) EquipBGList[position].Ctrl.Node.Active = false;
        }
        // A piece that leaves the skin as it is does not disturb the avatar's animation, even with
        // showsOff.
        if (skin == _skin) return;
        AvatarPlayer.SetSkin(skin);
        if (showsOff) AvatarPlayer.PlayShow();
        else AvatarPlayer.PlayIdle();
        _skin = skin;
    }

    void ShowBag(bool fromTop)
    {
        // Read before the list is cleared and filled anew, which may move it.
        var place = ScrollRectCtrl.Place;
        var bag = SortCtrl.GetList();
        // Refresh stands first so that it runs even when the bag has pieces; to the right of && it
        // would be skipped then.
        m_noEquipNode.Active = !ScrollCtrl.Refresh() && bag.Count == 0;
        DownRootRect.RebuildNow();
        // Rounds up: 11 pieces give 15 / 5 = 3 rows, 10 give 2, none gives 0. With 3 rows the
        // materials stand three cell heights, each with its space, below -1170.
        int rows = (bag.Count + Columns - 1) / Columns;
        UIAssistant.SetAnchorPositionY(DownRootRect, MaterialsBelowList - rows * (EquipScrollView.ItemSize.Y + EquipScrollView.Vertical_Space));
        EquipScrollView.BottomPadding = DownRootRect.Height + PlatformHelper.GetBottomHeight() + RoomBelow;
        EquipScrollView.ClearScrollView();
        EquipScrollView.Init([.. bag], cell => ShowItem(((EquipOneCtrl)cell).EquipData!));
        m_bottomBg.Height = EquipScrollView.GetContent().Height - BottomBgAbove;
        if (fromTop) return;
        // The bag may have shrunk, so the old place is held within what can still be reached, on
        // each axis by itself.
        ScrollRectCtrl.Place = System.Numerics.Vector2.Min(place, ScrollRectCtrl.Reach);
        EquipScrollView.ShowSeen();
    }

    void ShowItem(EquipItemData item)
    {
        HideExplanation();
        QevGame.UI.OpenUI(WindowID.EquipInfoUIPanel, item);
    }

    void ExplainAttributes()
    {
        AttrInfoCtrl.SetText(MultiLanguageAssistant.GetLanguage("EquipAttribute_Title"), MultiLanguageAssistant.GetLanguage("EquipAttribute_Desc"));
        AttrInfoCtrl.Show(true);
    }

    void HideExplanation() => AttrInfoCtrl.Show(false);
}

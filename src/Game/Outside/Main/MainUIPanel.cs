/*
 * Builds the pages and their tabs, and keeps at most one of them selected. Taps, and events that
 * ask for a page, go through GoToPage, which moves _currentPage, the tab animation, the two slots
 * and the light together. OnShow opens the page that the game mode names; OnClose deselects the
 * page but keeps _currentPage, from which the next OnShow animates the tabs. Updates and changes
 * of language reach only the page in sight, through ShownPage.
 */
using System.Numerics;
using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>The screen between the battles: five pages, and a bar of tabs to choose among them.</summary>
public sealed class MainUIPanel : UIBase
{
    const float TabStep = 184, FadeTime = .12f;

    /// <summary>Tells the guide that the player has gone to a page.</summary>
    const int PageTrigger = 51;

    /// <summary>
    /// The index of a row is at once the page, the tab, the number in the names Button_0 to
    /// Button_4 and the value of MainPageType, so the order here cannot change alone.
    /// </summary>
    static readonly (string Template, string TextKey)[] PageTable =
    [
        ("PageShop", "MainUIBottomButtonShop"),
        ("PageEquip", "MainUIBottomButtonEquip"),
        ("PageBattle", "MainUIBottomButtonBattle"),
        ("PageChallenge", "MainUIBottomButtonChallenge"),
        ("PageTalent", "MainUIBottomButtonTalent"),
    ];

    public MainDownCtrl mDownCtrl = null!;

    /// <summary>The light behind the chosen tab.</summary>
    public Node mButtonFront = null!;
    public Node m_pageParent = null!;

    /// <summary>How much of the screen the bars leave to others.</summary>
    public Node? TopHolder, BottomHolder;

    readonly MainUIPageSlot[] _pageSlots = new MainUIPageSlot[PageTable.Length];
    readonly Text?[] _tabTexts = new Text?[PageTable.Length];
    readonly (int Id, EventDelegate Receiver)[] _receivers;

    /// <summary>
    /// Also tells how the tabs stand now: OnShow animates them only when its target differs.
    /// </summary>
    int _currentPage = (int)MainPageType.eBattle;

    public MainUIPanel() => _receivers =
    [
        (EventType.UIMain_UpdateRedNode, _ => UpdateRedNode()),
        (EventType.UIMain_UpdateSystemUnlock, OnFunctionUnlocked),
        (EventType.UIMain_UpdateShowSystemUnlock, _ => MainUIPopSequence.AnnounceUnlocks()),
        (EventType.GotoShop, OnGotoShop),
        (EventType.UIMain_JumpToIndex, evt => GoToPage(evt.GetInt(0))),
        (EventType.UIMain_DeepLinkJumpToIndex, OnLinkToPage),
        (EventType.UIMain_PageUpdate_Shop, _ => mDownCtrl.RefreshShopRedDot()),
        (EventType.ApplicationPause, evt => { if (!evt.GetBool(0)) FollowLink(); }),
    ];

    public int GetCurrentPage() => _currentPage;

    /// <summary>That of the main screen; -1 while it is closed.</summary>
    public static int PageInSight => QevGame.UI.TryGetUI(WindowID.MainUIPanel, out var window) && window is MainUIPanel screen ? screen.GetCurrentPage() : -1;

    /// <summary>Null when there is no such page.</summary>
    public MainUIPageBase? GetUIMainBase(int index) => (uint)index < (uint)_pageSlots.Length ? _pageSlots[index].page : null;

    public Vector3 GetTopPostion() => TopHolder?.Position ?? default;
    public Vector3 GetBottomPostion() => BottomHolder?.Position ?? default;

    public void UpdateRedNode()
    {
        mDownCtrl.RefreshTalentRedDot();
        mDownCtrl.RefreshEquipRedDot();
        mDownCtrl.RefreshShopRedDot();
    }

    public override void OnInit()
    {
        mDownCtrl.OnInit();
        for (int i = 0; i < PageTable.Length; i++)
        {
            // The lambda needs a copy of its own: i is shared by all rounds of the loop and would
            // be 5 at the tap.
            int tab = i;
            var button = Node.Find($"DownRoot/Down/Button_{i}")!;
            _tabTexts[i] = button.Find("child/child/Button/fg/Text")?.Get<Text>();
            _pageSlots[i] = new(i, button, CreatePage("UI/MainUI/" + PageTable[i].Template, m_pageParent));
            mDownCtrl.m_itemList[i].Button.onClick = () => OnTabClick(tab);
        }
    }

    public override void OnShow()
    {
        mDownCtrl.OnShow();
        QevGame.Event.AddReceivers(_receivers);
        App.Opened += FollowLink;
        UpdateRedNode();
        MainUIPopSequence.StartPopSequence(this);
        int target = (int)GameDataHub.Mode.GetMainPageIndex();
        if (target != _currentPage) PlayTabAnimations(_currentPage, target, instant: true);
        _currentPage = target;
        _pageSlots[target].Select();
        MoveTabHighlight(target);
    }

    public override void OnLanguageChange()
    {
        for (int i = 0; i < PageTable.Length; i++)
            if (_tabTexts[i] is { } label) label.Value = MultiLanguageAssistant.GetLanguage(PageTable[i].TextKey);
        ShownPage?.OnLanguageChange();
    }

    public override void OnUpdate() => ShownPage?.OnUpdate();

    public override void OnClose()
    {
        mDownCtrl.OnClose();
        QevGame.Event.RemoveReceivers(_receivers);
        App.Opened -= FollowLink;
        _pageSlots[_currentPage].Deselect();
    }

    /// <summary>
    /// Null after OnClose, in the midst of a change of page, and when the page could not be made.
    /// </summary>
    MainUIPageBase? ShownPage => _pageSlots[_currentPage] is { selected: true } slot ? slot.page : null;

    static MainUIPageBase? CreatePage(string path, Node parent)
    {
        if (Assets.Load<Template>(path)?.Create(parent) is not { } node)
        {
            GLog.LogError("资源路径错误：{0}", path);
            return null;
        }
        if (node.Get<MainUIPageBase>() is not { } page)
        {
            GLog.LogError("ui脚本不存在 id：{0}", node.Name);
            // The slot gets null and could never hide this node.
            node.DestroyNow();
            return null;
        }
        page.Init(null);
        return page;
    }

    /// <summary>
    /// The text that comes with App.Opened goes unread; HandleAppLink asks AppLinkManager for the
    /// target a frame later.
    /// </summary>
    void FollowLink(string link = "") => MainUIPopSequence.TryHandleAppLinkNextFrame(this);

    void OnTabClick(int tab)
    {
        if (mDownCtrl.GetLock(tab)) QevGame.Event.PushEvent(EventType.Tips_ShowString, SystemUnlockManager.Instance.GetPageLockTip(tab));
        else GoToPage(tab);
    }

    /// <summary>Also to a locked one: whoever sends the player there has asked before.</summary>
    void GoToPage(int index)
    {
        // As uint, -1 becomes 4294967295, so one test rejects both ends. The current page is not
        // closed and opened again.
        if ((uint)index >= (uint)PageTable.Length || index == _currentPage) return;
        Afterimage.Leave(FadeTime);
        UpdateRedNode();
        int old = _currentPage;
        // Set before the guide and the event, so that whoever asks for the current page there
        // hears the new one. From here until Select, ShownPage is null.
        _currentPage = index;
        GuideManager.Instance.OnMainDownButtonClick(index);
        QevGame.Event.PushEvent(EventType.Guide_Trigger, PageTrigger, $"{index}");
        PlayTabAnimations(old, index, instant: false);
        _pageSlots[old].Deselect();
        _pageSlots[index].Select();
        MoveTabHighlight(index);
    }

    /// <summary>The tabs between the two make room.</summary>
    void PlayTabAnimations(int from, int to, bool instant)
    {
        // From 1 to 3 the step is 1, and Button_RightOut1, Button_RightOutMove2 and
        // Button_RightIn3 play. The callers rule out equal ends, which would play an In alone.
        int step = Math.Sign(to - from);
        string direction = step < 0 ? "Left" : "Right";
        for (int i = from; i != to; i += step)
            _pageSlots[i].PlayAnimation($"Button_{direction}{(i == from ? "Out" : "OutMove")}{i}", instant);
        _pageSlots[to].PlayAnimation($"Button_{direction}In{to}", instant);
    }

    /// <summary>
    /// Counted from the battle tab, where x is 0: two tabs to its left give -2 * 184 = -368.
    /// </summary>
    void MoveTabHighlight(int index) => UIAssistant.SetAnchorPositionX(mButtonFront.Box!, (index - (int)MainPageType.eBattle) * TabStep);

    void OnGotoShop(Event evt)
    {
        // Comes first, since the shop adds its receivers only when it is shown; the event then
        // finds it listening. With the shop open already this does nothing, and the event alone
        // moves the page.
        GoToPage((int)MainPageType.eShop);
        QevGame.Event.PushEvent(EventType.UIMain_GotoShop_Shop, evt.GetString(0));
    }

    void OnFunctionUnlocked(Event evt)
    {
        mDownCtrl.UpdateUI();
        // A locked tab shows none.
        UpdateRedNode();
        mDownCtrl.PlaySystemUnlockAni(evt.GetValue<FunctionId>(0), .2f, null);
    }

    void OnLinkToPage(Event evt)
    {
        var (page, mission) = (evt.GetInt(0), evt.GetInt(1));
        // 0 or less leaves the chosen mission alone; HandleAppLink sends 0 for a plain way home.
        if (mission > 0) ChapterRules.SetSelectedMission(mission);
        // GoToPage would return at once here, and nothing would tell the battle page of the new
        // mission.
        if (page == _currentPage && page == (int)MainPageType.eBattle && mission > 0) QevGame.Event.PushEvent(EventType.UIMainRefreshMode);
        else GoToPage(page);
    }
}

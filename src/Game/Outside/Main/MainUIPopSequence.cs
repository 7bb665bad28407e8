namespace Brimwold;

/// <summary>
/// What the main screen tells the player when it opens: a run that was cut off, levels, chapters, features, activities. Each kind waits until all
/// windows of the one before are closed; they tell it themselves.
/// </summary>
public static class MainUIPopSequence
{
    // The kinds of windows.
    public const int ResumeKind = 0, LevelUpKind = 1, ChapterKind = 2, UnlockKind = 3, ConsentKind = 4, ActivityKind = 5, RateKind = 6;

    /// <summary>Seconds for which the player has looked at the main screen, without touching anything, before something lies over it.</summary>
    const float Look = .5f;

    static readonly int[] Counters = new int[8];
    static Routine? _sequence;
    static bool _hasNews;
    static int _learnedBefore;

    /// <summary>The player has heard all news, and looks at the page from which he goes to battle: no offer covers the one to which the last one has led him.</summary>
    public static bool IsOpenToOffers => IsFree && MainUIPanel.PageInSight == (int)MainPageType.eBattle;

    /// <summary>Nothing waits to lie over the main screen, and no step of the guide holds the player.</summary>
    public static bool IsQuiet => IsFree && !QevGame.UI.HasDelayedPops(UILayerMode.eMain) && !GuideManager.Instance.IsLeading;

    /// <summary>The guide has taught him something since he came here: what can wait does, or he would never get back to battle.</summary>
    public static bool HasLearned => GuideManager.Instance.GroupsDone > _learnedBefore;

    static bool IsFree => !(_hasNews && _sequence is { IsOver: false }) && IsAlone;

    static bool IsAlone
    {
        get
        {
            var open = QevGame.UI.GetOpenIds();
            for (int i = 0; i < open.Count; i++)
                if (open[i] is not (WindowID.MainUIPanel or WindowID.Currency or WindowID.GuideUIPanel)) return false;
            return QevGame.UI.TryGetUI(WindowID.MainUIPanel, out _);
        }
    }

    /// <summary>Levels of which nobody has told him. The bar tells those that it has yet to reach.</summary>
    static bool HasNewLevels
    {
        get
        {
            var info = GameDataHub.User.Info;
            return info.LevelUpStartLevel > 0 && !(QevGame.UI.TryGetUI(WindowID.Currency, out var bar) && ((UICurrency)bar).mLevelCtrl.CurrentLevel < info.Level);
        }
    }

    /// <summary>It ends with the screen: windows that wait are dropped then, and nobody would tell that they are closed.</summary>
    public static void StartPopSequence(MainUIPanel screen)
    {
        if (_sequence is { IsOver: false }) return;
        Array.Clear(Counters);
        _hasNews = true;
        _learnedBefore = GuideManager.Instance.GroupsDone;
        // Doors that nobody has seen open do so now.
        SystemUnlockStateManager.Instance.RefreshUnlockStates();
        _sequence = screen.StartRoutine(Tell());
    }

    /// <summary>So many windows of that kind will come.</summary>
    public static void AddPopCount(int kind, int delta) => Counters[kind] += delta;

    /// <summary>One of them was closed. Some also open by themselves, so that fewer may be expected than come.</summary>
    public static void DecrementPopCounter(int kind) => Counters[kind]--;

    public static bool IsPopPending(int kind) => Counters[kind] > 0;

    /// <summary>Announces the features that have become open.</summary>
    public static void AnnounceUnlocks()
    {
        SystemUnlockStateManager.Instance.CheckUnlockConditions();
        AddPopCount(UnlockKind, SystemUnlockStateManager.Instance.ProcessUnlocking());
    }

    /// <summary>Tells why, when the feature is still locked.</summary>
    public static bool CheckOpenWithTip(FunctionId id)
    {
        bool open = SystemUnlockManager.Instance.IsFunctionOpen(id);
        if (!open) QevGame.Event.PushEvent(EventType.Tips_ShowString, SystemUnlockManager.Instance.GetLockTip(id));
        return open;
    }

    /// <summary>The player comes back to the game, perhaps by a link.</summary>
    public static void TryHandleAppLinkNextFrame(MainUIPanel screen)
    {
        if (!_hasNews && !GuideManager.Instance.IsGuiding) screen.StartRoutine(Follow());

        static IEnumerator<Wait> Follow()
        {
            yield return Wait.Frame;
            HandleAppLink();
        }
    }

    /// <summary>Goes where the last link leads, or tells why not.</summary>
    public static void HandleAppLink()
    {
        var target = AppLinkManager.Instance.GetLinkTarget();
        AppLinkManager.Instance.ClearLinkTarget();
        switch (target)
        {
            case AppLinkTarget.eHome: GoTo(MainPageType.eBattle); break;
            case AppLinkTarget.eMaxChapter: GoTo(MainPageType.eBattle, Math.Max(1, GameDataHub.User.Chapter.GetCurrentChapterId())); break;
            case AppLinkTarget.eEquipPanel when CheckOpenWithTip(FunctionId.Page_Equip): GoTo(MainPageType.eEquip); break;
            case AppLinkTarget.eChallengePanel when CheckOpenWithTip(FunctionId.Page_Challenge): GoTo(MainPageType.eChallenge); break;
            case AppLinkTarget.eTalentPanel when CheckOpenWithTip(FunctionId.Page_Talent): GoTo(MainPageType.eTalent); break;
            case AppLinkTarget.eShopPanel when CheckOpenWithTip(FunctionId.Page_Shop): GoTo(MainPageType.eShop); break;
            case AppLinkTarget.eFesCarnivalPanel when CheckOpenWithTip(FunctionId.Carnival7Days): CarnivalManager.Instance.OpenCarnivalPanel(viaPopQueue: false); break;
            case AppLinkTarget.eFirstPayPanel when CheckOpenWithTip(FunctionId.FirstPayReward) && FirstPayRewardManager.Instance.IsFunctionOpen():
                QevGame.UI.OpenUI(WindowID.FirstPayRewardPanel);
                break;
            case AppLinkTarget.eLevelInvestPanel when CheckOpenWithTip(FunctionId.LevelInvest) && LevelInvestManager.Instance.CanShow:
                LevelInvestManager.Instance.OpenLevelInvestPanel();
                break;
        }

        static void GoTo(MainPageType page, int chapter = 0) => QevGame.Event.PushEvent(EventType.UIMain_DeepLinkJumpToIndex, (int)page, chapter);
    }

    static IEnumerator<Wait> Tell()
    {
        // Whoever taps on and on hears of it too: a touch only holds it up.
        for (float seen = 0; seen < Look;)
        {
            yield return Wait.Frame;
            if (WindowNavigator.IsCovered || !IsAlone) seen = 0;
            else if (!Input.AnyHeld) seen += Time.UnscaledDelta;
        }
        AskForConsent();
        while (IsPopPending(ConsentKind)) yield return Wait.Frame;
        TryShowBattleResume();
        while (IsPopPending(ResumeKind)) yield return Wait.Frame;
        if (GameDataHub.Mode.GameMode == GameMode.Daily) QevGame.UI.OpenUI(WindowID.DailyMissionPanel);
        AnnounceLevels();
        bool hasRisen = IsPopPending(LevelUpKind);
        while (IsPopPending(LevelUpKind)) yield return Wait.Frame;
        AnnounceChapter();
        while (IsPopPending(ChapterKind)) yield return Wait.Frame;
        bool knowsShop = SystemUnlockManager.Instance.IsFunctionUnlocked(FunctionId.Page_Shop);
        AnnounceUnlocks();
        while (IsPopPending(UnlockKind)) yield return Wait.Frame;
        TryShowRate();
        while (IsPopPending(RateKind)) yield return Wait.Frame;
        if (knowsShop) AnnounceActivities();
        while (IsPopPending(ActivityKind)) yield return Wait.Frame;
        _hasNews = false;
        // Offers come now, and the guide whenever the player has nothing else before him. A step that it suspends does not count.
        var guide = GuideManager.Instance;
        for (;;)
        {
            while (!IsQuiet) yield return Wait.Frame;
            // The server may have heard of his last battle only now, and the chest that he has just opened may have held what opens a page.
            AnnounceLevels();
            AnnounceChapter();
            AnnounceUnlocks();
            while (!IsQuiet) yield return Wait.Frame;
            int done = guide.GroupsDone;
            guide.SendGuideEvent("OpenMainUI");
            // The next time, when there is so much to see now.
            if (!hasRisen && !guide.IsGuiding) HandleAppLink();
            while (IsAlone && guide.GroupsDone == done && !GameDataHub.User.Chapter.ChapterCleared && !HasNewLevels) yield return Wait.Frame;
        }
    }

    /// <summary>Until he agrees. Editions that ask at the sign-in have it switched off.</summary>
    static void AskForConsent()
    {
        if (QuarnCloudConfigManager.Instance.config.IfShowGDPR && !PlayerPrefsManager.Instance.IfShowGdpr.Value) Announce(ConsentKind, WindowID.AskGDPRUIPanel);
    }

    /// <summary>Without an answer the question comes again next time.</summary>
    static void TryShowBattleResume()
    {
        var battle = GameDataHub.Battle;
        if (!battle.CanResumeBattle) return;
        AddPopCount(ResumeKind, 1);
        var question = UIManager.CreatePopCommonData(MultiLanguageAssistant.GetLanguage("Tips_Title"), MultiLanguageAssistant.GetLanguage("Tips_ResumeGame"), Resume);
        question.onWindowClosed = static () => DecrementPopCounter(ResumeKind);
        // Whoever strikes the key just when it comes has not read it, and his next battle would take the place of this one.
        question.closeOnBack = false;
        question.SetCancel(() => battle.ResetBattleData(saveNow: false)).SetCloseOnMask(false).SetClose(false, null).ShowList();
    }

    static void Resume()
    {
        _sequence?.Stop();
        WindowNavigator.OpenWithTransition(() =>
        {
            QevGame.UI.ClearPopQueue();
            BattleEntry.Resume();
        });
    }

    static void AnnounceLevels()
    {
        if (!HasNewLevels) return;
        var info = GameDataHub.User.Info;
        for (int level = info.LevelUpStartLevel + 1; level <= info.Level; level++) Announce(LevelUpKind, WindowID.ExpLevelUpUIPanel, level);
    }

    static void AnnounceChapter()
    {
        var chapter = GameDataHub.User.Chapter;
        if (!chapter.ChapterCleared) return;
        if (chapter.MaxChapterLimit >= chapter.GetCurrentChapterId())
        {
            // Also for whoever closes the game while it still waits behind his new levels.
            chapter.SetSelectedMission(chapter.GetCurrentChapterId());
            Announce(ChapterKind, WindowID.ChapterUnlockUIPanel);
        }
        // Its offers grow with the chapters.
        ShopDataManager.Instance.RequestShopGetInfo(null, null, ifForce: false);
        // It begins with the end of the first one.
        CarnivalManager.Instance.RequestCarnivalGetInfo(null, null);
        chapter.SetChapterCleared(false);
    }

    /// <summary>After some victories, until he has answered.</summary>
    static void TryShowRate()
    {
        var settings = PlayerPrefsManager.Instance;
        if (QuarnCloudConfigManager.Instance.config.IfShowRate && settings.ScoreIsOpen.Value && !settings.ScoreIsAlreadyOpen.Value) Announce(RateKind, WindowID.ScoreUIPanel);
    }

    /// <summary>Once in a run of the game. They lead to the shop, which he has seen before.</summary>
    static void AnnounceActivities()
    {
        var activities = LoginActivityManager.Instance;
        if (activities.IsShown || activities.Entries.Count == 0) return;
        activities.IsShown = true;
        Announce(ActivityKind, WindowID.LoginActivityPanel);
    }

    static void Announce(int kind, WindowID window, object? data = null)
    {
        AddPopCount(kind, 1);
        QevGame.UI.TryOpenPopDelay(UILayerMode.eMain, window, data);
    }
}

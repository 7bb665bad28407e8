/*
 * Runs the game's login state, from splash to loading. EnterAfter builds the panel and starts
 * PlaySplash, which waits for pictures and then lets OnSplashEnd wire up the sign-in page. The
 * enter button starts a ProcessLogin only once the agreement is accepted; success moves
 * GameLogicManager on to StartLoading, failure gives the button back. The consent lives in
 * SdkRelay and is mirrored by the panel's toggle, and _process holds at most one login at a time.
 * If a page can't be shown, GiveUp opens a note that leads to quitting.
 */
using Quarn.CNUser;
using Quarn.WebView;

namespace Brimwold;

/// <summary>The start panel: splash, agreement, sign-in.</summary>
public sealed class GameLogicLogin : GameLogicStrategy
{
    const float BackTime = 1.5f, FadeTime = .25f;

    /// <summary>
    /// Starts one BackTime before zero, so the first press counts as a first one at any time above
    /// 0.
    /// </summary>
    float _lastBack = -BackTime;
    /// <summary>
    /// Keeps an optional update from being offered again by this object; a forced one ignores it.
    /// </summary>
    bool _updateOffered;
    ProcessLogin? _process;

    public GameLogicState GetStrategyType() => GameLogicState.Login;

    public void EnterAfter()
    {
        // The one of the last login may still be there.
        ApplicationLifecycleLoadingPanel_CN.DestroyInstance();
        // The template must load and its panel must have registered as Instance; if either fails
        // there is nothing to sign in with.
        if (Assets.Load<Template>("UI/Login")?.Create() == null || ApplicationLifecycleLoadingPanel_CN.Instance is not { } panel)
        {
            GiveUp();
            return;
        }
        // Somebody may have been signed out while he went from one place to another.
        WindowNavigator.HideTransition();
        // Hidden during the splash; OnSplashEnd turns it on again.
        panel.progressRoot.Active = false;
        panel.splash.Active = true;
        panel.StartRoutine(PlaySplash(panel));
        string server = "--- logic_CN  NetworkGlobalDefine.HTTP_SERVER_URL= " + NetworkGlobalDefine.HTTP_SERVER_URL;
        SdkRelayLog.Log(server);
        GLog.Log(server);
    }

    public void BeforeEnterNextStratgy() => GLog.Log("GameLogicLogin.BeforeEnterNextStratgy");

    /// <summary>The second press within a short time quits.</summary>
    public void OnAndroidBack()
    {
        GLog.Log("--- offical android OnAndroidBack ");
        // After a press at 10.0, one at 11.5 still quits, while one at 11.6 only starts the time
        // anew and shows the tip.
        if (Time.Now - _lastBack > BackTime)
        {
            GLog.Log("--- offical android OnAndroidBack reset backtime");
            _lastBack = Time.Now;
            QuarnTextTipManager.ShowText("AndroidBackClickTips");
        }
        else if (Time.Now > _lastBack)
        {
            // Reached only when time has moved on, so a second call at the very same time does not
            // quit.
            GLog.Log("--- offical android OnAndroidBack try quit");
            App.Quit();
        }
    }

    /// <summary>As soon as its pictures are there; those of the sign-in page come meanwhile. A tap ends it, and who has been here before is spared it.</summary>
    IEnumerator<Wait> PlaySplash(ApplicationLifecycleLoadingPanel_CN panel)
    {
        // For a known player isOver is true from the start, so only the next page's pictures are
        // waited for.
        bool isKnown = SdkRelay.HasUserAgreementData, isOver = isKnown;
        if (!isKnown)
        {
            var pictures = Pictures.Preload("backgrounds/Splash", "title/Logo", "title/Logo_CN");
            yield return Wait.Until(() => pictures.IsDone);
            // If this throws before the callback has run, isOver stays false and the sign-in page
            // is not built behind the note.
            ShowOrGiveUp(() => panel.SetSplash("default", () => isOver = true));
        }
        var next = Pictures.Preload("backgrounds/Loading", "title/Logo", "title/Logo_CN", "ui");
        // Both are needed: a tap may come before the pictures are loaded, and the pictures before
        // the tap.
        yield return Wait.Until(() => isOver && next.IsDone);
        ShowOrGiveUp(() => OnSplashEnd(panel));
    }

    /// <summary>Without its first page nobody gets into the game: better a true sentence than a picture that stays for ever.</summary>
    static void ShowOrGiveUp(Action show)
    {
        try { show(); }
        catch (Exception e)
        {
            // Logged here because the exception goes no further; the player sees only the note.
            Log.Exception(e);
            GiveUp();
        }
    }

    static void GiveUp() => NoteDialog.Show("Start_Damaged", App.Quit);

    void OnSplashEnd(ApplicationLifecycleLoadingPanel_CN panel)
    {
        Afterimage.Leave(FadeTime);
        panel.SetVersionInfo();
        panel.SetIsShowSlider(false);
        panel.splash.Active = false;
        panel.background.Active = true;
        panel.SetIsShowButton(true);
        panel.progressRoot.Active = true;
        // The click is guarded too, since the login starts inside it.
        panel.buttonEnter.onClick = () => ShowOrGiveUp(() => OnEnterClick(panel));
        panel.showMsg1.onClick = static () => ShowPage("server");
        panel.showMsg2.onClick = static () => ShowPage("termsOfSubscription");
        panel.showMsg3.onClick = static () => ShowPage("children");
        panel.showAgree.onClick = new AndroidOtherChannelUserTip { OnUserChoose = agreed => panel.mToggle.Value = agreed }.ShowAgreePage;
        panel.ageTip.onClick = new AgeAgreementWebview().Show;
        // Each visit asks for consent again. Both are cleared by hand before OnAgreementToggle is
        // attached, so the handler takes no part in this reset.
        SdkRelay.IsUserAgreeUserAgreement = panel.mToggle.Value = false;
        panel.toggleGroup.Active = true;
        panel.mToggle.Changed += OnAgreementToggle;
        QevGame.Sdk.Analytics?.Track_First_Open();
        OfferUpdate();
    }

    void OfferUpdate()
    {
        var config = QuarnCloudConfigManager.Instance.config;
        bool isForce = config.upgradeType == 1;
        // Type 1 is offered every time, type 2 only while _updateOffered is false, and any other
        // type not at all.
        if (!isForce && (config.upgradeType != 2 || _updateOffered)) return;
        _updateOffered |= !isForce;
        GLog.Log("--- handle cloud config Forceupdate url=" + config.upgradeURI);
        Popups.OpenUpdatePopUp(isForce);
    }

    void OnAgreementToggle(bool on)
    {
        GLog.Log("--- onToggle=" + on);
        SdkRelay.IsUserAgreeUserAgreement = on;
        // Taking the consent back only clears the flag; the platform is told of agreement alone.
        if (on) PlatformHelper.Platform.onPrivacyAgreed();
    }

    void OnEnterClick(ApplicationLifecycleLoadingPanel_CN panel)
    {
        // The only way to StartLoginProcess. Without consent the panel shakes and a tip says what
        // is missing.
        if (SdkRelay.IsUserAgreeUserAgreement)
        {
            StartLoginProcess(panel);
            return;
        }
        panel.ShakeAgreement();
        QuarnTextTipManager.ShowText("Start_Accept");
    }

    void StartLoginProcess(ApplicationLifecycleLoadingPanel_CN panel)
    {
        Afterimage.Leave(FadeTime);
        QuarnTextTipManager.Instance.ClearAll();
        // Hidden while the login runs, so it can't be started twice; OnLoginProcessError shows it
        // again.
        panel.buttonEnter.Node.Active = false;
        Popups.OpenLoadingIndicator();
        // Clears a process that is still held before the field is overwritten.
        EndProcess();
        _process = new();
        // The error callback may come without a process; it then counts as code 0 with no message.
        _process.Start(_ => OnLoginProcessComplete(panel), process => OnLoginProcessError(panel, process?.code ?? 0, process?.errorMsg));
    }

    void OnLoginProcessComplete(ApplicationLifecycleLoadingPanel_CN panel)
    {
        Popups.CloseLoadingIndicator();
        QevGame.Sdk.Analytics?.Track_Cn_Login("FINISH", SdkAnalytics.Const_Success);
        Popups.OpenLoginSuccessTip();
        EndProcess();
        AdsRequestHelper.Init();
        GLog.Log("--- ### quarn login success ");
        // The account is handed to the network before the state changes to StartLoading. Without a
        // current account the UID is empty.
        NetworkManager.TakeAccount(UserAccoutManager.Instance.CurrentAccount?.UID ?? "");
        GameLogicManager.Instance.ChangeStrategy(GameLogicState.StartLoading, true);
        panel.toggleGroup.Active = false;
    }

    void OnLoginProcessError(ApplicationLifecycleLoadingPanel_CN panel, int code, string? message)
    {
        panel.buttonEnter.Node.Active = true;
        // He may have changed his mind on the page.
        panel.mToggle.Value = SdkRelay.IsUserAgreeUserAgreement;
        Popups.CloseLoadingIndicator();
        // He knows why, or has been told.
        if (code is not (ProcessLogin.ClosedByPlayer or ProcessLogin.NotIdentified)) Popups.OpenNetworkError();
        // Drops the failed process; the next click makes a new one.
        EndProcess();
        GLog.Log("-- login failed! msg=" + message);
    }

    void EndProcess()
    {
        _process?.Clear();
        _process = null;
    }

    static QuarnLoginPopupManager Popups => QuarnLoginPopupManager.Instance;

    static void ShowPage(string name)
    {
        QuarnTextTipManager.Instance.ClearAll();
        // The name is the page's file name without its ending: "children" opens children.html
        // under PagesUrl.
        QuarnWebViewPopupManager.ShowURL($"{BuildSettings.PagesUrl}/{name}.html");
    }
}

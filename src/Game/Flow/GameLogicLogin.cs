namespace Brimwold;

/// <summary>The start panel: splash, agreement, sign-in.</summary>
public sealed partial class GameLogicLogin : GameLogicStrategy
{
    const float BackTime = 1.5f;

    float _lastBack = -BackTime;

    public GameLogicState GetStrategyType() => GameLogicState.Login;

    public void EnterAfter()
    {
        // The one of the last login may still be there.
        ApplicationLifecycleLoadingPanel_CN.DestroyInstance();
        if (ResourceManager.Load<Template>("UI/Login")?.Create() == null || ApplicationLifecycleLoadingPanel_CN.Instance is not { } panel) return;
        panel.progressRoot.Active = false;
        panel.splash.Active = true;
        panel.SetSplash("default", _ => OnSplashEnd(panel));
        string server = "--- logic_CN  NetworkGlobalDefine.HTTP_SERVER_URL= " + NetworkGlobalDefine.HTTP_SERVER_URL;
        SdkRelayLog.Log(server);
        HLog.Log(server);
    }

    public void BeforeEnterNextStratgy() => GLog.Log("GameLogicLogin.BeforeEnterNextStratgy");

    /// <summary>The second press within a short time quits.</summary>
    public void OnAndroidBack()
    {
        GLog.Log("--- offical android OnAndroidBack ");
        if (Time.Now - _lastBack > BackTime)
        {
            GLog.Log("--- offical android OnAndroidBack reset backtime");
            _lastBack = Time.Now;
            QuarnTextTipManager.Instance.ShowTip(Text("AndroidBackClickTips"), 1);
        }
        else if (Time.Now > _lastBack)
        {
            GLog.Log("--- offical android OnAndroidBack try quit");
            App.Quit();
        }
    }

    static void OnSplashEnd(ApplicationLifecycleLoadingPanel_CN panel)
    {
        panel.SetVersionInfo();
        panel.SetIsShowSlider(false);
        panel.splash.Active = false;
        panel.background.Active = true;
        panel.SetIsShowButton(true);
        panel.progressRoot.Active = true;
        panel.buttonEnter.onClick = () => OnEnterClick(panel);
        panel.showMsg1.onClick = () => ShowPage("server");
        panel.showMsg2.onClick = () => ShowPage("termsOfSubscription");
        panel.showMsg3.onClick = () => ShowPage("children");
        panel.showAgree.onClick = () => panel.ShowAggrement(Text("Page_Terms_Title"), Text("Page_Terms_Text"));
        panel.ageTip.onClick = () => QuarnLoginPopupManager.Instance!.appAgeTip.Node.Active = true;
        panel.mToggle.Value = false;
        panel.toggleGroup.Active = true;
    }

    static void ShowPage(string name) => QuarnWebViewPopupManager.ShowURL($"{BuildSettings.PagesUrl}/{name}.html");
    static string Text(string key) => LanguageManager.Instance.GetLanguageByTID(key);

    static void OnEnterClick(ApplicationLifecycleLoadingPanel_CN panel)
    {
        if (panel.mToggle.Value) OnLoginProcessComplete(panel);
        else QuarnTextTipManager.Instance.ShowTip(Text("Start_Accept"), 1);
    }

    static void OnLoginProcessComplete(ApplicationLifecycleLoadingPanel_CN panel)
    {
        GLog.Log("--- ### quarn login success ");
        GameLogicManager.Instance.ChangeStrategy(GameLogicState.StartLoading, true);
        panel.toggleGroup.Active = false;
    }
}

/*
 * Holds the parts of the start panel and lets other code switch between them: the splash, the
 * channel choice, the buttons and the bar with its step text. Wake publishes the instance and
 * wires the agreement page, whose two answers end in the toggle. The splash is driven by events of
 * its own animation, which decide when it leaves and when the caller's callback runs. While
 * enabled, the panel also listens to button sounds, because it has to supply the click itself
 * until the tables are loaded.
 */
namespace Brimwold;

/// <summary>The start panel: splash, sign-in page and bar. The phases of the game lead it.</summary>
public sealed class ApplicationLifecycleLoadingPanel_CN : StartPanel
{
    public Text? VersionInfo;
    public Node background = null!, splash = null!, progressRoot = null!, buttonRoot = null!;
    public ButtonCtrl buttonEnter = null!, showMsg1 = null!, showMsg2 = null!, showMsg3 = null!, showAgree = null!, ageTip = null!, splashCover = null!;
    public Toggle mToggle = null!;
    public Node toggleGroup = null!;
    public LoadingAgreementCtrl agreement = null!;
    public Animator SplashAnim = null!, AgreementAnim = null!;
    public AnimatorEvent AnimEvent = null!;
    public Node chanelSelectPanel = null!;
    public ButtonCtrl wechatBtn = null!, qqBtn = null!;

    /// <summary>The splashes, by their names.</summary>
    public Node[] objGroup = [];

    public QevText Text_Step = null!;
    public AudioSource m_buttonAudio = null!;

    public static ApplicationLifecycleLoadingPanel_CN? Instance { get; private set; }

    public void SetStep(StartLoadingStep step) => Text_Step.Value = StepName(step);
    public void SetIsShowSlider(bool show) => SliderLoadingProgress.Node.Active = show;
    public void SetIsShowButton(bool show) => buttonRoot.Active = show;

    public void ShowChannelSelect()
    {
        SetIsShowSlider(false);
        background.Active = true;
        SetIsShowButton(false);
        chanelSelectPanel.Active = true;
    }

    /// <summary>Plays the splash of that name. A tap sends its title to its place at once.</summary>
    public void SetSplash(string name, Action onEnd)
    {
        // The animation reports named parts: "End" hands control back through onEnd, and any other
        // name starts the leaving clip. The handler is assigned, not added, so a second SetSplash
        // replaces the callback of the first.
        AnimEvent.OnEventTrigger = part =>
        {
            if (part == "End") onEnd();
            else Leave();
        };
        splashCover.onClick = Leave;
        // Exactly the nodes with this name are shown. A name that matches none hides them all, yet
        // the animation still plays and onEnd still depends on its "End" event.
        foreach (var variant in objGroup) variant.Active = variant.Name == name;
        SplashAnim.Play("Splash");

        // Shared by the tap and the animation event; without a restart, a second call does not
        // begin the leaving clip again.
        void Leave() => SplashAnim.Play("Leave", restart: false);
    }

    /// <summary>Shows where something is missing.</summary>
    public void ShakeAgreement() => AgreementAnim.Play("Shake");

    public void SetVersionInfo()
    {
        if (VersionInfo.Alive()) VersionInfo.Value = MultiLanguageAssistant.GetLanguage("Start_Version", Version);
    }

    public void OnAgree() => Answer(true);
    public void OnReject() => Answer(false);

    public static void DestroyInstance()
    {
        // Does nothing when no panel is alive, so callers need not know whether one was ever
        // opened.
        if (Instance.Alive()) Instance.Node.Destroy();
    }

    public void PlayClickSound() => m_buttonAudio.Play();

    protected override void Wake()
    {
        Instance = this;
        base.Wake();
        agreement.ButtonAgree.onClick = OnAgree;
        agreement.ButtonReject.onClick = OnReject;
        // Tapping beside the page only closes it; the toggle keeps its earlier value, unlike with
        // the two buttons.
        agreement.ButtonCover.onClick = () => agreement.Node.Active = false;
        // A clip that is already set stays; the default sound is loaded only when there is none.
        m_buttonAudio.Clip ??= Assets.Load<AudioClip>("Sound/ButtonBig");
        Text_Step.Value = "";
        QevGame.Sound?.PlayWaltz();
    }

    /// <summary>
    /// The event belongs to the Button type, not to one button, so it also reports buttons of other
    /// windows. OnDisable must take the handler off again, or a hidden panel would go on playing
    /// clicks.
    /// </summary>
    protected override void OnEnable() => Button.Sounded += OnClick;
    protected override void OnDisable() => Button.Sounded -= OnClick;

    protected override void OnDestroy()
    {
        // If a newer panel has already put itself into Instance, the late end of the old one must
        // not clear it.
        if (Instance == this) Instance = null;
    }

    /// <summary>Until the sounds of the game are loaded, the panel brings its own, for the windows over it too.</summary>
    void OnClick(Button button)
    {
        if (!CsvAssistant.IsLoaded && PlayerPrefsManager.Instance.Sound.Value) PlayClickSound();
    }

    void Answer(bool agreed)
    {
        mToggle.Value = agreed;
        agreement.Node.Active = false;
    }
}

/*
 * Runs the opening of a start panel. Wake publishes the instance and writes the first step and the
 * version, then Start plays a sequence in which the splash gives way to the loading group. The
 * bar, its percent text and the step names come from StartPanel, which is why both overrides also
 * call their base.
 */
namespace Brimwold;

/// <summary>The start panel of the global edition: the splash fades, and the bar fades in. This edition never opens it.</summary>
public sealed class ApplicationLifecycleLoadingPanel : StartPanel
{
    public const string Template = "UI/LoginGlobal";

    const float SplashTime = 2.5f, FadeTime = .5f;

    public QevText? Text_LoadContent;
    public Group splashRootCanvasGroup = null!, splashLogoCanvasGroup = null!, loadingCanvasGroup = null!;
    public QevText Text_Version = null!;

    public static ApplicationLifecycleLoadingPanel? Instance { get; private set; }

    public void SetLoadContent(StartLoadingStep type)
    {
        // The step text is optional, so a layout without it skips this instead of failing in Wake.
        if (Text_LoadContent.Alive()) Text_LoadContent.Value = StepName(type);
    }

    protected override void Wake()
    {
        Instance = this;
        base.Wake();
        SetLoadContent(StartLoadingStep.eStartUp);
        Text_Version.Value = Version;
    }

    protected override void Start()
    {
        base.Start();
        splashRootCanvasGroup.Node.Active = loadingCanvasGroup.Node.Active = true;
        splashRootCanvasGroup.Alpha = splashLogoCanvasGroup.Alpha = 1;
        loadingCanvasGroup.Alpha = 0;
        // The parts run one after another: 2.5 s of splash, .5 s fading out, then .5 s fading in,
        // so the bar is fully visible after 3.5 s. Unscaled keeps this going while game time
        // stands still.
        Sequence.Of(Node).Wait(SplashTime)
            .Append(Fade(splashRootCanvasGroup, 0))
            .Call(() => splashRootCanvasGroup.Node.Active = false)
            .Append(Fade(loadingCanvasGroup, 1))
            .Unscaled();
    }

    protected override void OnDestroy() => Instance = null;

    static Tween Fade(Group group, float alpha) => Tween.Float(() => group.Alpha, a => group.Alpha = a, alpha, FadeTime).Ease(Ease.Linear);
}

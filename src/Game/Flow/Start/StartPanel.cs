using System.Globalization;

namespace Brimwold;

/// <summary>What the start panels of both editions have in common: a bar that glides, and the version.</summary>
public abstract class StartPanel : Component
{
    const float FullBarTime = .5f;

    public ProgressbarCtrl SliderLoadingProgress = null!;
    public QevText TextProgress = null!;

    /// <summary>Lets the bar glide to this percent from wherever it is, also while the game is paused.</summary>
    public void SetLoadingPercent(int percent) => UpdateProgressAni(percent);

    public void UpdateProgressAni(int percent)
    {
        Tweens.Kill(this);
        float target = percent / 100f;
        Tween.Float(() => SliderLoadingProgress.CurrentPercent, ShowPercent, target, Math.Abs(SliderLoadingProgress.CurrentPercent - target) * FullBarTime)
            .WithTarget(this).Unscaled();
    }

    protected override void Wake()
    {
        SliderLoadingProgress.MaxValue = 100;
        ShowPercent(0);
    }

    protected override void Start() => UpdateProgressAni(0);

    protected static string StepName(StartLoadingStep step) => MultiLanguageAssistant.GetLanguage($"Start_Step{(int)step}");

    /// <summary>Name and number of the program, and the version of its content.</summary>
    public static string Version => $"{PlatformHelper.GetAppVersionName()}.{PlatformHelper.GetAppVersionCode()}.{S3SendMgr.Instance.GetVersion()}";

    void ShowPercent(float part)
    {
        SliderLoadingProgress.CurrentPercent = part;
        TextProgress.Value = SliderLoadingProgress.CurrentPercent.ToString("P0", CultureInfo.InvariantCulture);
    }
}

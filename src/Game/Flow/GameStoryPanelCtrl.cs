using Brimwold.UI;

namespace Brimwold;

/// <summary>Tells the story of the town again, without a sound and without leading anywhere.</summary>
public sealed class GameStoryPanelCtrl : UIBase
{
    const float LastRest = .5f;

    /// <summary>The pictures tell when a caption begins, by its key, and with this behind it when it ends.</summary>
    const string End = "_End";

    static readonly string[] Captions = ["StoryText1", "StoryText2", "StoryText3", "StoryText4"];

    public RigSequence SkeletonAnim = null!;
    public ButtonCtrl SkipBtn = null!;
    public Text SkipText = null!, StoryText = null!;

    /// <summary>How the caption comes and goes: seconds, and its alpha over a time of 1.</summary>
    public float ShowTextTime = .2f, HideTextTime = .1f;
    public Curve ShowAlphaCurve = null!, HideAlphaCurve = null!;

    Routine? _fade;

    public override void OnInit()
    {
        SkipBtn.onClick = CloseSelf;
        SkeletonAnim.Happened += HandleAnimEvent;
        SkeletonAnim.Ended += () => StartRoutine(CloseAfter(LastRest));
    }

    public override void OnShow()
    {
        _fade?.Stop();
        StoryText.Value = "";
        SkeletonAnim.Play();
    }

    /// <summary>The world behind it is the next to be seen.</summary>
    public override void OnClose() => QevGame.MainCamera?.DOCameraHeight();

    public override void OnLanguageChange() => SkipText.Value = MultiLanguageAssistant.GetLanguage("Common_Skip");

    void HandleAnimEvent(string name)
    {
        bool ends = name.EndsWith(End);
        string caption = ends ? name[..^End.Length] : name;
        if (!Captions.Contains(caption)) return;
        _fade?.Stop();
        if (!ends) StoryText.Value = MultiLanguageAssistant.GetLanguage(caption);
        _fade = StartRoutine(ends ? FadeText(HideTextTime, HideAlphaCurve, () => StoryText.Value = "") : FadeText(ShowTextTime, ShowAlphaCurve, null));
    }

    IEnumerator<Wait> FadeText(float seconds, Curve alpha, Action? onFinish)
    {
        for (float time = 0; time < seconds;)
        {
            time += Time.UnscaledDelta;
            UIAssistant.SetAlpha(StoryText, alpha.At(Math.Min(time / seconds, 1)));
            yield return Wait.Frame;
        }
        UIAssistant.SetAlpha(StoryText, alpha.At(1));
        onFinish?.Invoke();
    }

    IEnumerator<Wait> CloseAfter(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        CloseSelf();
    }
}

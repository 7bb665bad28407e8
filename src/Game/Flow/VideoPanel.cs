/*
 * Plays the opening story as a drawn sequence with music and timed captions, then leads on into
 * the game. OnShow resets everything and starts Begin, which waits for the window to be whole
 * before it reveals the root. From then on OnUpdate runs the caption clock and follows the pause
 * state. The end of the sequence and the skip button both go through OnClickClose, whose
 * transition calls OnTransitionDone to choose the first battle or the main screen. OnClose marks
 * the story as seen.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>The story of the town, at the first start.</summary>
public sealed class VideoPanel : UIBase
{
    const string SeenKey = "new_player_first_entry";
    const float SkipTime = 3, FadeTime = .4f, HideTime = .2f;
    const int FirstMission = 1;

    /// <summary>Seconds since the beginning, and the number of the text.</summary>
    static readonly (float Time, int TextId)[] infoTimes = [(.5f, 301), (3, 302), (5, 303), (12, 304)];

    public ButtonCtrl Button_Close = null!;
    public QevText TextSkip = null!, Text_Info = null!;
    public RigSequence m_videoPlayer = null!;
    public AudioSource m_audio = null!;
    public Animator infoAni = null!;

    /// <summary>
    /// Index of the next caption in infoTimes, not of the one showing; equal to its length once all
    /// have been shown.
    /// </summary>
    int _caption;
    float _elapsed;
    bool _isHeld;

    /// <summary>On this device; then the start goes straight to the main screen.</summary>
    public static bool IsSeen
    {
        get => PlayerPrefsEncrypt.GetInt(SeenKey) == 1;
        set => PlayerPrefsEncrypt.SetInt(SeenKey, value ? 1 : 0);
    }

    public override void OnInit()
    {
        Button_Close.onClick = OnClickClose;
        m_audio.Clip = Assets.Load<AudioClip>("Sound/Bedtime");
    }

    public override void OnShow()
    {
        Text_Info.Value = "";
        (_caption, _elapsed, _isHeld) = (0, 0, false);
        m_videoPlayer.Ended += OnVideoEnd;
        m_audio.Mute = !PlayerPrefsManager.Instance.Music.Value;
        Button_Close.Node.Active = GetRoot().Active = false;
        StartRoutine(Begin());
    }

    public override void OnUpdate()
    {
        // The root is hidden until Begin shows it, so waiting for the pictures does not use up
        // caption time.
        if (!GetRoot().Active) return;
        // Stands before the caption check, so that pausing still works after the last caption.
        if (GameModules.IsPaused != _isHeld) Hold(!_isHeld);
        if (_caption == infoTimes.Length) return;
        float before = infoTimes[_caption].Time - _elapsed, left = before - Time.Delta;
        _elapsed += Time.Delta;
        // True only in the frame that crosses the .2 s mark, so Hide plays once. For the caption
        // at 3 s, with 2.79 s elapsed and a frame of .02 s, before is .21 and left is .19. The
        // first caption has no predecessor to hide.
        if (_caption > 0 && before > HideTime && left <= HideTime) infoAni.Play("Hide");
        if (left >= 0) return;
        Text_Info.Value = MultiLanguageAssistant.GetLanguage(infoTimes[_caption++].TextId);
        infoAni.Play("Show");
    }

    public override void OnClose()
    {
        IsSeen = true;
        StopRoutines();
        // Stops the sequence that would show the skip button, which Begin ties to this window.
        Tweens.Kill(this);
        m_videoPlayer.Ended -= OnVideoEnd;
    }

    public override void OnLanguageChange() => TextSkip.Value = MultiLanguageAssistant.GetLanguage("Common_Skip");

    static bool IsFirstShift => GameDataHub.User is { Info: { IsNewUser: true, Level: 1 } } user && user.Chapter.GetCurrentChapterId() <= FirstMission;

    /// <summary>The loading panel stays until the first pictures are there.</summary>
    IEnumerator<Wait> Begin()
    {
        m_videoPlayer.Play();
        yield return WindowNavigator.UntilWhole();
        // The order matters: the afterimage is taken while the loading panel still exists, and
        // that panel is destroyed only after the root is visible.
        Afterimage.Leave(FadeTime);
        GetRoot().Active = true;
        ApplicationLifecycleLoadingPanel_CN.DestroyInstance();
        QevGame.Sound?.MusicFadeOut(MusicPlayLayer.Main, true);
        m_audio.Play();
        Sequence.Of(this).Wait(SkipTime).Call(() => Button_Close.Node.Active = true);
        // Prepares the battle that OnTransitionDone enters under the same condition.
        if (IsFirstShift) BattleEntry.Prepare(FirstMission);
    }

    /// <summary>The captions go by the time of the game, which stands still by itself.</summary>
    void Hold(bool hold)
    {
        m_videoPlayer.IsPaused = _isHeld = hold;
        if (hold) m_audio.Pause();
        else m_audio.Play();
    }

    void OnVideoEnd()
    {
        GLog.Log("{0}.loopPointReached", nameof(VideoPanel));
        // Reaching the end takes the same way out as skipping.
        OnClickClose();
    }

    void OnClickClose()
    {
        m_videoPlayer.IsPaused = true;
        m_audio.Pause();
        WindowNavigator.OpenWithTransition(OnTransitionDone);
    }

    /// <summary>Somebody new fights before he sees anything else.</summary>
    void OnTransitionDone()
    {
        CloseSelf();
        BrimwoldOutside.mainMenuEntered = true;
        if (IsFirstShift) BattleEntry.Enter(GameMode.MainMission, FirstMission);
        else GameLogicManager.Instance.ChangeStrategy(GameLogicState.Outside, true);
    }
}

/*
 * Shows one advert for ten seconds and tells the Listener how it ended. Update counts down and
 * reports the reward at zero, while the player can still see the view; closing it then reports
 * OnAdClose, and leaving sooner reports OnSkippedVideo. From Wake to OnDestroy the game is paused
 * and silent.
 */
namespace Brimwold;

/// <summary>An advert and its count-down. Whoever leaves early gets nothing. A battle stands still meanwhile.</summary>
public sealed class AdvertView : SdkDialog
{
    const float Length = 10;

    static int _next;

    public List<Node> Adverts = [];
    public Node Running = null!, Done = null!, Early = null!;
    public Text Left = null!;
    public ProgressbarCtrl Time = null!;
    public ButtonCtrl Close = null!, Finish = null!, Leave = null!, Stay = null!;

    float _left = Length;

    public RewardVideoListener? Listener { get; set; }

    protected override void Wake()
    {
        foreach (var advert in Adverts) advert.Active = false;
        // The static counter outlives the view, so the adverts take turns: with three of them 0,
        // 1, 2, 0.
        Adverts[_next++ % Adverts.Count].Active = true;
        Time.MaxValue = 1000;
        Close.onClick = OnBack;
        Finish.onClick = Leave.onClick = End;
        Stay.onClick = () => Early.Active = false;
        ShowTime();
        Hush(true);
    }

    protected override void Update()
    {
        // The count stands still while the player is asked whether to leave, and stops at zero, so
        // the reward is reported once.
        if (_left <= 0 || Early.Active) return;
        _left -= Engine.Time.UnscaledDelta;
        ShowTime();
        if (_left > 0) return;
        Running.Active = false;
        Done.Active = true;
        Listener?.OnRewardVerify(true);
    }

    protected override void OnDestroy() => Hush(false);

    protected override void OnBack()
    {
        if (_left > 0) Early.Active = !Early.Active;
        else End();
    }

    void End() => Dismiss(() =>
    {
        if (_left > 0) Listener?.OnSkippedVideo();
        else Listener?.OnAdClose();
    });

    void ShowTime()
    {
        // Rounded up: 9.2 seconds left read as 10, with the bar at 0.08.
        Left.Key = $"Advert_Left({MathF.Ceiling(Math.Max(_left, 0))})";
        Time.CurrentPercent = 1 - _left / Length;
    }

    static void Hush(bool on)
    {
        GameModules.SetPause(on);
        QevGame.Sound?.SetAudioListenerEnable(!on);
    }
}

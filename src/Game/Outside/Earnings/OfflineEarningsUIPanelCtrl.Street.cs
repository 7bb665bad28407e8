/*
 * Drives the panel's two moving parts. OnUpdate advances the monster each frame and, while the
 * chest is visible, redraws the time about once a second; ShowStreet starts a tween that ends in
 * Shoot, whose animation moments wake the monster. The monster's OnInit must have run before
 * ShowStreet, since its drawing starts from the position stored there.
 */
namespace Brimwold;

// The clock of the patrol, and the street: the hero comes, stands and shoots, and at each shot a monster falls.
public sealed partial class OfflineEarningsUIPanelCtrl
{
    const float ClockStep = 1, Pause = .2f, Walk = 1;

    static readonly Color FullColor = new(.667f, .953f, 1);

    public Node PartolDayRoot = null!, PartolNightRoot = null!, StartPlaceHolder = null!, EndPlaceHolder = null!;
    public AvatarPlayer AvatarPlayer = null!;
    public OfflineEarningsMonsterCtrl m_monsterCtrl = null!;

    Color? _timeColor;
    float _sinceClock;

    public override void OnUpdate()
    {
        m_monsterCtrl.OnUpdate(Time.UnscaledDelta);
        if (m_offlineNode.Active && (_sinceClock += Time.UnscaledDelta) >= ClockStep) ShowTime();
    }

    void ShowTime()
    {
        _sinceClock = 0;
        // A start that lies ahead of the synchronized clock counts as zero seconds, not as a
        // negative span.
        var elapsed = TimeSpan.FromSeconds(Math.Max(GameUtils.TimeMgr.FakeServeUTC - Patrol.HangUpTimestamp, 0));
        bool full = Patrol.IsHangUpTimeFull;
        ReceiveRedCtrl.Value = Patrol.IsRedDotTime ? 1 : 0;
        // Remembers the text's own colour before the first change, so that it can return once the
        // patrol is no longer full.
        _timeColor ??= Text_Time.Color;
        Text_Time.Color = full ? FullColor : _timeColor.Value;
        Text_Time.Value = full
            ? MultiLanguageAssistant.GetLanguage("OfflineEarningsPanel_TimeTitleMax")
            : MultiLanguageAssistant.GetLanguage("OfflineEarningsPanel_TimeTitle", LanguageManager.Instance.FormatTimeSpan(elapsed));
    }

    void ShowStreet()
    {
        // 20:59 is still day, 21:00 is night.
        PartolDayRoot.Active = Time.Clock.GetLocalNow().Hour is >= 8 and <= 20;
        PartolNightRoot.Active = !PartolDayRoot.Active;
        m_monsterCtrl.OnShow();
        AvatarPlayer.PlayAnimation(0, "Move", true);
        AvatarPlayer.Node.LocalPosition = StartPlaceHolder.LocalPosition;
        Sequence.Of(this).Wait(Pause).Append(AvatarPlayer.Node.MoveTo(EndPlaceHolder.LocalPosition, Walk)).Call(Shoot).Unscaled();
    }

    void Shoot()
    {
        if (AvatarPlayer.PlayAnimation(0, "Show_SanDanQiang", true) is { } shooting) shooting.Happened += moment =>
        {
            if (moment == "Start") m_monsterCtrl.Play();
        };
    }
}

/*
 * Keeps the player informed during a battle, partly by polling and partly by events. OnShow takes
 * the present values and registers its handlers; Update then compares clock and kills each frame
 * and beats the heart of a hero in danger. Gold, evolutions, bombs and wave notices come through
 * the battle listener, and hurt through the hero himself. OnClose takes back each registration of
 * OnShow, so the two must change together.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>What the player sees over every battle: gold, clock, kills, and warnings of what comes.</summary>
public sealed partial class BattleUICtrl : UIBase
{
    const int WarningSound = 27;
    const string WarningMotion = "BattlePanelTween";

    /// <summary>In seconds. The music falls silent before a boss.</summary>
    const float EnemyWarningTime = 5, BossWarningTime = 3;

    /// <summary>Less gold that is missing is there at once; more counts up so many seconds.</summary>
    const int CountedGold = 600;
    const float CountTime = .5f;

    public Animator PanelAnimator = null!, GoldAnimator = null!, FlashBombAnimator = null!, WarningAnimator = null!, EvolutionAnimator = null!, HurtAnimator = null!, HeartAnimator = null!;
    public Text Text_Gold = null!, Text_Time = null!, Text_EnemyKill = null!, Text_Warning = null!, Text_Evolution = null!;
    public ButtonCtrl ButtonPause = null!;

    /// <summary>Below this part of his health his heart is seen and heard, once in so many seconds.</summary>
    const float Danger = .3f, HeartPause = 1;
    const int HeartSound = 5167;

    /// <summary>
    /// Seconds to the next beat. It runs only while he is in danger and keeps its rest when he
    /// recovers; from 0 the first beat comes at once.
    /// </summary>
    float _heart;
    /// <summary>
    /// _gold is the amount last heard of, _goldShown the number on the screen, which lags behind
    /// while it counts.
    /// </summary>
    int _gold, _goldShown, _killsShown, _secondShown;

    static int Gold => BattleManager.RewardState?.GetGold() ?? 0;

    public override void OnInit()
    {
        ButtonPause.onClick = OnPauseClick;
        PrepareDebug();
    }

    /// <summary>Does nothing in a release.</summary>
    partial void PrepareDebug();

    public override void OnShow()
    {
        (_gold, _goldShown, _killsShown, _secondShown) = (Gold, Gold, -1, -1);
        Text_Gold.Value = $"{_gold}";
        // The -1 set above differs from a clock or count at 0, so both texts are written now.
        ShowTimeAndKills();
        PanelAnimator.Play("Show");
        WarningAnimator.Play("Enter");
        var events = BattleManager.BattleListener;
        events.Add(BattleEvent.GoldChange, OnGoldChange);
        events.Add(BattleEvent.ScreenBombExplosion, OnScreenBombExplosion);
        events.Add(BattleEvent.FlushNotice, OnFlushNotice);
        events.Add(BattleEvent.Evolution, OnEvolution);
        if (BattleManager.PlayerState is { } hero) hero.HurtShownEvent += ShowHurt;
        QevGame.Event.AddReceiver(EventType.ShowGamePause, OnBackKey);
    }

    public override void OnClose()
    {
        // A warning still waiting would otherwise fade the music and play its end after the window
        // has closed.
        Tweens.Kill(WarningMotion);
        var events = BattleManager.BattleListener;
        events.Remove(BattleEvent.GoldChange, OnGoldChange);
        events.Remove(BattleEvent.ScreenBombExplosion, OnScreenBombExplosion);
        events.Remove(BattleEvent.FlushNotice, OnFlushNotice);
        events.Remove(BattleEvent.Evolution, OnEvolution);
        if (BattleManager.PlayerState is { } hero) hero.HurtShownEvent -= ShowHurt;
        QevGame.Event.RemoveReceiver(EventType.ShowGamePause, OnBackKey);
    }

    protected override void Update()
    {
        ShowTimeAndKills();
        // The pattern turns away both a missing and a dead hero. At exactly .3 there is no beat,
        // at .29 there is.
        if (BattleManager.PlayerState is not { IsDead: false } hero || hero.GetHpPercent() >= Danger || BattleManager.GameOverStarted) return;
        _heart -= Time.Delta;
        if (_heart > 0) return;
        _heart = HeartPause;
        HeartAnimator.Play("Beat");
        QevGame.Sound?.PlayUI(HeartSound, 1);
    }

    void ShowTimeAndKills()
    {
        // The cast drops the fraction, so the text is built once a second: 59.2 and 59.9 both give
        // 59.
        if (Changed(ref _secondShown, (int)(BattleManager.WaveManager?.CurrentTime ?? 0))) Text_Time.Value = UIAssistant.GetGameTimeString(_secondShown);
        if (Changed(ref _killsShown, BattleManager.KillCount)) Text_EnemyKill.Value = $"{_killsShown}";
    }

    /// <summary>
    /// Remembers the value as a side effect, so a second call with the same one returns false.
    /// </summary>
    static bool Changed(ref int shown, int value)
    {
        if (shown == value) return false;
        shown = value;
        return true;
    }

    void OnGoldChange(object[] args)
    {
        // Must stand before _gold is overwritten, or a gain could not be told from a loss.
        // Spending plays nothing.
        if (Gold > _gold) GoldAnimator.Play("Change");
        _gold = Gold;
        // Two counts at once would both write the same text.
        Tweens.Kill(Text_Gold);
        // Starts from the number on the screen, not from the old amount. From 100 to 800 are 700,
        // which count for half a second; from 100 to 500 are 400, with a duration of 0. A loss is
        // negative and so takes 0 too.
        Tween.Int(() => _goldShown, ShowGold, _gold, _gold - _goldShown >= CountedGold ? CountTime : 0).Ease(Ease.Linear).WithTarget(Text_Gold);
    }

    /// <summary>
    /// The assignment inside the text keeps _goldShown in step, so a count that is cut off goes on
    /// from where it stood.
    /// </summary>
    void ShowGold(int value) => Text_Gold.Value = $"{_goldShown = value}";
    void ShowHurt() => HurtAnimator.Play("Hurt");

    void OnEvolution(object[] args)
    {
        if (CsvAssistant.GetWeaponCsv().GetRowByKey(GameAssistant.GetListenerParam(args, 0, 0)) is not { } weapon) return;
        Text_Evolution.Value = MultiLanguageAssistant.GetLanguage(weapon.NameId);
        EvolutionAnimator.Play("Show");
    }

    void OnScreenBombExplosion(object[] args) => FlashBombAnimator.Play("FlashBomb");

    void OnFlushNotice(object[] args)
    {
        var notice = (FlushNoticeEvent)GameAssistant.GetListenerParam(args, 0, 0);
        // Stands before the filter below: notices that show no warning are tracked as well.
        Track(notice, GameAssistant.GetListenerParam(args, 2, 0));
        if (notice is not (FlushNoticeEvent.EnemyWaveWarning or FlushNoticeEvent.BoseWaveWarning)) return;
        bool boss = notice == FlushNoticeEvent.BoseWaveWarning;
        QevGame.Sound?.PlayUI(WarningSound, 1);
        // The format D writes the number of the notice, not its name, so the language key is
        // "Warning" and that number.
        Text_Warning.Value = MultiLanguageAssistant.GetLanguage($"Warning{notice:D}");
        WarningAnimator.Play("Warning");
        // Without this the end of an earlier warning would cut the new one short.
        Tweens.Kill(WarningMotion);
        Sequence.Of(this).Wait(boss ? BossWarningTime : EnemyWarningTime).Call(() =>
        {
            if (boss) QevGame.Sound?.MusicFadeOut(MusicPlayLayer.Main, true);
            WarningAnimator.Play("Finish");
        }).WithId(WarningMotion);
    }

    static void Track(FlushNoticeEvent notice, int waveId)
    {
        if (QevGame.Sdk.Analytics is not { } analytics) return;
        // The end is sent while the old wave is still set, hence before SetWave. With m_wave at 0
        // none is sent.
        if (analytics.m_wave != 0) analytics.Track_Wave_End();
        analytics.SetWave(waveId);
        analytics.SetWaveType((int)notice);
    }

    /// <summary>Finger and back key may both ask for it, also while another window is just coming.</summary>
    static void OnPauseClick()
    {
        if (!GameModules.IsPaused) QevGame.UI.OpenUI(WindowID.InGamePause);
    }

    static void OnBackKey(EventDispatcher.Event evt) => OnPauseClick();
}

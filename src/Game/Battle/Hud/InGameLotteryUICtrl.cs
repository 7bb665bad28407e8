/*
 * Runs the wheel of a chest from its entrance to the handing out of prizes, while the battle is
 * paused. The phases go from Intro through Ready and Spinning to Over, and clicks count only in
 * the phase they belong to. The wheel reports by two events when it is ready and when it has
 * stopped; a skip leads to the same ShowResult. TakePrizes then teaches the skills, adds the gold
 * and closes. What OnShow pauses, counts and registers, OnClose undoes.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Opens a chest: lights run over a wheel of prizes, and the hero learns what they stop at. The battle stands still meanwhile.</summary>
public sealed class InGameLotteryUICtrl : UIBase
{
    const string TweenId = LotteryUISlotResult.TweenId;
    const string ShowFinish = "UI_Event_LotteryPanel_SlotShowFinish", SpinFinish = "UI_Event_LotteryPanel_SlotSpinFinish";
    const int Music = 18, GoldItem = 2;

    /// <summary>How many chests of a kind the player watches to the end before he is told that he can skip them.</summary>
    const int Watched = 3;

    enum Phase { Intro, Ready, Spinning, Over }

    public Animator Animator = null!;
    public LotteryUISlotTrain SlotTrain = null!;
    public LotteryUISlotResult SlotResult = null!;
    public ButtonCtrl ButtonStart = null!, ButtonSkipAnimation = null!, ButtonContinue = null!;
    public Text TextSkip = null!;

    Phase _phase;

    /// <summary>
    /// What is learned, which may differ from what the wheel shows.
    /// </summary>
    List<int> _learnIds = [];
    int _gold;

    /// <param name="Prizes">What is shown, and what is learned: the same when it is below 1.</param>
    public sealed record LotteryParam(List<(int Id, int LearnId)> Prizes, int Gold);

    Node StartBadge => ButtonStart.Node.Parent!;

    public override void OnInit()
    {
        ButtonStart.onClick = OnStartClick;
        ButtonSkipAnimation.onClick = OnSkipClick;
        ButtonContinue.onClick = TakePrizes;
    }

    public override void OnShow()
    {
        var (prizes, gold) = (LotteryParam)TransferData!;
        // A prize (7, 0) teaches 7, a prize (7, 12) teaches 12.
        _learnIds = prizes.ConvertAll(static prize => prize.LearnId < 1 ? prize.Id : prize.LearnId);
        _gold = gold;
        GameModules.SetPause(true);
        // Paired with the decrement in OnClose. While it is above 0 the challenge button does not
        // open its sheet.
        WindowNavigator.BattleWindows.BlockingPanelCount++;
        WindowNavigator.BattleWindows.Listener?.Add(ShowFinish, OnSlotShowFinish);
        WindowNavigator.BattleWindows.Listener?.Add(SpinFinish, OnSlotSpinFinish);
        QevGame.Sound?.PlayMusicNormal(Music, MusicPlayLayer.Special, false);
        TellAnalytics();

        const float wait = .5f, size = 1.2f, time = .16f;
        _phase = Phase.Intro;
        // It is seen a moment before the wheel is ready: a tap would press it, and do nothing.
        ButtonStart.Enabled = false;
        ShowSkip(false);
        SlotResult.Reset();
        Animator.Play("Show");
        SlotTrain.Show(prizes, gold);
        StartBadge.LocalScale = default;
        // The badge starts at size 0, waits .5 seconds, grows to 1.2 and settles at 1, which takes
        // .82 seconds in all.
        NewSequence().Wait(wait).Append(StartBadge.ScaleTo(size, time)).Append(StartBadge.ScaleTo(1, time));
    }

    /// <summary>Whoever closes it: the battle goes on.</summary>
    public override void OnClose()
    {
        Tweens.Kill(TweenId);
        WindowNavigator.BattleWindows.Listener?.Remove(ShowFinish, OnSlotShowFinish);
        WindowNavigator.BattleWindows.Listener?.Remove(SpinFinish, OnSlotSpinFinish);
        GameModules.SetPause(false);
        WindowNavigator.BattleWindows.BlockingPanelCount--;
        QevGame.Sound?.MusicStop(MusicPlayLayer.Special);
        BattleManager.BattleListener.Broadcast(BattleEvent.TriggerPlayerInvincible);
    }

    protected override void Update()
    {
        if (!Input.WentDown(Key.Pad0)) return;
        // The key needs no visible button: it can skip a spin before the hint has appeared. In
        // Intro and Over it does nothing.
        if (_phase == Phase.Ready) OnStartClick();
        else OnSkipClick();
    }

    void OnSlotShowFinish(object[] param)
    {
        _phase = Phase.Ready;
        ButtonStart.Enabled = true;
    }

    void OnStartClick()
    {
        if (_phase != Phase.Ready) return;
        _phase = Phase.Spinning;
        SlotTrain.StartSlot();
        const float wait = .5f, time = .2f, hint = .8f;
        // The hint comes 1.5 seconds after the start: .5, .2 and .8.
        NewSequence().Wait(wait).Append(StartBadge.ScaleTo(0, time)).Wait(hint).Call(ShowSkipHint);
    }

    void ShowSkipHint()
    {
        // The order matters, as IsWatched also counts: once the function is open it is not called,
        // and the hint comes each time.
        if (!SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.InGameLotteryPanelSkilAnimation) && IsWatched()) return;
        const float time = 1;
        ShowSkip(true);
        UIAssistant.SetAlpha(TextSkip, 0);
        TextSkip.FadeTo(1, time).Ease(Ease.QuartOut).Loop(swing: true).Unscaled().WithId(TweenId);
    }

    /// <summary>Counts the chests with so many prizes, over all runs.</summary>
    bool IsWatched()
    {
        string key = $"LotteryPlayedSkillCount{_learnIds.Count}";
        // True means that this chest is still to be watched. The first three calls find 0, 1 and
        // 2, store one more and return true; from the fourth on it finds 3, stores nothing and
        // returns false.
        int seen = Prefs.GetInt(key);
        if (seen < Watched) Prefs.SetInt(key, seen + 1);
        return seen < Watched;
    }

    void OnSkipClick()
    {
        if (_phase != Phase.Spinning) return;
        // Ends the waiting hint too, which would otherwise appear over the result.
        Tweens.Kill(TweenId);
        // The kill may have stopped the badge halfway through shrinking.
        StartBadge.LocalScale = default;
        SlotTrain.SkipAnimation();
        ShowResult();
    }

    void OnSlotSpinFinish(object[] param) => ShowResult();

    void ShowResult()
    {
        // From here on a skip is ignored.
        _phase = Phase.Over;
        ShowSkip(false);
        SlotResult.ShowResult(SlotTrain.GetResultList());
    }

    void TakePrizes()
    {
        // Prizes are handed out only here, not in OnClose.
        foreach (int id in _learnIds) BattleManager.LearnSkill(id);
        BattleManager.RewardState!.AddGold(_gold, false, true);
        CloseSelf();
    }

    void ShowSkip(bool shown) => TextSkip.Node.Active = ButtonSkipAnimation.Node.Active = shown;

    void TellAnalytics()
    {
        List<(int, int)> prizes = _learnIds.ConvertAll(static id => (id, 1));
        // Gold goes first, as an item with its amount: 500 gold and skill 7 give (2, 500), (7, 1).
        // Without gold there is no such entry.
        if (_gold > 0) prizes.Insert(0, (GoldItem, _gold));
        QevGame.Sdk.Analytics?.AddSlot(prizes);
    }

    /// <summary>
    /// Unscaled because OnShow has paused the battle; the common id lets one Kill end them all.
    /// </summary>
    static Sequence NewSequence() => Sequence.Of().WithId(TweenId).Unscaled();
}

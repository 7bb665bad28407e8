/*
 * Lets the display of level and experience follow the hero at its own pace, by three states.
 * Filling raises the bar until it is full, LevelUp celebrates and then asks the battle for a
 * choice, and Choosing rests after the choice was made. From there it goes back to LevelUp if the
 * hero is still ahead, or else to Filling. _shownLevel trails Hero.Level and rises by one only
 * when a choice that was asked for arrives.
 */
using Brimwold.UI;
using Pellack.Framework.Game;

namespace Brimwold;

/// <summary>Level and experience. It also sets the pace: a level is celebrated before the next skill is offered, one after the other.</summary>
public sealed class InGameExpCtrl : UIBase
{
    const int Filling = 0, LevelUp = 1, Choosing = 2, Steps = 1000, LevelUpSound = 15;

    /// <summary>The bar fills so many times in a second. A level is celebrated so long, and after a choice it rests.</summary>
    const float FillSpeed = 2, CelebrationTime = .3f, RestTime = .2f;

    public ProgressbarCtrl ExpSlider = null!, ExpSliderShine = null!;
    public Animator ExpEffectAnimator = null!;
    public Text Text_Level = null!;
    public Particles ExpParticle = null!;

    /// <summary>Arrows to drops stay below the middle of it.</summary>
    public Node IndicatorHolder = null!;

    readonly StateMachine _states = new();
    int _shownLevel;
    /// <summary>
    /// _fill runs from 0 to 1. _time is shared by LevelUp and Choosing, and each sets it to 0 on
    /// entering.
    /// </summary>
    float _fill, _time;
    /// <summary>
    /// True from the request for a choice to its arrival. It tells an earned choice from a gift.
    /// </summary>
    bool _asked;

    static BattlePlayerState Hero => BattleManager.PlayerState!;

    /// <summary>Where the bar is heading.</summary>
    float Target => _shownLevel < Hero.Level ? 1 : Hero.GetExpProgress();

    public override void OnInit()
    {
        ExpSlider.MaxValue = ExpSliderShine.MaxValue = Steps;
        _states.CreateState(Filling)!.AddEnterAction(EnterFilling).AddUpdateAction(Fill);
        _states.CreateState(LevelUp)!.AddEnterAction(Celebrate).AddUpdateAction(AskForChoice);
        _states.CreateState(Choosing)!.AddEnterAction(() => _time = 0).AddUpdateAction(GoOn);
    }

    public override void OnShow()
    {
        (_shownLevel, _asked) = (Hero.Level, false);
        Text_Level.Value = $"{_shownLevel}";
        ExpEffectAnimator.Play("Normal");
        ExpEffectAnimator.Play("Show");
        ExpParticle.Stop(clear: true);
        _states.ChangeState(Filling);
        // Called directly as well, so bar and animation are right at once whatever the change of
        // state runs.
        EnterFilling();
        PublishGuideTopRatio();
        Hero.ExpChangedEvent += OnPlayerExpChanged;
        BattleManager.BattleListener.Add(BattleEvent.LevelUpSkillLearn, OnLevelUpSkillLearn);
        BattleManager.BattleListener.Add(BattleEvent.GameOver, OnGameOver);
        WindowNavigator.BattleWindows.Listener?.Add("UI_Event_SkillLearnPanel_ShowFinish", OnSkillPanelShowFinish);
        WindowNavigator.BattleWindows.Listener?.Add("UI_Event_SkillLearnPanel_HIDE", OnSkillPanelHide);
    }

    public override void OnClose()
    {
        if (BattleManager.PlayerState is { } hero) hero.ExpChangedEvent -= OnPlayerExpChanged;
        BattleManager.BattleListener.Remove(BattleEvent.LevelUpSkillLearn, OnLevelUpSkillLearn);
        BattleManager.BattleListener.Remove(BattleEvent.GameOver, OnGameOver);
        WindowNavigator.BattleWindows.Listener?.Remove("UI_Event_SkillLearnPanel_ShowFinish", OnSkillPanelShowFinish);
        WindowNavigator.BattleWindows.Listener?.Remove("UI_Event_SkillLearnPanel_HIDE", OnSkillPanelHide);
    }

    protected override void Update()
    {
        // While time stands still no state moves on, so neither celebration nor rest runs out
        // during a pause. The states read Hero without a check and rely on this one.
        if (Time.Delta > 0 && BattleManager.PlayerState != null) _states.Update(Time.Delta);
    }

    void EnterFilling()
    {
        // Jumps to the target, since Fill only ever raises the bar: after a level it has to drop
        // from 1 to, say, .2.
        ShowFill(Target);
        ExpEffectAnimator.Play("Normal");
    }

    void Fill(float deltaTime)
    {
        // At speed 2 the way from .2 to 1 takes .4 seconds. Min keeps a long frame from
        // overshooting.
        if (Target > _fill) ShowFill(Math.Min(Target, _fill + FillSpeed * deltaTime));
        if (_fill >= 1 && _shownLevel < Hero.Level) _states.ChangeState(LevelUp);
    }

    void Celebrate()
    {
        (_time, _asked) = (0, false);
        // Already names the new level, although _shownLevel rises only with the choice.
        Text_Level.Value = $"{_shownLevel + 1}";
        ExpEffectAnimator.Play("Full");
        QevGame.Sound?.PlayUI(LevelUpSound, 1);
    }

    void AskForChoice(float deltaTime)
    {
        if (_asked || (_time += deltaTime) < CelebrationTime) return;
        // Set before the call, so that a choice arriving during it is not taken for a gift.
        _asked = true;
        BattleManager.AddPendingLevelUp();
    }

    void GoOn(float deltaTime)
    {
        if ((_time += deltaTime) < RestTime) return;
        if (_shownLevel >= Hero.Level) ExpParticle.Stop();
        // Levels gained together come one by one: shown 3, reached 5, it celebrates 4, waits for a
        // choice, celebrates 5, waits again and then fills.
        _states.ChangeState(_shownLevel < Hero.Level ? LevelUp : Filling);
    }

    void ShowFill(float fill)
    {
        _fill = fill;
        ExpSlider.CurrentValue = ExpSliderShine.CurrentValue = (int)(fill * Steps);
    }

    void OnPlayerExpChanged()
    {
        if (_states.CurrentStateName == Filling && !ExpEffectAnimator.IsPlaying("AddExp")) ExpEffectAnimator.Play("AddExp");
    }

    void OnLevelUpSkillLearn(object[] args)
    {
        // A choice for which it has not asked is a gift: the level that he has reached is still to come.
        if (_asked) (_asked, _shownLevel) = (false, _shownLevel + 1);
        // A gift rests here too; if the hero is a level ahead, GoOn then starts the celebration
        // afresh.
        _states.ChangeState(Choosing);
    }

    void OnSkillPanelShowFinish(object[] args)
    {
        if (_states.CurrentStateName == Choosing) ExpParticle.Play();
    }

    void OnSkillPanelHide(object[] args)
    {
        // With another level to come the particles go on through the next celebration.
        if (_states.CurrentStateName == Choosing && _shownLevel >= Hero.Level) ExpParticle.Stop();
    }

    void OnGameOver(object[] args) => _states.ChangeState(Filling);

    void PublishGuideTopRatio()
    {
        var (line, all) = (IndicatorHolder.Box!, Node.Box!);
        // Half the height of the holder less its y, as a part of the whole height: for 100, -300
        // and 1000 that is 350 / 1000 = .35.
        WindowNavigator.BattleWindows.GuideTopRatio = (line.Height / 2 - line.AnchoredPosition.Y) / all.Height;
    }
}

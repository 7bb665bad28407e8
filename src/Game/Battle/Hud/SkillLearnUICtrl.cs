using Brimwold.UI;

namespace Brimwold;

/// <summary>The hero has a new level: the player chooses one of up to three skills. The battle stands still meanwhile.</summary>
public sealed class SkillLearnUICtrl : UIBase
{
    /// <param name="source">0 for a new level; for anything else the bar of experience does not join in.</param>
    public readonly record struct SkillLearnOpenData(int id, int source)
    {
        /// <summary>These cards; null leaves them to chance.</summary>
        public List<int>? Offer { get; init; }
    }

    const string TweenId = "SkillLearnPanelTween";
    const float DarkenTime = .2f, LightenTime = .13f, HintInterval = 1, ChosenTime = .3f;

    /// <summary>Until the last card has landed. Whoever still steers the hero must not choose one by accident.</summary>
    const float DealTime = .45f;

    /// <summary>The card that each button of a gamepad takes, by the number of cards.</summary>
    static readonly int[][] PadCards = [[], [0], [0, 1], [1, 2, 0]];

    public Animator RootAnimator = null!;
    public Node ModalMask = null!;
    public Image ImageBackground = null!;
    public ButtonCtrl RefreshButton = null!;
    public SkillGroup SkillGroup = null!, SupplyGroup = null!;
    public List<SkillLearnItemCtrl> SkillItemArray = [];

    List<int> _offer = [];
    float _darkness;
    bool _isLevelUp;

    static SkillLearnManager Skills => BattleManager.SkillLearn!;

    public override void OnInit()
    {
        _darkness = ImageBackground.Color.A;
        foreach (var (i, card) in SkillItemArray.Index()) card.ButtonCtrl.onClick = () => ChooseSkill(i);
        RefreshButton.onClick = OnRefreshClick;
    }

    public override void OnShow()
    {
        GameModules.SetPause(true);
        WindowNavigator.BattleWindows.BlockingPanelCount++;
        WindowNavigator.BattleWindows.ShowBattleOverlays();
        Tell("UI_Event_SkillLearnPanel_Show");
        _isLevelUp = TransferData is not SkillLearnOpenData { source: not 0 };
        SkillGroup.ShowPlayerWeaponSkills();
        SupplyGroup.ShowPlayerSupplies();
        _offer = (TransferData as SkillLearnOpenData?)?.Offer ?? Draw();
        QevGame.Sdk.Analytics?.Track_Game_Skill_Panel("pop", _offer);

        RootAnimator.Play("Show");
        ModalMask.Active = true;
        UIAssistant.SetAlpha(ImageBackground, 0);
        NewSequence().Append(ImageBackground.FadeTo(_darkness, DarkenTime)).Call(() => TellLevelUp("UI_Event_SkillLearnPanel_ShowFinish"))
            .CallAt(DealTime, () => ModalMask.Active = false);
        NewSequence().Wait(HintInterval).Call(ShowHints).Loop();
    }

    public override void OnLanguageChange() => ShowCards();

    /// <summary>Whoever closes it: the battle goes on.</summary>
    public override void OnClose()
    {
        Tweens.Kill(TweenId);
        GameModules.SetPause(false);
        WindowNavigator.BattleWindows.BlockingPanelCount--;
        WindowNavigator.BattleWindows.CloseBattleOverlays();
        BattleManager.BattleListener.Broadcast(BattleEvent.TriggerPlayerInvincible);
    }

    protected override void Update()
    {
        for (int i = 0; i < _offer.Count; i++)
            if (Input.WentDown(Key.Pad0 + i)) ChooseSkill(PadCards[_offer.Count][i]);
    }

    /// <summary>Only the first choice counts, and none before the cards lie there.</summary>
    /// <param name="index">Of the card.</param>
    public void ChooseSkill(int index)
    {
        if (ModalMask.Active) return;
        ModalMask.Active = true;
        LetGo();
        int id = _offer[index];
        BattleManager.LearnSkill(id);
        BattleManager.Report!.LearnedSkillCount++;
        QevGame.Sdk.Analytics?.Track_Game_Learn_Skill(id, _offer);
        QevGame.Sdk.Analytics?.AddSkillLearn(_offer, id);
        foreach (var (i, card) in SkillItemArray.Index())
            if (i == index) card.PlayStarAdd();
            else card.PlayNotSelect();
        NewSequence().Wait(ChosenTime).Call(Leave);
    }

    void Leave()
    {
        RootAnimator.Play("Hide");
        TellLevelUp("UI_Event_SkillLearnPanel_HIDE");
        NewSequence().Append(ImageBackground.FadeTo(0, LightenTime)).Call(CloseSelf);
    }

    void OnRefreshClick()
    {
        if (ModalMask.Active) return;
        Skills.ReselectCount++;
        _offer = Draw();
        ShowCards();
        RootAnimator.Play("Deal");
        QevGame.Sdk.Analytics?.Track_Game_Skill_Panel("refresh", _offer);
    }

    List<int> Draw() => Skills.GetLevelUpLearnableSkills(SkillItemArray.Count);

    void ShowCards()
    {
        foreach (var (i, card) in SkillItemArray.Index())
            if (i < _offer.Count) card.Show(_offer[i]);
            else card.Hide();
        RefreshButton.Node.Active = BattleManager.TimeScaleState is { freeReselect: true } || Skills.ReselectCount < BattleManager.OutsideAttributes?.ReselectCount;
    }

    void ShowHints()
    {
        SkillGroup.ShowWeaponSkillHint(_offer);
        foreach (var card in SkillItemArray) card.ShowSupplyHint();
    }

    void TellLevelUp(string what)
    {
        if (_isLevelUp) Tell(what);
    }

    static Sequence NewSequence() => Sequence.Of().WithId(TweenId).Unscaled();
    static void Tell(string what) => WindowNavigator.BattleWindows.Listener?.Broadcast(what);
}

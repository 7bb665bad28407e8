/*
 * Shows the rules of a challenge on a sheet that pauses the battle. OnShow fills the sheet once
 * and leaves only the button visible; Show opens it, after a tap or on a battle event, and Hide
 * closes it. The pause outlasts the closing animation: Hide waits and then calls GoOn, which lifts
 * it. _open ties each pause to one release, also when OnClose comes in between.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>The troubles of a challenge: a button during the battle, and a sheet that stops it.</summary>
public sealed class InGameChallengeInfoCtrl : UIBase
{
    const int Sound = 4;

    /// <summary>In seconds.</summary>
    const float FadeTime = .3f, HideTime = .167f;

    public Animator PanelAnimator = null!;
    public Node BackgroundRoot = null!, GroupRoot = null!;
    public ButtonCtrl ButtonBackground = null!, ButtonDifficulty = null!;
    public Image DifficultyIconImage = null!;
    public Node[] DifficultyItems = [];

    /// <summary>
    /// The opacity the backdrop was designed with, to which Show fades.
    /// </summary>
    float _backdropAlpha;
    /// <summary>
    /// True from Show until GoOn, so also while the sheet is still closing.
    /// </summary>
    bool _open;

    public override void OnInit()
    {
        ButtonDifficulty.onClick = OnDifficultyClick;
        ButtonBackground.onClick = Hide;
        // Has to be read before the first Show, which sets the alpha to 0.
        _backdropAlpha = BackgroundRoot.Get<Image>()!.Color.A;
    }

    public override void OnShow()
    {
        Fill();
        (GroupRoot.Active, BackgroundRoot.Active, ButtonDifficulty.Node.Active, ButtonBackground.Node.Active) = (false, false, true, false);
        BattleManager.BattleListener.Add(BattleEvent.ShowChallengeInfo, OnShowChallengeInfo);
        QevGame.Event.AddReceiver(EventType.ShowGamePause, OnBackKey);
    }

    public override void OnClose()
    {
        BattleManager.BattleListener.Remove(BattleEvent.ShowChallengeInfo, OnShowChallengeInfo);
        QevGame.Event.RemoveReceiver(EventType.ShowGamePause, OnBackKey);
        Tweens.Kill(this);
        // If the window closes with the sheet open, nobody else would lift the pause.
        GoOn();
    }

    public void Show()
    {
        // A second call, even during the closing animation, must not pause again.
        if (_open) return;
        _open = true;
        QevGame.Sound?.PlayUI(Sound, 1);
        GameModules.SetPause(true);
        (GroupRoot.Active, BackgroundRoot.Active, ButtonDifficulty.Node.Active, ButtonBackground.Node.Active) = (true, true, false, true);
        PanelAnimator.Play("Show");
        var backdrop = BackgroundRoot.Get<Image>()!;
        backdrop.Color = backdrop.Color.WithAlpha(0);
        backdrop.FadeTo(_backdropAlpha, FadeTime).Unscaled().WithTarget(this);
    }

    public void Hide()
    {
        PanelAnimator.Play("Hide");
        (BackgroundRoot.Active, ButtonDifficulty.Node.Active, ButtonBackground.Node.Active) = (false, true, false);
        // Unscaled, since the battle is still paused. GroupRoot stays active meanwhile, or the
        // closing animation would not be seen.
        Sequence.Of(this).Wait(HideTime).Call(GoOn).Unscaled();
    }

    void GoOn()
    {
        // Without this it could lift a pause that another window has set.
        if (!_open) return;
        _open = false;
        GameModules.SetPause(false);
    }

    void Fill()
    {
        // Without affixes or a row for the challenge the sheet keeps its contents.
        if (BattleManager.Affixes is not { } affixes || CsvAssistant.GetchallengeCsv().GetRowByKey(affixes.ChallengeId) is not { } row) return;
        DifficultyIconImage.Sprite = UIAssistant.GetChallengeLevelIcon(row.Level);
        for (int i = 0; i < DifficultyItems.Length; i++)
        {
            var item = DifficultyItems[i];
            // With 5 places and 3 rules the last two are hidden; rules beyond the places are left
            // out.
            item.Active = i < row.challengeList.Length;
            if (!item.Active || CsvAssistant.GetchallengeTypeCsv().GetRowByKey(row.challengeList[i]) is not { } trouble) continue;
            item.FindBelow("Text_Name")!.Get<Text>()!.Value = UIAssistant.GetChallengeRuleName(trouble);
            item.FindBelow("Text_Desc")!.Get<Text>()!.Value = MultiLanguageAssistant.GetLanguage(trouble.DescId);
            item.FindBelow("ImageIcon")!.Get<Image>()!.Sprite = SpriteManager.GetUICommon(trouble.Icon);
        }
    }

    void OnDifficultyClick()
    {
        // Only the tap is checked like this. The event below opens the sheet in other states too.
        if (BattleManager.State == BattleState.InGame && WindowNavigator.BattleWindows.BlockingPanelCount == 0) Show();
    }

    void OnShowChallengeInfo(object[] args) => Show();

    void OnBackKey(EventDispatcher.Event evt)
    {
        // The backdrop goes off at the start of Hide, so a second press does not hide the sheet
        // twice.
        if (BackgroundRoot.Active) Hide();
    }
}

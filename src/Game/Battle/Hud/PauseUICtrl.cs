/*
 * Holds the battle paused from OnShow to OnClose, and meanwhile shows the run's kills, gold and
 * skills and a switch for sound. Leaving takes three steps: OnBackButtonClick asks, QuitBattle
 * reacts to the answer, and ReturnHome, handed to the transition, closes the window and changes to
 * the outside state. Either of the last two may end the run, so both look at how far the battle
 * has come first.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>A break from the battle, and the way home.</summary>
public sealed partial class PauseUICtrl : UIBase
{
    const int Sound = 4;

    public ButtonCtrl ButtonResume = null!, ButtonBack = null!, ButtonSound = null!, ButtonDPSMeter = null!;
    public Node SoundOnGO = null!, SoundOffGO = null!;
    public QevText Text_KillCount = null!, Text_Gold = null!;
    public SkillGroup SkillGroup = null!, SupplyGroup = null!;

    /// <summary>The question whether to leave lies over this window.</summary>
    public override bool StaysOnBack => true;

    public override void OnInit()
    {
        ButtonResume.onClick = CloseSelf;
        ButtonBack.onClick = OnBackButtonClick;
        ButtonSound.onClick = OnSoundClick;
        ButtonSound.ButtonClickInterval = ButtonCtrl.SwitchInterval;
        ButtonDPSMeter.onClick = static () => QevGame.UI.OpenUI(WindowID.InGameDpsMeter);
        PrepareDebug();
    }

    /// <summary>Does nothing in a release.</summary>
    partial void PrepareDebug();

    public override void OnShow()
    {
        QevGame.Sound?.PlayUI(Sound, 1);
        QevGame.Sdk.Analytics?.Track_OpenWindow("PAUSE");
        GameModules.SetPause(true);
        Text_KillCount.Value = $"{BattleManager.KillCount}";
        // Without a reward state the text stays empty instead of showing 0.
        Text_Gold.Value = $"{BattleManager.RewardState?.GetGold()}";
        RefreshSoundIcon();
        SkillGroup.ShowPlayerWeaponSkills();
        SupplyGroup.ShowPlayerSupplies();
    }

    public override void OnClose() => GameModules.SetPause(false);

    protected override void Update()
    {
        // Not while it lies below the question or the shares.
        if (QevGame.UI.GetOpenIds()[^1] != WindowId) return;
        if (Input.WentDown(Key.Pad7)) OnBackButtonClick();
        else if (Input.WentDown(Key.Pad1)) CloseSelf();
    }

    public override void OnBackButtonClick()
    {
        // Leaving is the cancel side of this question: onCancel runs QuitBattle, while onOk is
        // null, so choosing to stay ends nothing and leaves the battle paused under this window.
        QevGame.UI.ShowPopCommonFull(MultiLanguageAssistant.GetLanguage("Tips_TitleHome"), MultiLanguageAssistant.GetLanguage("Tips_ContentHome"), showClose: false, twoButtons: true,
            closeOnMask: false, MultiLanguageAssistant.GetLanguage("PausePanelExitPopResume"), MultiLanguageAssistant.GetLanguage("PausePanelExitPopExit"), cost: null,
            onOk: null, onCancel: QuitBattle, onWindowClosed: null);
    }

    void OnSoundClick()
    {
        if (QevGame.Sound is not { } sound) return;
        sound.SetMusicEnable(!sound.GetMusicEnable());
        sound.SetSoundEnable(!sound.GetSoundEnable());
        RefreshSoundIcon();
    }

    void RefreshSoundIcon()
    {
        // Either music or sound being on is enough for the on icon; with no sound service it shows
        // off.
        bool on = QevGame.Sound is { } sound && (sound.GetMusicEnable() || sound.GetSoundEnable());
        (SoundOnGO.Active, SoundOffGO.Active) = (on, !on);
    }

    void QuitBattle()
    {
        if (BattleManager.GameOverStarted)
        {
            // The result is on its way, and leads home.
            CloseSelf();
            return;
        }
        QevGame.Sdk.Analytics?.SetGameEndType(EGameEndType.PauseQuit);
        // Else it ends behind the curtain, which is still rising.
        if (BattleManager.State == BattleState.InGame) BattleManager.GameOver(finish: false, immediatelyExit: true);
        // This window is not closed here but in ReturnHome, so the pause holds until the
        // transition calls it.
        WindowNavigator.OpenWithTransition(ReturnHome);
    }

    void ReturnHome()
    {
        CloseSelf();
        // Catches the battle that was not yet InGame when QuitBattle ran; one whose end has
        // already begun is not ended twice.
        if (!BattleManager.GameOverStarted) BattleManager.GameOver(finish: false, immediatelyExit: true);
        BattleManager.GameFinish();
        GameLogicManager.Instance.ChangeStrategy(GameLogicState.Outside, true);
    }
}

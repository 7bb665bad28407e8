/*
 * Fills the settings page in two steps. OnInit wires the switches and buttons and gives the fixed
 * labels their text keys, while OnLanguageChange writes the two texts that are put together in
 * code.
 */
namespace Brimwold;

/// <summary>The settings as a page of the main screen, for editions that have a tab for them.</summary>
public sealed class MainUIPageSetting : MainUIPageBase
{
    public Text TitleText = null!, PlayerInfo = null!, LanguageInfo = null!, LanguageBtnText = null!, CopyIdText = null!, FeedBackTitle = null!, FeedBackBtnText = null!,
        PrivacyPolicyTitle = null!, TermsOfServiceTitle = null!;
    public MainSettingItemCtrl MusicBtn = null!, SoundBtn = null!;
    public ButtonCtrl LanguageBtn = null!, Button_FeedBack = null!, Button_PrivacyPolicy = null!, Button_TermsOfService = null!;

    public override void OnInit()
    {
        var sound = SoundManager.Instance!;
        // The switch gets the present state and the method that changes it, so SoundManager must
        // exist before this page is set up.
        MusicBtn.InitData(sound.GetMusicEnable(), sound.SetMusicEnable);
        SoundBtn.InitData(sound.GetSoundEnable(), sound.SetSoundEnable);
        LanguageBtn.onClick = static () => QevGame.UI.OpenUI(WindowID.LanguageUIPanel);
        Button_FeedBack.onClick = static () => GameUtils.UI.OpenFeedBackWebView(Const.Url.FeedBack_Url);
        Button_PrivacyPolicy.onClick = Button_TermsOfService.onClick = static () => GameUtils.UI.OpenWebView(Const.Url.PrivacyPolicy_Url);
        // These labels get a key, not a finished text; PlayerInfo and LanguageBtnText are missing
        // here because their values are set below.
        foreach (var (text, key) in new[]
        {
            (TitleText, "SettingTitle"), (LanguageInfo, "SettingPanel_Language"), (CopyIdText, "Tips_Copy_Id"), (FeedBackTitle, "FeedBack_Title"),
            (FeedBackBtnText, "SettingLeaderBoardEnable"), (PrivacyPolicyTitle, "GDPR_Desc1"), (TermsOfServiceTitle, "GDPR_Desc2"),
        }) text.Key = key;
    }

    /// <summary>
    /// Both values are read anew at each call.
    /// </summary>
    public override void OnLanguageChange() =>
        (PlayerInfo.Value, LanguageBtnText.Value) = (SettingPanelCtrl.PlayerLine, LanguageManager.Instance.GetCurrentLanguageName());
}

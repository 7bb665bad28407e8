/*
 * Joins the rows of the settings window to the sound, the saved preferences, the quality and the
 * language. OnInit sets handlers and first states, OnShow reads again what may have changed
 * elsewhere, and OnLanguageChange writes the texts. The rows hold no setting of their own: they
 * show a state and pass a tap on to its owner.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Sound, language and picture; who plays, and which version.</summary>
public partial class SettingPanelCtrl : UIBase
{
    public Text TitleText = null!, PlayerInfo = null!, VersionInfo = null!, FeedBackTitle = null!, FeedBackBtnText = null!;
    public MainSettingItemCtrl MusicBtn = null!, SoundBtn = null!, VibrationBtn = null!;
    /// <summary>
    /// May be missing from a layout, so both uses ask for null.
    /// </summary>
    public MainSettingQualityCtrl? QualityBtn;
    public QevText TextCurrentLanguage = null!;
    public ButtonCtrl LanguageBtn = null!, ButtonCopy = null!, ButtonClose = null!, ButtonBackground = null!;
    public ButtonCtrl Button_FeedBack = null!, Button_PrivacyPolicy = null!, Button_TermsOfService = null!;

    /// <summary>Who plays, and whether he does so on another server than the players'.</summary>
    internal static string PlayerLine =>
        $"{(NetworkGlobalDefine.HTTP_SERVER_URL == BuildSettings.GameServerUrl ? "" : "test-")}{MultiLanguageAssistant.GetLanguage("SettingPanel_PlayerID")} {PlayerId}";

    static string PlayerId => $"{GameDataHub.User.Account.UserId}";

    /// <summary>
    /// A subclass that wants other handlers has to set them after calling this, or they are
    /// overwritten here.
    /// </summary>
    public override void OnInit()
    {
        var sound = QevGame.Sound!;
        // The row gets the present state and the setter. A tap hands the opposite state to the
        // setter, then shows it.
        MusicBtn.InitData(sound.GetMusicEnable(), sound.SetMusicEnable);
        SoundBtn.InitData(sound.GetSoundEnable(), sound.SetSoundEnable);
        var vibration = PlayerPrefsManager.Instance.Vibration;
        VibrationBtn.InitData(vibration.Value, on => vibration.SetValue(on));
        LanguageBtn.onClick = static () => QevGame.UI.OpenUI(WindowID.LanguageUIPanel);
        QualityBtn?.Init();
        Button_FeedBack.onClick = OpenFeedback;
        Button_PrivacyPolicy.onClick = Button_TermsOfService.onClick = static () => GameUtils.UI.OpenWebView(Const.Url.PrivacyPolicy_Url);
        ButtonCopy.onClick = CopyId;
        ButtonClose.onClick = ButtonBackground.onClick = CloseSelf;
        PrepareDebug();
        // The window of the languages shows all scripts at once.
        Texts.Prepare(string.Concat(LanguageManager.LanguageInfos.Values.Select(static info => info.Name)));
    }

    /// <summary>Does nothing in a release.</summary>
    partial void PrepareDebug();

    public override void OnShow()
    {
        QualityBtn?.Refresh();
        // Hides the whole row on a device that cannot vibrate; the saved choice is not touched.
        VibrationBtn.Node.Active = Device.CanVibrate;
        // The break from a battle has a switch for them, too.
        MusicBtn.SetEnable(QevGame.Sound!.GetMusicEnable());
        // SetEnable changes what the row shows and does not call the setter, so reading the state
        // back writes nothing.
        SoundBtn.SetEnable(QevGame.Sound!.GetSoundEnable());
    }

    public override void OnLanguageChange()
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage("SettingTitle");
        FeedBackTitle.Value = MultiLanguageAssistant.GetLanguage("FeedBack_Title");
        FeedBackBtnText.Value = MultiLanguageAssistant.GetLanguage("SettingLeaderBoardEnable");
        TextCurrentLanguage.Value = LanguageManager.Instance.GetCurrentLanguageName();
        PlayerInfo.Value = PlayerLine;
        // The code follows the name after a dot: name 1.2 and code 7 end in 1.2.7.
        VersionInfo.Value = $"{MultiLanguageAssistant.GetLanguage("SettingPanel_Version")} {PlatformHelper.GetAppVersionName()}.{PlatformHelper.GetAppVersionCode()}";
    }

    protected static void OpenFeedback() => GameUtils.UI.OpenFeedBackWebView(Const.Url.FeedBack_Url_CN);

    static void CopyId()
    {
        // Copies the bare number, without the label and the test- mark that PlayerLine puts before
        // it.
        Device.Clipboard.Text = PlayerId;
        QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_CopySuccessfully);
    }
}

using Quarn.WebView;

namespace Brimwold;

/// <summary>The settings, and the ways out of the game.</summary>
public sealed class SettingPanelCtrl_CN : SettingPanelCtrl
{
    public ButtonCtrl ButtonCode = null!, ButtonExit = null!, ButtonQuit = null!, ButtonContact = null!;

    public override void OnInit()
    {
        base.OnInit();
        ButtonCode.onClick = static () => QevGame.UI.OpenUI(WindowID.NewSpringLabourPanel);
        ButtonExit.onClick = OnButtonLoginOut;
        ButtonQuit.onClick = OnButtonQuit;
        ButtonContact.onClick = OpenFeedback;
        Button_PrivacyPolicy.onClick = new OfficalChannelAgreementWebview().ShowAgreePage;
        Button_TermsOfService.Node.Active = false;
        ShowRows(PlatformHelper.GetPlatformType());
    }

    /// <summary>Stores sign players in and out themselves, and some of them want a way to quit. The makers' own channels have no codes.</summary>
    void ShowRows(EnumPlatformType channel)
    {
        bool isOwn = channel is EnumPlatformType.CHANNEL_Editor or EnumPlatformType.CHANNEL_IOS or EnumPlatformType.CHANNEL_OFFICAL;
        bool isStore = channel is EnumPlatformType.CHANNEL_HUAWEI or EnumPlatformType.CHANNEL_XIAOMI or EnumPlatformType.CHANNEL_OPPO or EnumPlatformType.CHANNEL_VIVO;
        foreach (var (button, shown) in new[] { (ButtonContact, isOwn), (ButtonCode, !isOwn), (ButtonExit, !isStore), (ButtonQuit, isStore) })
            button.Node.Parent!.Active = shown;
    }

    void OnButtonLoginOut()
    {
        CloseSelf();
        // Its buttons alone answer: whoever taps on below it would close it, and begin a battle.
        QevGame.UI.ShowPopCommonFull(MultiLanguageAssistant.GetLanguage("Start_Notice"), MultiLanguageAssistant.GetLanguage("Settings_LogOut_Ask"), showClose: false, twoButtons: true,
            closeOnMask: false, "", "", cost: null, AccountSteps.SignOut, null, null);
    }

    void OnButtonQuit()
    {
        CloseSelf();
        PlatformHelper.Platform.OnExitGame();
    }
}

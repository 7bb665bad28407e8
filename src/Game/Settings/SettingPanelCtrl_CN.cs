using Quarn.WebView;

namespace Brimwold;

/// <summary>The settings, and the ways out of the game.</summary>
public sealed class SettingPanelCtrl_CN : SettingPanelCtrl
{
    public ButtonCtrl ButtonCode = null!, ButtonExit = null!, ButtonQuit = null!, ButtonContact = null!, Button_FeedBack = null!;

    /// <summary>The row that moves an account to another device.</summary>
    public Node BoardRoot = null!;

    public override void OnInit()
    {
        base.OnInit();
        ButtonExit.onClick = OnButtonLoginOut;
        ButtonQuit.onClick = OnButtonQuit;
        Button_FeedBack.onClick = static () => GameUtils.UI.OpenFeedBackWebView(Const.Url.FeedBack_Url_CN);
        Button_PrivacyPolicy.onClick = new OfficalChannelAgreementWebview().ShowAgreePage;
        Button_TermsOfService.Node.Active = false;
        // Nobody answers there yet.
        BoardRoot.Active = ButtonContact.Node.Parent!.Active = ButtonCode.Node.Parent!.Active = false;
    }

    void OnButtonLoginOut()
    {
        CloseSelf();
        QevGame.UI.ShowPopCommonWithCost(Text("Start_Notice"), Text("Settings_LogOut_Ask"), showClose: false, twoButtons: true, cost: null, AccountSteps.SignOut, null, null);
    }

    void OnButtonQuit()
    {
        CloseSelf();
        PlatformHelper.Platform.OnExitGame();
    }
}

using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Brimwold;

/// <summary>The dialogs of the sign-in, and the short lines that rise over everything.</summary>
public sealed class QuarnLoginPopupManager : PopupStack
{
    static QuarnLoginPopupManager? _instance;

    public UserLoginPopup userLogin = null!;
    public AutoRegisterPopup autoRegister = null!;
    public UserIdentifyPopup userIdentify = null!;
    public LoginIndicator indicator = null!;
    public LoginAppAgeTip appAgeTip = null!;
    public LoginErrorPopup errorPopup = null!;
    public LoginTip loginAccountTip = null!;
    public LoginUpdatePopup forceUpdate = null!, recommendUpdate = null!;

    /// <summary>Pattern of the lines that rise.</summary>
    public Text textTip = null!;

    public static QuarnLoginPopupManager Instance => _instance.Alive() ? _instance : _instance = Create<QuarnLoginPopupManager>("SignIn");

    public void OpenLoadingIndicator() => Push(indicator);

    /// <summary>Before another dialog opens: below that one it would come back.</summary>
    public void CloseLoadingIndicator() => indicator.ForceClose();

    /// <summary>With the account that played last.</summary>
    public void OpenLogin() => OpenLoginWithAccount(UserAccoutManager.Instance.CurrentAccount);

    public void OpenLoginWithAccount(UserAccount? account) => Push(userLogin, () => userLogin.SetAccount(account ?? FileSaveLoad.LoadAccount()));
    public void OpenUserIdentify(UserAccount account) => Push(userIdentify, () => userIdentify.SetUserAccount(account));

    public void OpenAppAgeTip() => Push(appAgeTip);

    /// <param name="key">Of the text that says why something failed.</param>
    public void OpenErrorPopup(ErrPopupType errPopupType, string key) => Push(errorPopup, () => errorPopup.SetMsg(errPopupType, key));

    public void OpenTip(string key) => OpenErrorPopup(ErrPopupType.Usually, key);
    public void OpenNetworkError() => OpenTip(Http.Explain("Start_NetworkFailure"));
    public void OpenUserRejectAuthError() => OpenTip("Login_Refused");

    public void OpenUpdatePopUp(bool isForce) => Push(isForce ? forceUpdate : recommendUpdate);

    /// <summary>Greets the player, unless there is worse news.</summary>
    public void OpenLoginSuccessTip()
    {
        if (!IsOpen(errorPopup)) loginAccountTip.ShowAnimation();
    }
}

namespace Brimwold;

/// <summary>The dialogs of the sign-in, and the short lines that rise over everything.</summary>
public sealed class QuarnLoginPopupManager : PopupStack
{
    static QuarnLoginPopupManager? _instance;

    public LoginIndicator indicator = null!;
    public LoginAppAgeTip appAgeTip = null!;
    public LoginErrorPopup errorPopup = null!;
    public LoginUpdatePopup forceUpdate = null!, recommendUpdate = null!;

    /// <summary>Pattern of the lines that rise.</summary>
    public Text textTip = null!;

    public static QuarnLoginPopupManager Instance => _instance.Alive() ? _instance : _instance = Create<QuarnLoginPopupManager>("SignIn");

    public bool IsShowIndicator() => IsOpen(indicator);
    public void OpenLoadingIndicator() => Push(indicator);

    /// <summary>Before another dialog opens: below that one it would come back.</summary>
    public void CloseLoadingIndicator() => indicator.ForceClose();

    public void OpenAppAgeTip() => Push(appAgeTip);
    public void OpenNetworkError() => OpenTip("Start_NetworkFailure");

    /// <param name="key">Of the text that says why something failed.</param>
    public void OpenTip(string key) => Push(errorPopup, () => errorPopup.Detail.Key = key);

    public void OpenUpdatePopUp(bool isForce) => Push(isForce ? forceUpdate : recommendUpdate);
}

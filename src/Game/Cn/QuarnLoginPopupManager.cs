namespace Brimwold;

/// <summary>The dialogs of the sign-in.</summary>
public sealed partial class QuarnLoginPopupManager : Component
{
    public LoginIndicator indicator = null!;
    public LoginAppAgeTip appAgeTip = null!;
    public LoginErrorPopup errorPopup = null!;
    public LoginUpdatePopup forceUpdate = null!, recommendUpdate = null!;

    /// <summary>Pattern of the lines that rise over the panel.</summary>
    public Text textTip = null!;

    /// <summary>Null while there is no start panel.</summary>
    public static QuarnLoginPopupManager? Instance { get; private set; }

    public void OpenLoadingIndicator() => indicator.Node.Active = true;
    public void CloseLoadingIndicator() => indicator.Node.Active = false;

    public void OpenNetworkError()
    {
        errorPopup.Detail.Key = "Start_NetworkFailure";
        errorPopup.Node.Active = true;
    }

    public void OpenUpdatePopUp(bool isForce) => (isForce ? forceUpdate : recommendUpdate).Node.Active = true;

    protected override void Wake() => Instance = this;

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }
}

namespace Brimwold;

/// <summary>Why the sign-in failed, and perhaps the way back to where it can be mended.</summary>
public sealed class LoginErrorPopup : ErrorMsgPopup
{
    public ButtonCtrl btn_close = null!;

    public override void ForceClose()
    {
        base.ForceClose();
        if (_errPopupType == ErrPopupType.Back2Login) QuarnLoginPopupManager.Instance.OpenLogin();
        else if (_errPopupType == ErrPopupType.Back2Identity && Accounts.CurrentAccount is { } account) QuarnLoginPopupManager.Instance.OpenUserIdentify(account);
    }

    protected override void Wake()
    {
        base.Wake();
        btn_close.onClick = ForceClose;
    }
}

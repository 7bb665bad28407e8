/*
 * Shows the account it is given and answers each confirmation with the same notice, without asking
 * any service. Going back brings the login scene up again, while OnRegister only closes the
 * dialog.
 */
using Quarn.CNUser;

namespace Brimwold;

/// <summary>Account and password. The account service knows no such accounts yet, so none is right.</summary>
public sealed class UserLoginPopup : PopupObject
{
    public Text noticeLabel = null!;
    public QevInput accountInput = null!, passwordInput = null!;
    public Node age8 = null!, age12 = null!, age16 = null!;
    public ButtonCtrl Close = null!, ShowAgeTip = null!, Confirm = null!, OnRegister = null!;

    /// <summary>
    /// Null empties both fields. Initialize leaves them alone and hides only the notice.
    /// </summary>
    public void SetAccount(UserAccount? account) => (accountInput.Value, passwordInput.Value) = (account?.UID ?? "", account?.Password ?? "");

    public override void Initialize() => noticeLabel.Node.Active = false;

    public override bool OnBack()
    {
        // The login scene is asked for before the dialog goes.
        GameLoginManager.Instance.ShowLoginScene();
        return base.OnBack();
    }

    protected override void Wake()
    {
        Close.onClick = () => OnBack();
        OnRegister.onClick = ForceClose;
        ShowAgeTip.onClick = static () => QuarnLoginPopupManager.Instance.OpenAppAgeTip();
        accountInput.onChange = passwordInput.onChange = _ => noticeLabel.Node.Active = false;
        Confirm.onClick = () =>
        {
            (accountInput.Value, passwordInput.Value) = (accountInput.Value.Trim(), passwordInput.Value.Trim());
            // Shown after the trimmed values are written back, since a change of either field
            // hides the notice.
            noticeLabel.Node.Active = true;
            noticeLabel.Key = "Account_Wrong";
        };
    }
}

using Quarn.CNUser;

namespace Brimwold;

/// <summary>A notice, most of them for minors. Its button and the back key both close it.</summary>
public abstract class QuarnAntiAddictionPopupObject : PopupObject
{
    public Text Tittle = null!, Detail = null!;
    public ButtonCtrl btn_sure = null!;

    protected static UserAccoutManager Accounts => UserAccoutManager.Instance;

    protected override void Wake() => btn_sure.onClick = ForceClose;

    /// <summary>It comes unasked: what the hand was doing must not close it unread.</summary>
    protected override void OnEnable() => Node.GetOrAdd<Group>().Appear();

    /// <summary>Closes it and logs out, which ends the game. Whoever is not in yet is back at the sign-in, where somebody else may play.</summary>
    protected void ExitGame()
    {
        base.ForceClose();
        if (Accounts.IsLogin) Accounts.Logout(dispatch: true, removeUserAccount: false);
    }
}

/*
 * Takes name and number from the player, checks their length and hands them to GameLoginManager in
 * the account. The outcome comes back through the manager's events: success closes the dialog,
 * failure shows a notice and leaves it open. ActionCheckUserIndentify listens to the manager too,
 * and so learns how it ended.
 */
using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Brimwold;

/// <summary>Asks for name and identity number. Whoever leaves it cannot come in with this account.</summary>
public sealed class UserIdentifyPopup : PopupObject
{
    const int LongestName = 100, ShortestNumber = 15;

    public QevInput nameInput = null!, idInput = null!;
    public Text notice = null!;
    public ButtonCtrl btConfirm = null!, OnCancel = null!;
    public Node rootRect = null!;

    UserAccount? _account;

    static GameLoginManager Manager => GameLoginManager.Instance;

    public void SetUserAccount(UserAccount account) => _account = account;

    public override void Initialize()
    {
        // Fills in what the account already holds, so SetUserAccount has to come before this.
        nameInput.Value = _account?.RealName ?? "";
        idInput.Value = _account?.IdCard ?? "";
        notice.Node.Active = false;
    }

    public override bool OnBack()
    {
        ForceClose();
        // Closing alone would leave the sign-in waiting; the manager has to be told that no
        // identity will come.
        Manager.GiveUpIdentity();
        return true;
    }

    protected override void Wake()
    {
        btConfirm.onClick = Confirm;
        OnCancel.onClick = () => OnBack();
        // A notice speaks of what was entered before, so any change hides it.
        nameInput.onChange = idInput.onChange = _ => notice.Node.Active = false;
        nameInput.Submitted += _ => idInput.Focus();
        idInput.Submitted += _ => btConfirm.Click();
    }

    protected override void OnEnable()
    {
        Manager.OnIdentityFailed += onError;
        Manager.OnIdentitySuccess += ForceClose;
        // It wakes behind this.
        App.Post(nameInput.Focus);
    }

    /// <summary>
    /// Takes off what OnEnable put on. Without this, each reopening would add the handlers once
    /// more.
    /// </summary>
    protected override void OnDisable()
    {
        Manager.OnIdentityFailed -= onError;
        Manager.OnIdentitySuccess -= ForceClose;
    }

    void Confirm()
    {
        // Blanks at the ends do not count towards the lengths, and a small x in the number is sent
        // as X.
        string name = nameInput.Value.Trim(), number = idInput.Value.Trim().ToUpperInvariant();
        // The name is judged first, so only one mistake is shown. 100 characters pass and 101 do
        // not; a number of 14 is too short and 15 passes.
        string? mistake = name.Length is 0 or > LongestName ? "Identity_WrongName" : number.Length < ShortestNumber ? "Identity_WrongNumber" : null;
        if (mistake != null)
        {
            QevGame.Sdk.Analytics?.Track_Cn_Verify("SUBMIT", "LOCALFAILED");
            Tell(mistake);
        }
        else if (_account == null) Manager.CheckUser();
        else
        {
            (_account.RealName, _account.IdCard) = (name, number);
            // The values are written into the shared account before the service has judged them,
            // so they are filled in again when the dialog reopens with it.
            Manager.ValidateIdentity(_account);
        }
    }

    /// <summary>
    /// A code without a case goes into the key itself: 12345, if not listed, gives
    /// Identity_Error(12345).
    /// </summary>
    void onError(int code) => Tell(code switch
    {
        IdentityResponse.ERROR or IdentityResponse.ID_CARD_CHECK_FAILED or IdentityResponse.ID_CARD_CHECK_FAIL => "Identity_Refused",
        IdentityResponse.PARAM_ERROR => "Identity_Parameters",
        IdentityResponse.USER_NOT_FOUND => "Identity_NoUser",
        IdentityResponse.ID_CARD_EXIST => "Identity_Taken",
        IdentityResponse.TOKEN_EXPIRE => "Identity_Expired",
        IdentityResponse.ID_CARD_CHECK_PENDING => "Identity_Pending",
        IdentityResponse.SERVER_FATAL_ERROR => "Identity_Service",
        IdentityResponse.SERVER_BUSY => "Identity_Busy",
        IdentityResponse.GAME_SERVER_ERROR => "Identity_GameServer",
        _ => $"Identity_Error({code})",
    });

    void Tell(string key)
    {
        notice.Node.Active = true;
        notice.Key = key;
    }
}

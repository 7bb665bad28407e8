using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Brimwold;

/// <summary>Signs in with whoever the device's own game service knows. The account comes to the black-board; a failure also ends as completed, with a code.</summary>
public sealed class ActionPrepareGameCenterLogin : AbstrackActionProcess
{
    public const string AccountNote = "key.login.userinfoData";

    public ActionPrepareGameCenterLogin() => Name = nameof(ActionPrepareGameCenterLogin);

    static QuarnAntiAddictionPopupManager Limits => QuarnAntiAddictionPopupManager.Instance;

    /// <param name="playerId">Empty when the service does not tell it.</param>
    public void onGameCenterAuthenticated(bool success, string playerId, string gameId)
    {
        if (success && playerId != "") LoginGameCenter(playerId, gameId);
        else
        {
            QuarnLoginPopupManager.Instance.OpenTip("Login_Unauthorized");
            End(success ? -2 : -1, "the device's game service does not know the player");
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        UserAccoutManager.Instance.ClearAccountInfo();
    }

    void LoginGameCenter(string playerId, string gameId)
    {
        Limits.OpenIndicator();
        QuarnUserClient.LoginGameCenter(playerId, gameId, playerId, answer =>
        {
            Limits.CloseIndicator();
            if (answer.code == Response.CODE_SUCCESS)
            {
                data = answer;
                BlackBoard?.SetValue(AccountNote, AccountDataUtil.ParseLoginAccountInfo(answer, UserAccount.ChannelGameCenter));
            }
            else QuarnLoginPopupManager.Instance.OpenIdentityFailedError();
            End(answer.code, null);
        }, error =>
        {
            AccountDataUtil.onLoginNetworkError(error);
            End(-1, error);
        });
    }

    void End(int reason, string? message)
    {
        (code, errorMsg) = (reason, message);
        OnComplete();
    }
}

// Names of steps that do nothing of their own.
public sealed class ActionChooseChannel : AbstrackActionProcess;
public sealed class ActionCheckAntiTime : AbstrackActionProcess;
public sealed class ProcessPay : ActionSqenceTask;
public sealed class ActionPayInApp;

using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Brimwold;

/// <summary>
/// Signs the player in at the account service: with the account that played last, else with that of this computer, which belongs to an adult.
/// Afterwards he is the current account of <see cref="UserAccoutManager"/>.
/// </summary>
public sealed class ProcessLogin
{
    /// <summary>The player has been told why.</summary>
    const int NotAllowed = -100;

    Action<ProcessLogin>? _complete, _error;

    /// <summary>Why it failed: what the account service said, -1 when it did not answer, -100 when the player is too young for this hour.</summary>
    public int code { get; private set; }
    public string errorMsg { get; private set; } = "";

    /// <summary>Calls exactly one of the two, unless it is cleared before.</summary>
    public void Start(Action<ProcessLogin> completeCall, Action<ProcessLogin> errorCall)
    {
        (_complete, _error) = (completeCall, errorCall);
        UserAccoutManager.Instance.Reload();
        if (UserAccoutManager.Instance.CurrentAccount is { AccessToken: not "" } account)
            QuarnUserClient.LoginWithToken(account.LoginChannel, account.AccessToken, answer => TakeAnswer(answer, account.LoginChannel), Fail);
        else LogInComputer();
    }

    /// <summary>Gives up.</summary>
    public void Clear() => (_complete, _error) = (null, null);

    void LogInComputer() => QuarnUserClient.LoginOAuthChannel(UserAccount.ChannelTraditional, null, SdkRelay.Instance.PlatformBridge.GetDeviceId(),
        answer => TakeAnswer(answer, UserAccount.ChannelTraditional), Fail);

    void TakeAnswer(LoginResponse answer, string channel)
    {
        if (_complete == null) return;
        switch (answer.code)
        {
            case Response.CODE_SUCCESS:
                Enter(AccountDataUtil.ParseLoginAccountInfo(answer, channel));
                break;
            case Response.CODE_APP_TOKEN_EXPIRE when UserAccoutManager.Instance.CurrentAccount != null:
                UserAccoutManager.Instance.ClearCurrent();
                LogInComputer();
                break;
            default:
                Fail(answer.code, $"the account service refuses the login with code {answer.code}");
                break;
        }
    }

    /// <summary>The young may not always play, and read first by which rules they do.</summary>
    void Enter(UserAccount account)
    {
        if (!AccountDataUtil.CanPassAntiddictionTime(account))
        {
            Fail(NotAllowed, "anti identify failed");
            return;
        }
        UserAccoutManager.Instance.Login(account);
        if (account.AgeRange == UserAccount.AgeLevel.Adult)
        {
            _complete?.Invoke(this);
            return;
        }
        UserAccoutManager.Instance.OnReadedUnderAgeTip += OnRuleReaded;
        QuarnAntiAddictionPopupManager.Instance.OpenNoticeTeenager();
    }

    void OnRuleReaded(UserAccount? account)
    {
        UserAccoutManager.Instance.OnReadedUnderAgeTip -= OnRuleReaded;
        _complete?.Invoke(this);
    }

    void Fail(string error) => Fail(-1, error);

    void Fail(int reason, string error)
    {
        (code, errorMsg) = (reason, error);
        SdkRelayLog.LogWarning("--- login failed! " + error);
        _error?.Invoke(this);
    }
}

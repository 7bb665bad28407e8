using Proto.Activity;
using Proto.Common;
using Proto.User;
using Quarn.CNUser;

namespace Brimwold;

public static partial class NetworkManager
{
    /// <summary>Somebody has signed in. Until his own login he must not go on with that of the last player.</summary>
    /// <param name="accountId">By the channel through which he came.</param>
    public static void TakeAccount(string accountId)
    {
        PlatformHelper.Platform.channelUniqId = accountId;
        (Session.Instance.IsLogin, Session.Instance.IsSignedOut, ParamToken) = (false, false, "");
    }

    /// <summary>Until somebody signs in again there is no login, whatever is still on its way: nothing tells the server whose it would be.</summary>
    public static void LeaveAccount() => Session.Instance.IsSignedOut = true;

    /// <summary>Logs in anew, but never during a battle.</summary>
    public static void TryLogin()
    {
        if (GameModules.IsInBattle)
        {
            GLog.Log("TryLogin Failed:IsInGame");
            return;
        }
        GLog.Log("[Login] NetWorkManager.TryLogin");
        Login();
    }

    /// <summary>Asks the server for the whole player, and puts him into the records.</summary>
    /// <param name="loginErrorCallback">Gets the server's notice or the code of its refusal, if there is one.</param>
    /// <param name="activityGetCallback">Hears of the activities, which are fetched next.</param>
    public static void Login(Action<UserLoginResponse>? loginCallback = null, Action<ErrorMsg?>? loginErrorCallback = null,
        Action<ActivityGetListResponse>? activityGetCallback = null, Action<PBErrorMsg>? activityGetErrorCallback = null, bool showMask = false)
    {
        if (Session.Instance.IsSignedOut)
        {
            loginErrorCallback?.Invoke(null);
            return;
        }
        var platform = PlatformHelper.Platform;
        GLog.Log("[Login] -----------Start-----------");
        HttpNetManager.Instance.SendMessage(new UserLoginRequest
        {
            CommonParams = GetCommonParams(),
            GmUserId = platform.channelUniqId,
            Verification = (PlatformHelper.IsOffical() ? UserAccoutManager.Instance.CurrentAccount?.AccessToken : DeviceInteract.Instance?.Verification) ?? "",
            ChannelId = (uint)platform.GetCurrentPlatform(),
            PackageName = platform.GetPackageName(),
        }, answer =>
        {
            QevGame.Purchase?.Init();
            if (answer is not UserLoginResponse { Code: 0 } player)
            {
                loginErrorCallback?.Invoke(answer as ErrorMsg ?? new() { Code = answer.Code });
                return;
            }
            GLog.Log("[Login] response");
            Session.Instance.IsLogin = true;
            ParamToken = player.AccessToken;
            var login = new LoginAnswer(player, GameDataHub.User.Account.UserId != player.UserId);
            LoginSteps.Run(LoginSteps.Records, login);
            RequestGetActivityListWhenLogin(list =>
            {
                LoginSteps.Run(LoginSteps.Activities, list);
                activityGetCallback?.Invoke(list);
            }, activityGetErrorCallback);
            loginCallback?.Invoke(player);
            LoginSteps.Run(LoginSteps.Features, login);
        }, showMask, false);
    }
}

using Quarn.CNUser;

namespace Brimwold;

/// <summary>What this computer forgets of a player: when he signs out, when his account is deleted, and when somebody else signs in.</summary>
static class AccountSteps
{
    public static readonly (string Name, Action Take)[] Forget =
    [
        ("records", GameModules.ResetAllData),
        ("new player", BeginAnew),
        ("waiting windows", static () => QevGame.UI.ClearPopQueue()),
        ("files", static () => FileMgr.Instance.Reset()),
        ("town", BrimwoldOutside.ResetAllData),
        ("battle", BattleManager.ResetAllData),
        ("mail", static () => QuarnMailManager.Instance.Clear()),
        ("guide", static () => GuideManager.Instance.InitGuideData()),
        ("channel", static () => DeviceInteract.sdkLoginFinish = false),
        // Whoever is signed out at the till must not wait there. What he has paid comes with his next login.
        ("purchase", static () => QevGame.Purchase?.OnSDKPayCancel("")),
        ("features", static () =>
        {
            foreach (var feature in Features.All) feature.ForgetAccount?.Invoke();
        }),
    ];

    public static void ForgetPlayer()
    {
        foreach (var (name, take) in Forget) LoginSteps.Do(name, take);
    }

    /// <summary>The records may still be those of somebody else who did not sign out. The server may be out of reach, and could not tell.</summary>
    public static void TakeRecords()
    {
        string accountId = PlatformHelper.Platform.channelUniqId;
        if (GameDataHub.User.Account.AccountId == accountId) return;
        if (GameDataHub.User.Account.AccountId != "") ForgetPlayer();
        GameDataHub.User.Account.AccountId = accountId;
        GameDataHub.User.SetDirty();
    }

    /// <summary>Leads back to the sign-in, which still offers the account unless it was deleted.</summary>
    public static void SignOut()
    {
        NetworkManager.LeaveAccount();
        ForgetPlayer();
        // The windows that close now mean nothing to a new player.
        GuideManager.Instance.Rest();
        UserAccoutManager.Instance.Logout(false, false);
        UserAccoutManager.Instance.ClearCurrent();
        PlatformHelper.Platform.OnLoginOut();
    }

    static void BeginAnew()
    {
        GameDataHub.User.SaveData();
        GameDataHub.User.Init();
    }
}

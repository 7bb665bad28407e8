/*
 * Takes the account from the black-board and ends well only if its player may play now. With a
 * known age the answer comes straight from LogInIfAllowed; otherwise the identity dialog opens and
 * the step waits for the events of GameLoginManager. Both ways end in onIdentifyResult.
 */
using Quarn.CNUser;

namespace Brimwold;

/// <summary>Lets the player in if he may play now. Whoever has not shown his age is asked for it.</summary>
public sealed class ActionCheckUserIndentify : AbstrackActionProcess
{
    GameLoginManager? _asked;

    protected override void OnStart()
    {
        base.OnStart();
        var account = BlackBoard!.Get<UserAccount>(LoginNote.Account);
        SdkRelayLog.Log($"--- ActionCheckUserIndentify rang={account?.AgeRange}");
        if (account == null) Fail(-1, "there is no account");
        else if (account.AgeRange != UserAccount.AgeLevel.Unknown) onIdentifyResult(GameLoginManager.Instance.LogInIfAllowed(account));
        else Ask(account);
    }

    protected override void OnClear()
    {
        // Null unless the dialog was opened, so there is nothing to unhook. Otherwise the manager
        // would go on calling a cleared step.
        if (_asked == null) return;
        _asked.OnAntiAddictionResultLogin -= onIdentifyResult;
        _asked.OnIdentityFailed -= onIdetifyFailed;
        _asked = null;
    }

    void Ask(UserAccount account)
    {
        // The handlers are hooked before the dialog opens, and the manager is kept so that OnClear
        // unhooks the same one.
        _asked = GameLoginManager.Instance;
        _asked.OnAntiAddictionResultLogin += onIdentifyResult;
        _asked.OnIdentityFailed += onIdetifyFailed;
        QevGame.Sdk.Analytics?.Track_Cn_Verify("SHOW");
        MMPManager.track_cn_register_finish();
        QuarnLoginPopupManager.Instance.OpenUserIdentify(account);
    }

    void onIdentifyResult(bool passed)
    {
        SdkRelayLog.Log("--- ActionCheckUserIndentify onIdentifyResult result=" + passed);
        if (passed)
        {
            OnComplete();
            return;
        }
        QevGame.Sdk.Analytics?.Track_Cn_Login("FINISH", "LIMIT");
        Fail(-1, "he may not play now, or did not show his age");
    }

    /// <summary>The player may try again.</summary>
    void onIdetifyFailed(int errorCode)
    {
        // The state stays at start and no listener is told, so a later result can still end this
        // step.
        code = errorCode;
        SdkRelayLog.Log("--- ActionCheckUserIndentify failed");
    }
}

using System.Text.Json.Nodes;
using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Quarn.WebView;

/// <summary>Deletes the player's account: he is asked twice, then the account service does it, and he is back at the sign-in.</summary>
/// <param name="page">Where he asked for it. He comes back there unless the account is gone.</param>
sealed class AccountRemoval(FullScreenWebView page)
{
    static QuarnLoginPopupManager Popups => QuarnLoginPopupManager.Instance;

    public void Begin() => Ask("Unregister_Conditions", "Unregister_Next", () => Ask("Unregister_Effects", "Unregister_Sure", Prove));

    void Ask(string text, string sure, Action then) => QevGame.UI.OpenUI(WindowID.IOSUnRegister, new UnregistDialogArgs
    {
        title = Text("Feedback_Delete"),
        content = Text(text),
        sureLabel = Text(sure),
        cancelLabel = Text("Unregister_Cancel"),
        onSure = () =>
        {
            QevGame.UI.CloseUI(WindowID.IOSUnRegister);
            then();
        },
        onCancel = page.ShowWebView,
    });

    /// <summary>One service wants to hear from the player himself that he leaves.</summary>
    void Prove()
    {
        if (UserAccoutManager.Instance.CurrentAccount is not { } account) Fail("Unregister_Failed");
        else if (account.LoginChannel != UserAccount.ChannelAppleId) Request(account, null);
        else if (SdkRelay.Instance.TryOAuth(account.LoginChannel, (code, msg) => OnProof(account, code, msg), "") != SdkRelayDefine.Done) Fail("Unregister_Unproven");
    }

    void OnProof(UserAccount account, int code, string msg)
    {
        Popups.CloseCurrentPopup();
        SdkRelayLog.Log($"--- handle sdkrelay data code = {code},channelName={account.LoginChannel}");
        if (code == SdkRelayDefine.Done && Utils.TryJsonConvert(msg, out Dictionary<string, JsonNode?>? proofs))
            Request(account, proofs?.GetValueOrDefault(ActionGetOAuth.KEY_OAUTH_AUTHORIZATION)?.ToString());
        else Fail("Unregister_Unproven");
    }

    void Request(UserAccount account, string? proof, bool again = false)
    {
        Popups.OpenLoadingIndicator();
        QuarnUserClient.RequestUnregistAccount(account.AccessToken, account.LoginChannel, proof, answer =>
        {
            Popups.CloseLoadingIndicator();
            page.Clean();
            if (answer.code == Response.CODE_SUCCESS) Forget(account);
            else Popups.OpenTip("Unregister_Refused");
        }, _ =>
        {
            Popups.CloseLoadingIndicator();
            // It may be gone, and only the answer lost.
            if (!again)
            {
                Request(account, proof, again: true);
                return;
            }
            page.Clean();
            Fail(Http.Explain("Unregister_Failed"));
        });
    }

    /// <summary>At once: whoever quits before he has read the news must not find the account again.</summary>
    static void Forget(UserAccount account)
    {
        NetworkManager.LeaveAccount();
        PlayerPrefsManager.PlayerName = "";
        UserAccoutManager.Instance.Logout(false, true);
        UserAccoutManager.Instance.AccountHistory.DeleteById(account.UID, account.LoginChannel);
        Tell("Unregister_Done", AccountSteps.SignOut);
    }

    void Fail(string text) => Tell(text, page.ShowWebView);

    /// <param name="then">However the player leaves the pop-up.</param>
    static void Tell(string text, Action then) =>
        QevGame.UI.ShowPopCommonWithCost(Text("Start_Notice"), Text(text), showClose: false, twoButtons: false, cost: null, null, null, onWindowClosed: then);

    static string Text(string key) => MultiLanguageAssistant.GetLanguage(key);
}

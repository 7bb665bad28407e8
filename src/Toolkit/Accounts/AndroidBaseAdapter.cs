namespace Quarn.CNUser;

/// <summary>What a store's own services offer on a phone, by the names that they have there.</summary>
public interface IChannelApi
{
    void login(int type);
    void logout();
    void authorize();
    bool endGame();
    void oAuth();
    void onPurchaseWithOderInfo(string preOderId, string nonce_str, string timestamp, string sign, string productId);
    bool isPaying();
    string getOaid();
    bool getSupportOaid();
    string getChannelName();
}

/// <summary>
/// The way to a store's own services and back. Without such services every call gives nothing. They answer on threads of their own; whoever
/// listens here hears it on the main thread, in the next frame.
/// </summary>
public sealed class AndroidBaseAdapter : Brimwold.MonoGlobalSingleton<AndroidBaseAdapter>
{
    public enum LoginType { Default, WX, QQ }
    public enum PayType { Default, WX, AliPay }

    [NotKept] public IChannelApi? androidBaseObj { get; set; }

    // What the store sees to itself.
    [NotKept] public int ChannelId { get; set; }
    [NotKept] public bool SupportAuthorize { get; set; }
    [NotKept] public bool SupportAntiAddiction_Time { get; set; }
    [NotKept] public bool SupportAntiAddiction_Pay { get; set; }

    /// <summary>Gets name, id and token of the player.</summary>
    public Action<string, string, string>? OnLoginSuccess;
    public Action<int>? OnLoginFail, OnLogout, OnUserAuthorizeFail, OnOAuthFailedAction;
    public Action? OnLoginCancel;

    /// <summary>Hears whether his age is known, and the age.</summary>
    public Action<bool, int>? OnUserAuthorized;

    public Action<int, string>? OnOAuthSuccessAction;

    /// <summary>Each gets the order first.</summary>
    public Action<string, string>? OnPurchaseSuccess;
    public Action<string, int>? OnPurchaseFail;
    public Action<string>? OnPurchaseCancel;

    public void Login(LoginType type) => androidBaseObj?.login((int)type);
    public void Logout() => androidBaseObj?.logout();
    public void Authorize() => androidBaseObj?.authorize();
    public bool Exit() => androidBaseObj?.endGame() == true;
    public void OAuth() => androidBaseObj?.oAuth();

    public void PayWithInfo(string preOderId, string nonce_str, string timestamp, string sign, string productId) =>
        androidBaseObj?.onPurchaseWithOderInfo(preOderId, nonce_str, timestamp, sign, productId);

    public bool isInPaying() => androidBaseObj?.isPaying() == true;
    public string getOaid() => androidBaseObj?.getOaid() ?? "";
    public bool getSupprotOaid() => androidBaseObj?.getSupportOaid() == true;
    public string GetPackageId() => androidBaseObj?.getChannelName() ?? "";

    /// <summary>For any thread.</summary>
    public void AddPendingAction(Action action) => App.Post(() =>
    {
        if (this.Alive()) action();
    });

    void Tell<T>(T? listener, Action<T> call) where T : Delegate
    {
        if (listener != null) AddPendingAction(() => call(listener));
    }

    /// <summary>Hears of the login.</summary>
    public sealed class LoginProxy(AndroidBaseAdapter adapter)
    {
        public static string getName() => "taptapListenerProxy";

        /// <exception cref="InvalidOperationException">Nobody waits for a login: the store has to know.</exception>
        public void onLogin(string userName, string uid, string authToken)
        {
            if (adapter.OnLoginSuccess is not { } success) throw new InvalidOperationException("=== LoginProxy OnLoginSuccess is null");
            adapter.AddPendingAction(() => success(userName, uid, authToken));
        }

        public void onLogout(int resultCode)
        {
            Brimwold.SdkRelayLog.LogWarning("------- LoginProxy onLogout:" + resultCode);
            adapter.Tell(adapter.OnLogout, call => call(resultCode));
        }

        public void onFail(int resultCode)
        {
            Brimwold.SdkRelayLog.LogWarning("------- LoginProxy onFail:" + resultCode);
            adapter.Tell(adapter.OnLoginFail, call => call(resultCode));
        }

        public void onLoginCancel() => adapter.Tell(adapter.OnLoginCancel, static call => call());
    }

    /// <summary>Hears how old the player is.</summary>
    public sealed class AuthorizeProxy(AndroidBaseAdapter adapter)
    {
        public void onSuccess(bool authorized, int age) => adapter.Tell(adapter.OnUserAuthorized, call => call(authorized, age));
        public void onFailure(int code) => adapter.Tell(adapter.OnUserAuthorizeFail, call => call(code));
    }

    /// <summary>Hears the proof of who he is.</summary>
    public sealed class OAuthProxy(AndroidBaseAdapter adapter)
    {
        public static string getName() => "OAuthListener";
        public void onOauthSucess(int err, string code) => adapter.Tell(adapter.OnOAuthSuccessAction, call => call(err, code));
        public void onFail(int code) => adapter.Tell(adapter.OnOAuthFailedAction, call => call(code));
    }

    /// <summary>Hears of a payment.</summary>
    public sealed class SinglePayProxy(AndroidBaseAdapter adapter)
    {
        public void onSuccess(string orderId, string productName) => adapter.Tell(adapter.OnPurchaseSuccess, call => call(orderId, productName));
        public void onFailure(string orderId, int code) => adapter.Tell(adapter.OnPurchaseFail, call => call(orderId, code));
        public void onCancel(string orderId) => adapter.Tell(adapter.OnPurchaseCancel, call => call(orderId));
    }
}

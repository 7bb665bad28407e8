using System.Text.Json.Nodes;
using Proto.Pay;

namespace Brimwold;

/// <summary>Hears what a store's channel reports: sign-in, payments, adverts, and that the game has to end.</summary>
public sealed class DeviceInteract : Component
{
    const string YybLoginKey = "LoginConfig_YYB";

    readonly Dictionary<string, Action<string>> _messages;
    LoginData _loginData = new();

    public DeviceInteract() => _messages = new()
    {
        ["loginSuccess"] = OnLoginSuccess,
        ["loginFail"] = OnLoginFail,
        ["loginCancel"] = OnLoginCancel,
        ["logoutSuccess"] = OnLogoutSuccess,
        ["paySuccess"] = static text => QevGame.Purchase?.OnSDKPaySuccess(text),
        ["payFail"] = static text => QevGame.Purchase?.OnSDKPayFail(text),
        ["payCancel"] = static text => QevGame.Purchase?.OnSDKPayCancel(text),
        ["payAnalyze"] = static text => QevGame.Purchase?.OnPayQueryMissOrder(text),
        ["OnAdLoad"] = static text => Adverts.OnAdLoad(PlacementOf(text)),
        ["OnAdLoadFailed"] = static text => Adverts.OnAdLoadFail(PlacementOf(text)),
        ["OnAdOpened"] = static text => Adverts.OnAdOpened(PlacementOf(text)),
        ["OnAdShowFailed"] = OnAdShowFailed,
        ["OnAdClose"] = static text => Adverts.OnAdClosed(PlacementOf(text)),
        ["OnAdRewarded"] = static text => Adverts.OnAdRewarded(PlacementOf(text)),
        ["SetPlatform"] = static text => PlatformHelper.Platform.SetPlatform(int.TryParse(text, out int type) ? type : 0),
        ["exitGame"] = static _ => PlatformHelper.Platform.DoExit(),
    };

    /// <summary>Null until the component wakes.</summary>
    public static DeviceInteract? Instance { get; private set; }

    static AdsLimitManager_CN Adverts => AdsLimitManager_CN.Instance;

    /// <summary>The channel knows who plays.</summary>
    public static bool sdkLoginFinish { get; set; }

    /// <summary>Proves to the game server that the channel has signed the player in.</summary>
    public string Verification => _loginData.verification;

    /// <summary>On the main thread.</summary>
    /// <param name="message">One that the channel's kit sends; others are only noted.</param>
    public void Receive(string message, string text)
    {
        // Of a sign-in or a payment the text proves who the player is.
        GLog.Log("{0}：{1}", message, message.StartsWith("OnAd", StringComparison.Ordinal) ? text : "");
        if (_messages.TryGetValue(message, out var take)) take(text);
        else GLog.LogError("channel: nobody knows {0}", message);
    }

    /// <summary>One store wants to see with each order who has signed in.</summary>
    public void Sign(PayPreOrderRequest order) => (order.YybType, order.YybOpenId, order.YybOpenkey, order.YybPf, order.YybPfKey) =
        ((uint)_loginData.yybType, _loginData.yybOpenId, _loginData.yybOpenKey, _loginData.yybPf, _loginData.yybPfKey);

    protected override void Wake() => (Instance, sdkLoginFinish) = (this, false);

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    static void DoLogin(string uid)
    {
        NetworkManager.TakeAccount(uid);
        sdkLoginFinish = true;
    }

    void OnLoginSuccess(string text)
    {
        if (IsChannel(EnumPlatformType.CHANNEL_YYB) && ApplicationLifecycleLoadingPanel_CN.Instance is { } panel) panel.chanelSelectPanel.Active = false;
        Adverts.InitDrivers();
        if (Utils.DeserializeObject<LoginData>(text) is not { } login)
        {
            PurchaseManager.Tell(ETips.Tips_ReLogin);
            return;
        }
        _loginData = login;
        if (!IsChannel(EnumPlatformType.CHANNEL_UC))
        {
            DoLogin(login.uid);
            return;
        }
        // This store tells only its own server who it is.
        HttpPost.Instance.Post(NetworkGlobalDefine.HTTP_SERVER_URL + "/ucLogin", new JsonObject { ["sid"] = login.token }.ToJsonString(), static (answered, answer) =>
        {
            if (!answered) return;
            if (Utils.DeserializeObject<JsonObject>(answer) is { } account && $"{account["code"]}" == "0") DoLogin($"{account["accountId"]}");
            else PurchaseManager.Tell(ETips.Tips_ReLogin);
        });
    }

    static void OnLoginFail(string code)
    {
        GLog.LogError("loginFail {0}", code);
        AskForYybAccount();
        if (IsChannel(EnumPlatformType.CHANNEL_M4399) && code == "24" || IsChannel(EnumPlatformType.CHANNEL_HUAWEI) && code == "7401") App.Quit();
        else if (IsChannel(EnumPlatformType.CHANNEL_HUAWEI) && code == "7002") GLog.LogError("检查网络连接");
    }

    static void OnLoginCancel(string message)
    {
        GLog.LogError("loginCancel {0}", message);
        AskForYybAccount();
    }

    static void OnLogoutSuccess(string message)
    {
        if (IsChannel(EnumPlatformType.CHANNEL_YYB)) Prefs.SetInt(YybLoginKey, 0);
        GameLogicManager.Instance.ChangeStrategy(GameLogicState.Login, false);
    }

    /// <summary>This store has accounts of two kinds.</summary>
    static void AskForYybAccount()
    {
        if (!IsChannel(EnumPlatformType.CHANNEL_YYB)) return;
        Prefs.SetInt(YybLoginKey, 0);
        ApplicationLifecycleLoadingPanel_CN.Instance?.ShowChannelSelect();
    }

    static void OnAdShowFailed(string text)
    {
        if (Utils.DeserializeObject<JsonObject>(text) is { } failure) Adverts.OnAdShowFailed(PlacementOf($"{failure["showType"]}"), $"{failure["errorCode"]}");
    }

    /// <summary>Nobody has adverts for what cannot be read.</summary>
    static AdPlacement PlacementOf(string text) => int.TryParse(text, out int placement) ? (AdPlacement)placement : AdPlacement.eNone;

    static bool IsChannel(EnumPlatformType channel) => PlatformHelper.GetPlatformType() == channel;

    /// <summary>Who has signed in, as the channel tells it.</summary>
    public sealed class LoginData
    {
        public string uid = "", token = "", verification = "";
        public int yybType;
        public string yybOpenId = "", yybOpenKey = "", yybPf = "", yybPfKey = "";
    }
}

/*
 * Plays the platform's services inside the game: CallFunction looks a name up in a table of
 * handlers, and these reply through Answer, which posts the event for later. Sign-in and the
 * choice of pay channel ask the player in a dialog. A payment first fetches the order from the pay
 * server, then shows its dialog, then reports the outcome through Settle. Paid orders stay in
 * Prefs until the server has answered, and the constructor takes up those left from an earlier
 * run.
 */
using System.Text.Json.Nodes;
using System.Text.Json;
using System.Text;
using Quarn.CNUser;

namespace Brimwold;

/// <summary>The services as the game itself plays them: it asks the player in dialogs of its own.</summary>
public sealed class SdkRelayBridge_Desktop : SdkRelayBridge
{
    const string OaidKey = "oaid", PaidKey = "paid";
    const float LongPause = 10;

    readonly Dictionary<string, Action<string>> _services;

    public SdkRelayBridge_Desktop()
    {
        _services = MakeServices();
        // No caller waits for these orders after a restart, so their result is dropped and only
        // the server is told. The getter builds a new array, so removals by Settle don't disturb
        // the loop.
        foreach (string order in Paid) Settle(order, isPaid: true, static _ => { });
    }

    /// <summary>Orders that the player has paid, but the till has not answered. It is told after a restart, too.</summary>
    static string[] Paid
    {
        // A space parts the orders, so none may contain one: "A B" reads back as two.
        get => Prefs.GetText(PaidKey).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        set => Prefs.SetText(PaidKey, string.Join(' ', value));
    }

    Dictionary<string, Action<string>> MakeServices() => new()
    {
        [SdkRelayDefine.FUNCTION_WX_OATH] = _ => SignIn(BuildSettings.ChatAppChannel, SdkRelayDefine.EVENT_WX_OAUTH_RESULT, id => new { accessCode = id }),
        [SdkRelayDefine.FUNCTION_QQ_OATH] = _ => SignIn(UserAccount.ChannelQQ, SdkRelayDefine.EVENT_QQ_OAUTH_RESULT, id => new { accessToken = id, openid = id }),
        [SdkRelayDefine.EVENT_PAY_CHOOSE] = ChoosePayChannel,
        [SdkRelayDefine.FUNCTION_WX_PAY] = order => Pay(SdkRelayDefine.PAY_PLATFORM_CHATAPP, SdkRelayDefine.EVENT_WX_PAY_RESULT, $"{JsonNode.Parse(order)?["prepayId"]}"),
        [SdkRelayDefine.FUNCTION_ZFB_PAY] = order => Pay(SdkRelayDefine.PAY_PLATFORM_ALIPAT, SdkRelayDefine.EVENT_ZFB_PAY_RESULT, order),
        [SdkRelayDefine.EVENT_SEND_SMS] = SendMessage,
        [SdkRelayDefine.EVENT_QQ_ADDGROUP] = _ => Answer(SdkRelayDefine.EVENT_QQ_ADDGROUP_RESULT, SdkRelayDefine.Done),
    };

    /// <summary>What is no service here is only noted.</summary>
    public override int CallFunction(string functionName, string jsonStrMsg)
    {
        SdkRelayLog.Log("call " + functionName);
        if (_services.TryGetValue(functionName, out var service)) service(jsonStrMsg);
        // Also 0 for an unknown name, whose caller then gets no event.
        return 0;
    }

    public override string GetString(string name) => name switch
    {
        "VersionName" => BuildSettings.AppVersion,
        "oaid" => GetOaid(),
        _ => "",
    };

    /// <summary>
    /// Other names give 0, so SdkRelay's version code and store id are 0 here.
    /// </summary>
    public override int GetInt(string name) => name == "PlatformType" ? (int)EnumPlatformType.CHANNEL_OFFICAL : 0;

    public override bool GetBool(string name) => name switch
    {
        "isDebugMode" => FeatureSwitches.IsDebug,
        "IS_FIRST_OPEN" => SdkRelay.IsFirstOpen != 1,
        _ => Prefs.GetInt(name) == 1,
    };

    /// <summary>A number by which advertisers know a device, made up by the game.</summary>
    static string GetOaid()
    {
        if (!Prefs.Has(OaidKey)) Prefs.SetText(OaidKey, $"{Guid.NewGuid()}");
        return Prefs.GetText(OaidKey);
    }

    /// <summary>Each device has one account of each kind.</summary>
    void SignIn(string channel, string answer, Func<string, object> prove)
    {
        if (SdkDialog.Open<SignInDialog>("SignIn") is not { } dialog)
        {
            Answer(answer, SdkRelayDefine.Failed);
            return;
        }
        // The proof is built from channel and stored device id, so signing in again on this device
        // gives the same account. Any code but Done carries empty text.
        dialog.Show(channel, code => Answer(answer, code, code == SdkRelayDefine.Done ? JsonSerializer.Serialize(prove($"{channel}-{GetDeviceId()}")) : ""));
    }

    void ChoosePayChannel(string json)
    {
        void Choose(int index) => Answer(SdkRelayDefine.EVENT_PAY_CHOOSE_RESULT, index < 0 ? SdkRelayDefine.Cancelled : SdkRelayDefine.Done, $$"""{"payIndex":{{index}}}""");
        bool hasChoice = JsonNode.Parse(json)?["showList"] is JsonArray { Count: > 1 };
        // A missing list, or one with fewer than two entries, is answered with {"payIndex":1}
        // without asking.
        if (!hasChoice) Choose(1);
        else if (SdkDialog.Open<PayChannelDialog>("PayChannel") is { } dialog) dialog.OnChoose = Choose;
        else Choose(-1);
    }

    /// <summary>The store hears of the payment before the game does.</summary>
    void Pay(int channel, string answer, string order)
    {
        new HttpCall("GET", AddressOf(order)).Send(call =>
        {
            if (call.Result != HttpResult.Success || SdkDialog.Open<PayDialog>("Pay") is not { } dialog)
            {
                Answer(answer, SdkRelayDefine.Failed);
                return;
            }
            dialog.Show(channel, call.Text, isPaid =>
            {
                // Noted before the server is told, so that a restart in between still finds the
                // order.
                if (isPaid) Paid = [.. Paid, order];
                Settle(order, isPaid, code => Answer(answer, code));
            });
        });
    }

    /// <summary>Paid is what the till has written. Until it has answered it is told again; meanwhile the game asks its server.</summary>
    static void Settle(string order, bool isPaid, Action<int> tell, int repeats = 0) => new HttpCall("POST", AddressOf(order)) { Body = Encoding.UTF8.GetBytes(isPaid ? "paid" : "cancelled") }.Send(settled =>
    {
        // Only a missing or unreadable reply counts as lost; an HTTP error is an answer and ends
        // the repeats.
        bool isLost = settled.Result is HttpResult.NoConnection or HttpResult.Unreadable, hasWaited = repeats >= HttpNetManager.MostRepeats;
        // Short pauses up to MostRepeats, long ones after it, with no last attempt while the game
        // runs. A cancelled order isn't in Paid, so a restart ends its repeats.
        if (isLost) Timers.After(hasWaited ? LongPause : HttpNetManager.RepeatPause, () => Settle(order, isPaid, tell, repeats + 1), unscaled: true);
        else if (isPaid) Paid = [.. Paid.Except([order])];
        if (isPaid && settled.IsUnwritten) PurchaseManager.Tell(ETips.Tips_PurchaseDisk);
        // Lets tell run once per order: at the first answer up to repeat MostRepeats, or at that
        // repeat if it is lost too. Were MostRepeats 3, a loss at 3 would tell Done for a paid
        // order that isn't IsUnwritten, and attempts from 4 on would stay silent.
        if (isLost ? repeats == HttpNetManager.MostRepeats : repeats <= HttpNetManager.MostRepeats)
            tell(!isPaid || settled.IsUnwritten ? SdkRelayDefine.Cancelled : settled.Result == HttpResult.HttpError ? SdkRelayDefine.Failed : SdkRelayDefine.Done);
    });

    static string AddressOf(string order) => $"{BuildSettings.PayServerUrl}/orders/{order}";

    /// <summary>The account service finds by the text who has sent it.</summary>
    void SendMessage(string json) =>
        new HttpCall("POST", $"{BuildSettings.AccountServerUrl}/messages") { Body = Encoding.UTF8.GetBytes($"{JsonNode.Parse(json)?["content"]}") }
            .Send(call => Answer(SdkRelayDefine.EVENT_SEND_SMS_RESULT, call.Result == HttpResult.Success ? SdkRelayDefine.Done : SdkRelayDefine.Failed));
}

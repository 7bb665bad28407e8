/*
 * Answers the game's questions about version, channel and payment through SdkRelay, and passes
 * sign-outs and purchases on to RangerWarrper. A payment runs from OnPay to SdkRelay and ends in
 * Report, which tells the shop by the order's cpOlderId.
 */
using System.Text.Json;

namespace Brimwold;

/// <summary>The makers' own channel, with the platform's services behind it.</summary>
public sealed class AndroidOfficalPlatform : StandalonePlatform
{
    /// <summary>Where the player wants to pay for what he buys now.</summary>
    public PlatformType_Pay SelectedPayPlatform { get; set; }

    public override string GetAppVersionName() => SdkRelay.Instance.GetVersionName();
    public override int GetAppVersionCode() => SdkRelay.Instance.GetVersionCode();
    /// <summary>
    /// Zero means not yet known: the relay is asked until it gives another value, which is then
    /// kept.
    /// </summary>
    public override EnumPlatformType GetCurrentPlatform() => _platformType != 0 ? _platformType : _platformType = (EnumPlatformType)SdkRelay.Instance.GetPlatformType();
    public override PlatformType_Pay GetPayPlatform() => SelectedPayPlatform;
    public override string GetPackageName() => nameof(Brimwold);
    public override bool isDebugMode() => SdkRelay.Instance.PlatformBridge.GetBool("isDebugMode");
    public override void OpenAccountLoginUI(string json) => GLog.Log("OpenAccountLoginUI");
    public override bool AdsIsLoaded(AdPlacement showType) => false;
    public override void DoExit() => App.Quit();

    public override void OnLoginOut()
    {
        RangerWarrper.Instance.Logout();
        base.OnLoginOut();
    }

    /// <param name="json">An <see cref="OfficalPrePayInfo"/>.</param>
    public override void OnPay(string json)
    {
        var order = JsonSerializer.Deserialize<OfficalPrePayInfo>(json, Json.Format)!;
        // The order itself proves who may pay it, and stays out of the log.
        SdkRelayLog.Log($"--- OnPay  payChannel={order.payChannel}");
        // The callback brings the outcome of a payment that has started. One that does not start
        // is reported from the returned code, so that the shop hears of it too.
        int started = SdkRelay.Instance.Pay((uint)order.payChannel, (code, _) => Report(order, code), order.msg);
        if (started != SdkRelayDefine.Done) Report(order, started);
    }

    static void Report(OfficalPrePayInfo order, int code)
    {
        SdkRelayLog.Log($"--- OnPay  code={code}");
        // A cancelled payment is not noted as a purchase at all, a failed one as unsuccessful.
        // This comes before the check for the shop, so it is noted even when there is none.
        if (code != SdkRelayDefine.Cancelled) RangerWarrper.Instance.onPurchase(code == SdkRelayDefine.Done, order.price, order.productId, 1, order.payChannelName);
        if (QevGame.Purchase is not { } shop) return;
        if (code == SdkRelayDefine.Done) shop.OnSDKPaySuccess(order.cpOlderId);
        else if (code == SdkRelayDefine.Cancelled) shop.OnSDKPayCancel(order.cpOlderId);
        else shop.OnSDKPayFail(order.cpOlderId);
    }
}

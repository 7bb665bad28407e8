/*
 * Passes questions and commands to the activity by method name, through Ask and Tell. Ask gives
 * its fallback when there is no activity or the answer is not of the expected type; Tell drops
 * whatever comes back. The names are plain strings, so a misspelt one is not noticed when
 * compiling.
 */
using System.Text.Json;

namespace Brimwold;

/// <summary>A store's channel, asked through the phone's activity. Its answers come to <see cref="DeviceInteract"/>.</summary>
public sealed class AndroidPlatform : StandalonePlatform
{
    public override string GetAppVersionName() => Ask("getPackageVersionName", "1.0.0");
    public override int GetAppVersionCode() => Ask("getPackageVersionCode", 0);
    /// <summary>
    /// Zero stands for not known yet. An answer other than zero is kept and not asked for again,
    /// while a zero leaves the next call to ask once more.
    /// </summary>
    public override EnumPlatformType GetCurrentPlatform() => _platformType != 0 ? _platformType : _platformType = (EnumPlatformType)Ask("GetPlatformType", 0);
    public override string GetPackageName() => Ask("getPackageName", base.GetPackageName());

    /// <summary>
    /// A channel without a line of its own ends as CHANNEL_UNKNOWN, so a new one has to be added
    /// here too.
    /// </summary>
    public override PlatformType_Pay GetPayPlatform() => GetCurrentPlatform() switch
    {
        EnumPlatformType.CHANNEL_HUAWEI => PlatformType_Pay.CHANNEL_HUAWEI,
        EnumPlatformType.CHANNEL_YYB => PlatformType_Pay.CHANNEL_YYB,
        EnumPlatformType.CHANNEL_XIAOMI => PlatformType_Pay.CHANNEL_XIAOMI,
        EnumPlatformType.CHANNEL_OPPO => PlatformType_Pay.CHANNEL_OPPO,
        EnumPlatformType.CHANNEL_VIVO => PlatformType_Pay.CHANNEL_VIVO,
        EnumPlatformType.CHANNEL_M4399 => PlatformType_Pay.CHANNEL_M4399,
        EnumPlatformType.CHANNEL_UC => PlatformType_Pay.CHANNEL_UC,
        EnumPlatformType.CHANNEL_BILIBILI => PlatformType_Pay.CHANNEL_BILIBILI,
        _ => PlatformType_Pay.CHANNEL_UNKNOWN,
    };

    public override bool isDebugMode() => QevGame.Android.isDebugMode();
    public override void OpenAccountLoginUI(string json) => Tell("onLogin", json);
    public override void LoginSendData() => Tell("LoginSendData", AndroidRequireData.SendData_Oppo());

    public override void LevelUpSendData()
    {
        // Other channels are told nothing of a new level, whereas LoginSendData makes its call
        // whatever the channel.
        if (GetCurrentPlatform() == EnumPlatformType.CHANNEL_OPPO) Tell("LevelUpSendData", AndroidRequireData.SendData_Oppo());
    }

    public override void onPrivacyAgreed() => Tell("onPrivacyAgreed");
    public override void OnPay(string json) => Tell("onPay", json);

    /// <summary>
    /// The parameter names become the keys of the JSON, as in
    /// {"cpOrderId":"a","isMissOrder":false,"result":true}, so renaming one changes what the
    /// activity receives.
    /// </summary>
    public override void OnPayOrderFinish(string cpOrderId, bool isMissOrder, bool result) =>
        Tell("OnPayOrderFinish", JsonSerializer.Serialize(new { cpOrderId, isMissOrder, result }));

    /// <summary>
    /// The placement crosses over as its number, here and in the calls below, so renumbering
    /// AdPlacement changes what the activity is told.
    /// </summary>
    public override void InitAds(AdPlacement showType, string adsId) => Tell("InitAds", (int)showType, adsId);
    public override bool AdsIsLoaded(AdPlacement showType) => Ask("AdsIsLoaded", false, (int)showType);
    public override void AdsRequestLoad(AdPlacement showType) => Tell("AdsRequestLoad", (int)showType);
    public override void AdsShow(AdPlacement showType) => Tell("AdsShow", (int)showType);
    public override void OnLoginOut() => Tell("onLogout");
    public override void OnExitGame() => Tell("exitGame");
    /// <summary>
    /// Quits the app directly, while OnExitGame only passes the wish on to the activity.
    /// </summary>
    public override void DoExit() => App.Quit();
    public override void callTestAPI() => Tell("testAPI");

    /// <param name="otherwise">Without an activity, or without an answer.</param>
    static T Ask<T>(string method, T otherwise, params object[] arguments) => QevGame.Android.Activity?.Call(method, arguments) is T answer ? answer : otherwise;

    /// <summary>
    /// The log line is written even when there is no activity to call.
    /// </summary>
    static void Tell(string method, params object[] arguments)
    {
        GLog.Log("call {0}", method);
        QevGame.Android.Activity?.Call(method, arguments);
    }
}

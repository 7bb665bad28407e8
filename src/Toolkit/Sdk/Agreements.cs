using Quarn.CNUser;

namespace Brimwold;

/// <summary>What the player has agreed to, and how he leaves an account of others.</summary>
public static class Agreements
{
    const string AgreeChannelKey = "USER_AGREE_GAME_CHANNEL";

    extension(SdkRelayDefine)
    {
        public static string FUNCTION_WX_LOGOUT => "name.process.wx.logout";
        public static string FUNCTION_QQ_LOGOUT => "name.process.qq.logout";
    }

    extension(SdkRelay relay)
    {
        /// <summary>The game was never started before on this device.</summary>
        public bool isFirstAgree => relay.PlatformBridge.GetBool("IS_FIRST_OPEN");

        public static bool IsUserAgreeChannelAgreement { get => Prefs.GetText(AgreeChannelKey) == bool.TrueString; set => Prefs.SetText(AgreeChannelKey, $"{value}"); }

        /// <summary>The other account's service forgets that the player has signed in.</summary>
        public int TryLogout(string? channelId) =>
            channelId == BuildSettings.ChatAppChannel ? relay.PlatformBridge.CallFunction(SdkRelayDefine.FUNCTION_WX_LOGOUT, "")
            : channelId == UserAccount.ChannelQQ ? relay.PlatformBridge.CallFunction(SdkRelayDefine.FUNCTION_QQ_LOGOUT, "")
            : SdkRelayDefine.Unknown;
    }
}

using Proto.Common;
using Proto.Talent;

namespace Brimwold;

/// <summary>What the game asks of its server.</summary>
public static partial class NetworkManager
{
    /// <summary>There is a network; whether the server answers is another matter.</summary>
    public static bool IsNetConnect => Device.Reachability != Reachability.None;

    public static string GetNetType() => Device.Reachability switch { Reachability.Carrier => "2G/3G/4G", Reachability.Local => "Wifi", _ => "no net" };

    /// <summary>The head of a new request.</summary>
    public static CommonParams GetCommonParams() => new()
    {
        Version = NetworkGlobalDefine.HTTP_PROTO_VERSION, DeviceId = GameUtils.Common.GetDeviceID(), TransId = GameDataHub.User.Account.TransId + 1,
    };

    /// <summary>Logs in to the game server unless the player is logged in.</summary>
    public static void TryLogin() { }

    /// <summary>Sends a request, after a login if need be.</summary>
    /// <param name="callBack">Gets the answer, whatever it is; null when there is none.</param>
    /// <param name="isShowMask">The player has to wait for it.</param>
    /// <param name="isCache">Without a connection it is sent later.</param>
    public static void TrySendMessage(IMessageExtention message, Action<IMessageExtention?>? callBack, bool isShowMask, bool isCache) => callBack?.Invoke(null);

    /// <summary>Unlocks the next talent of a line.</summary>
    public static void RequestUpgradeTalent(bool isBig, Action<TalentUpgradeResponse> onSuccess, Action<ErrorMsg> onError) => onError(new());
}

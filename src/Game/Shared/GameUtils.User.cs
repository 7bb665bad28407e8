using System.Text.Json;
using Proto.User;

namespace Brimwold;

public static partial class GameUtils
{
    /// <summary>What is asked about the player, here and at the server. Callbacks come only when the server has done what it was asked for.</summary>
    public static class User
    {
        /// <summary>From this level to the next. Beyond the table there is no next one.</summary>
        public static int GetExpByLevel(int level) => CsvAssistant.GetLevelCsv().GetRowByKey(level)?.exp ?? int.MaxValue;

        public static int GetMaxLevel() => CsvAssistant.GetLevelCsv().GetTable() is [.., var last] ? last.id : 1;

        /// <summary>For web pages, as JSON.</summary>
        public static string GetPlayerInfo() => JsonSerializer.Serialize(new PlayerInfo
        {
            serveruserid = Common.GetAccountID(),
            serveruseridsub = "",
            uuid = PlatformHelper.GetUUID(),
            platform = PlatformHelper.GetPlatformID(),
            sdklogintype = $"{(int)PlatformHelper.GetPlatformType()}",
            sdkloginid = PlayerPrefsManager.Instance.ChannelLoginId.Value,
            devicemodel = PlatformHelper.GetDeviceModel(),
            memorysize = PlatformHelper.GetSystemMemorySize(),
            appversion = PlatformHelper.GetAppVersionName(),
            operationsystem = PlatformHelper.GetOperationSystem(),
            graphicsDeviceName = PlatformHelper.GetGraphicsDeviceName(),
            nettype = NetworkManager.GetNetType(),
            tga_deviceid = PlatformHelper.GetUUID(),
            tga_distinctid = PlatformHelper.GetUUID(),
        }, Json.Format);

        /// <summary>Fetches what the player owns, after something here was not as it is there.</summary>
        public static void DoRequestUserGetInfo(Action<UserGetInfoResponse>? callback = null) =>
            NetworkManager.Request<UserGetInfoResponse>(new UserGetInfoRequest(), answer =>
            {
                if (!GameDataHub.User.Account.IsOvertaken(answer.AnswerNumber))
                {
                    GameDataHub.User.Account.LastAnswer = answer.AnswerNumber;
                    HandelResponse.HandleResponse_ItemDto(answer.Items);
                    HandelResponse.HandleResponse_UserCurrency(answer.UserCurrency);
                    HandelResponse.HandleResponse_UserLevel(answer.UserLevel);
                    HandelResponse.TakeUserLife(answer.UserLifeValue);
                    QevGame.Event.PushEvent(EventType.UIMain_UpdateRedNode);
                }
                callback?.Invoke(answer);
            }, force: false);

        /// <summary>A feature is unlocked, or locked again. Without a connection it is told later.</summary>
        public static void DoRequestUserUpdateSystemMask(int position, bool use, Action<UserUpdateSystemMaskResponse>? callback = null) =>
            NetworkManager.Request(new UserUpdateSystemMaskRequest { Position = (uint)position, Value = use ? 1u : 0 }, callback, force: false, cache: true);

        /// <summary>These groups of the guide are done.</summary>
        public static void DoRequestUserGuideMask(ulong step, Action<UserUpdateGuideMaskResponse>? callback = null) =>
            NetworkManager.Request<UserUpdateGuideMaskResponse>(new UserUpdateGuideMaskRequest { GuideMask = step }, answer =>
            {
                // Nothing that is done is undone by an answer that comes late.
                GameDataHub.User.SetGuideMask(GameDataHub.User.Info.GuideMask | answer.GuideMask);
                callback?.Invoke(answer);
            }, force: false);
    }
}

namespace Brimwold;

public static partial class GameUtils
{
    public static class Common
    {
        public static string GetDeviceID() => PlatformHelper.GetUUID();

        /// <summary>The server's number of the player; before the first login that of the device.</summary>
        public static string GetAccountID() => QevGame.User?.Account.UserId is > 0 and var id ? $"{id}" : GetDeviceID();

        /// <summary>The numbers between the commas; what is none is left out.</summary>
        public static List<int> GetListByString(string value) => GameTools.GetListInt(value, ',',
            part => $"GameUtils_Common.GetListByString one is error:[{part}] value = [{value}].");
    }
}

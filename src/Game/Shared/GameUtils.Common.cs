namespace Brimwold;

public static partial class GameUtils
{
    public static class Common
    {
        /// <summary>The server's number of the player; before the first login that of the device.</summary>
        public static string GetAccountID() => QevGame.User?.Account.UserId is > 0 and var id ? $"{id}" : PlatformHelper.GetUUID();
    }
}

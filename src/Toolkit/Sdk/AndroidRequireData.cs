using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>What stores want to know of the player.</summary>
public static class AndroidRequireData
{
    /// <summary>The stores know two of the keys with a blank behind them.</summary>
    public static string SendData_Oppo() => new JsonObject
    {
        ["roleId"] = $"{GameDataHub.User.Account.UserId}",
        ["roleLevel "] = $"{GameDataHub.User.Info.Level}",
        ["chapter "] = $"{GameDataHub.User.Chapter.GetCurrentChapterId()}",
    }.ToJsonString();
}

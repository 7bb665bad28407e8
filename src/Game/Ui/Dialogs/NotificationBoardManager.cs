namespace Brimwold.UI;

/// <summary>Notices of the server to a player or to all.</summary>
public sealed class NotificationBoardManager : Qev.Singleton<NotificationBoardManager>
{
    public enum BoardType
    {
        eServerOff, eBaned, eForceUpdate, eRecommendUpdate, eCheat, eNewVersionContent, eForceUpdateCN, eRecommendedUpdateCN, eLoginOnOtherDevice,
    }
}

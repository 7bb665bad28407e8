namespace Brimwold;

/// <summary>Notices of the server to a player or to all.</summary>
public sealed partial class NotificationBoardManager : Qev.Singleton<NotificationBoardManager>
{
    public enum BoardType
    {
        eServerOff, eBaned, eForceUpdate, eRecommendUpdate, eCheat, eNewVersionContent, eForceUpdateCN, eRecommendedUpdateCN, eLoginOnOtherDevice,
    }
}

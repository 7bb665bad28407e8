namespace Brimwold;

/// <summary>What the game asks of its server.</summary>
public static partial class NetworkManager
{
    /// <summary>Logs in to the game server unless the player is logged in.</summary>
    public static void TryLogin() { }
}

using Proto.Common;
using Proto.Talent;

namespace Brimwold;

/// <summary>What the game asks of its server.</summary>
public static partial class NetworkManager
{
    /// <summary>Logs in to the game server unless the player is logged in.</summary>
    public static void TryLogin() { }

    /// <summary>Unlocks the next talent of a line.</summary>
    public static void RequestUpgradeTalent(bool isBig, Action<TalentUpgradeResponse> onSuccess, Action<ErrorMsg> onError) => onError(new());
}

namespace Brimwold;

/// <summary>Which features of the game are open to the player.</summary>
public sealed partial class SystemUnlockManager : SingleClass<SystemUnlockManager>
{
    /// <summary>The server has noted it.</summary>
    public bool IsFunctionUnlocked(FunctionId id) => (GameDataHub.User.Info.SystemUnlockMask & 1L << (int)id) != 0;
}

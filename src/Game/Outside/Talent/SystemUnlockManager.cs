namespace Brimwold;

/// <summary>Which features of the game are open to the player.</summary>
public sealed partial class SystemUnlockManager : SingleClass<SystemUnlockManager>;

namespace Brimwold;

/// <summary>Notices and announces features that have become open.</summary>
public sealed partial class SystemUnlockStateManager : CInstance<SystemUnlockStateManager>
{
    public void InitUnlockEntries() { }
}

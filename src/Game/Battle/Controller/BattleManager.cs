namespace Brimwold;

/// <summary>Leads one run from its start to its end.</summary>
public static partial class BattleManager
{
    public static BattleState State { get; private set; }
}

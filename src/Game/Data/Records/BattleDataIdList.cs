namespace Brimwold;

/// <summary>Weapons whose one revive is spent.</summary>
public sealed class BattleDataIdList : GameDataChildBase
{
    public List<int> Ids { get; set; } = [];
}

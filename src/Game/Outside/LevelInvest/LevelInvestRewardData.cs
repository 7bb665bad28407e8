namespace Brimwold;

/// <summary>What the level savings pay at a level.</summary>
/// <param name="ID">For the server; also the bit that tells whether it is claimed.</param>
/// <param name="Rewards">At least one.</param>
public sealed record LevelInvestRewardData(int ID, int Level, List<DropItemData> Rewards)
{
    public bool IsReached => GameDataHub.User.Info.Level >= Level;

    public int GetDiamondCount() => Rewards.Find(item => item.DropId == (int)CurrencyType.Diamond)?.DropCount ?? 0;
}

namespace Brimwold;

/// <summary>What the boxes and the challenges give.</summary>
public static class RewardRules
{
    /// <summary>An entry that lacks its item or its count is left out.</summary>
    public static List<DropItemData> GetRewards(int id)
    {
        var rewards = new List<DropItemData>();
        foreach (var entry in CsvAssistant.GetRewardCsv().GetRowByKey(id)?.reward ?? [])
        {
            if (entry.Length != 2) GLog.LogError("Reward {0}: [{1}] is not an item and its count.", id, string.Join(',', entry));
            if (entry.Length >= 2) rewards.Add(new(entry[0], entry[1]));
        }
        return rewards;
    }
}

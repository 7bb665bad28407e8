/*
 * Turns rewards, comma texts and number pairs into item stacks, under the names of the classes it
 * extends. Texts and arrays are checked here: a wrong shape is logged and gives null, so callers
 * must test the result. Rewards are converted without such a check. Fly and RollbackCurrency turn
 * rewards into drops first and then hand them to their overloads for drops.
 */
using Proto.Common;

namespace Brimwold;

/// <summary>Stacks of items from texts, numbers and answers.</summary>
public static class ItemStacks
{
    extension(GameUtils.Common)
    {
        public static string GetDeviceID() => PlatformHelper.GetUUID();

        /// <summary>The numbers between the commas; what is none is left out.</summary>
        public static List<int> GetListByString(string value) => GameTools.GetListInt(value, ',',
            part => $"GameUtils_Common.GetListByString one is error:[{part}] value = [{value}].");
    }

    extension(GameOverRewardBuilder)
    {
        public static DropItemData ToDropItemData(RewardDto reward) => GameUtils.Item.ToDropItemData(reward);
        public static List<DropItemData> ToDropItemList(IEnumerable<RewardDto> rewards) => GameUtils.Item.ToDropItemDataList(rewards);
    }

    extension(GameUtils.HandelResponse)
    {
        public static void HandleResponse_RefreshThanksGivingRedeNodeState(bool dataThanksGivingTaskRedPoint) =>
            QevGame.Event.PushEvent(EventType.ThanksGiving_RedeNode_Refresh, dataThanksGivingTaskRedPoint);
    }

    extension(GameUtils.Item)
    {
        /// <summary>From a kind, an id and a count between commas; null for anything else. The kind does not count: the table of items knows it.</summary>
        public static DropItemData? ToDropItemData(string? value)
        {
            string[] parts = value?.Split(',') ?? [];
            int id = 0, count = 0;
            // The first test that fails sets the message and the later ones do not run, so id and
            // count are both read only when error stays null. "1,2001,5" gives id 2001 and count
            // 5; "2001,5" has two parts and ends with "is error1.".
            string? error =
                string.IsNullOrEmpty(value) ? "is null." :
                parts.Length != 3 ? "is error1." :
                !Utils.TryParseInt(parts[0], out _) ? "is error:type." :
                !Utils.TryParseInt(parts[1], out id) ? "is error:id." :
                !Utils.TryParseInt(parts[2], out count) ? "is error:count." : null;
            if (error == null) return new(id, count);
            GLog.LogError("GameUtils.ToDropItemData:[{0}] {1}", value, error);
            return null;
        }

        public static DropItemData[] ToDropItemDataArray(IEnumerable<RewardDto> rewards) => [.. rewards.Select(GameUtils.Item.ToDropItemData)];

        /// <summary>From an id and a count; null for anything else.</summary>
        public static ItemData? ToItemData(int[] values)
        {
            // Matches exactly two elements: [2001, 5] becomes a stack, while a longer or shorter
            // array, or null, goes on to the log.
            if (values is [var id, var count]) return new(id, count);
            GLog.LogError("GameUtils.Item:[{0}] is error1.", CsvAssistant.Debug(values));
            return null;
        }

        public static ItemData ToItemData(RewardDto reward) => new((int)reward.ConfigId, (int)reward.Count);
        public static ItemData ToItemData(DropItemData drop) => new(drop.DropId, drop.DropCount);
        // The converted list selects the overload for drops; passing the rewards on unchanged
        // would call this method again without end.
        public static void Fly(IEnumerable<RewardDto> rewards) => GameUtils.Item.Fly(GameUtils.Item.ToDropItemDataList(rewards));

        public static void RollbackCurrency(IEnumerable<RewardDto> rewards) => GameUtils.Item.RollbackCurrency(GameUtils.Item.ToDropItemDataList(rewards));
    }
}

using System.Numerics;
using Proto.Common;

namespace Brimwold;

public static partial class GameUtils
{
    /// <summary>Items as the server, the tables and the windows write them, and their way to the counters.</summary>
    public static class Item
    {
        public static DropItemData ToDropItemData(RewardDto reward) => new((int)reward.ConfigId, (int)reward.Count);

        /// <summary>From an id and a count; null for anything else.</summary>
        public static DropItemData? ToDropItemData(int[]? value)
        {
            if (value is [var id, var count]) return new(id, count);
            GLog.LogError("GameUtils.ToDropItemData:[{0}] is null.", CsvAssistant.Debug(value));
            return null;
        }

        /// <summary>From a kind, an id and a count between commas; null for anything else. The kind does not count: the table of items knows it.</summary>
        public static DropItemData? ToDropItemData(string? value)
        {
            string[] parts = value?.Split(',') ?? [];
            int id = 0, count = 0;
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

        public static List<DropItemData> ToDropItemDataList(IEnumerable<RewardDto>? rewards) => [.. (rewards ?? []).Select(ToDropItemData)];

        /// <summary>What is no item with its count is left out.</summary>
        public static List<DropItemData> ToDropItemDataList(IEnumerable<int[]> values) => [.. values.Select(ToDropItemData).OfType<DropItemData>()];

        public static DropItemData[] ToDropItemDataArray(IEnumerable<RewardDto> rewards) => [.. rewards.Select(ToDropItemData)];

        /// <summary>From an id and a count; null for anything else.</summary>
        public static ItemData? ToItemData(int[] values)
        {
            if (values is [var id, var count]) return new(id, count);
            GLog.LogError("GameUtils.Item:[{0}] is error1.", CsvAssistant.Debug(values));
            return null;
        }

        public static ItemData ToItemData(RewardDto reward) => new((int)reward.ConfigId, (int)reward.Count);
        public static ItemData ToItemData(DropItemData drop) => new(drop.DropId, drop.DropCount);

        /// <summary>Each item once, with all that there is of it, and each piece of equipment for itself.</summary>
        public static List<DropItemData> Merge(IEnumerable<DropItemData> items)
        {
            var merged = new List<DropItemData>();
            foreach (var item in items)
            {
                int same = item.DropType == ItemType.eEquip ? -1 : merged.FindIndex(other => other.DropId == item.DropId);
                if (same < 0) merged.Add(item);
                else merged[same] = new(item.DropId, merged[same].DropCount + item.DropCount);
            }
            return merged;
        }

        /// <summary>Lets the currencies among the items fly to their counters, which count up as they arrive.</summary>
        public static void Fly(List<DropItemData> items) => ItemFlyManager.Instance.FlyItems(items, null, null, FlyCountType.ePile);
        public static void Fly(IEnumerable<RewardDto> rewards) => Fly(ToDropItemDataList(rewards));

        /// <param name="onEveryFinish">Comes with each icon: whether it is the last one, its number, how many there are, and what flies.</param>
        public static void Fly(DropItemData item, Vector3? startPos, Vector3? targetPos, Action<bool, int, int, DropItemData>? onEveryFinish, FlyCountType countType) =>
            ItemFlyManager.Instance.FlyItem(item, startPos, targetPos, onEveryFinish, countType);

        /// <summary>Sets the counters back to before the reward, so that they can count up. The records keep it.</summary>
        public static void RollbackCurrency(IEnumerable<DropItemData> items)
        {
            var info = GameDataHub.User.Info;
            foreach (var item in Merge(items))
                if (item.DropId == (int)CurrencyType.Diamond) QevGame.Event.PushEvent(EventType.Main_Currency_SetDiamond, info.Diamond - item.DropCount);
                else if (item.DropId == (int)CurrencyType.Gold) QevGame.Event.PushEvent(EventType.Main_Currency_SetGold, info.Gold - item.DropCount);
                else if (item.DropId == (int)CurrencyType.Power) QevGame.Event.PushEvent(EventType.Main_Currency_SetVitality, info.Power - item.DropCount);
        }

        public static void RollbackCurrency(IEnumerable<RewardDto> rewards) => RollbackCurrency(ToDropItemDataList(rewards));
    }
}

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

        public static List<DropItemData> ToDropItemDataList(IEnumerable<RewardDto>? rewards) => [.. (rewards ?? []).Select(ToDropItemData)];

        /// <summary>What is no item with its count is left out.</summary>
        public static List<DropItemData> ToDropItemDataList(IEnumerable<int[]> values) => [.. values.Select(ToDropItemData).OfType<DropItemData>()];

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

        /// <param name="onEveryFinish">Comes with each icon: whether it is the last one, its number, how many there are, and what flies.</param>
        public static void Fly(DropItemData item, Vector3? startPos, Vector3? targetPos, Action<bool, int, int, DropItemData>? onEveryFinish, FlyCountType countType) =>
            ItemFlyManager.Instance.FlyItem(item, startPos, targetPos, onEveryFinish, countType);

        /// <summary>Sets the counters back to before the reward, so that they can count up. The records keep it.</summary>
        public static void RollbackCurrency(IEnumerable<DropItemData> items)
        {
            foreach (var item in Merge(items))
                if (item.DropId == (int)CurrencyType.Diamond) QevGame.Event.PushEvent(EventType.Main_Currency_SetDiamond, Currency.GetDiamond() - item.DropCount);
                else if (item.DropId == (int)CurrencyType.Gold) QevGame.Event.PushEvent(EventType.Main_Currency_SetGold, Currency.GetGold() - item.DropCount);
                else if (item.DropId == (int)CurrencyType.Power) QevGame.Event.PushEvent(EventType.Main_Currency_SetVitality, Currency.GetVitality() - item.DropCount);
        }
    }
}

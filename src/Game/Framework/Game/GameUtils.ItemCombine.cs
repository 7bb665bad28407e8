namespace Brimwold;

public static partial class GameUtils
{
    public static class ItemCombine
    {
        /// <summary>One stack for each item, in the order in which they first appear. The given list is empty afterwards.</summary>
        public static List<DropItemData> ToCombineList(List<DropItemData> list)
        {
            List<DropItemData> combined = [.. list.GroupBy(item => item.DropId).Select(same => new DropItemData(same.Key, same.Aggregate(0, static (sum, item) => sum + item.DropCount)))];
            list.Clear();
            return combined;
        }
    }
}

namespace Brimwold;

public static partial class GameUtils
{
    public static partial class User
    {
        /// <summary>From this level to the next. Beyond the table there is no next one.</summary>
        public static int GetExpByLevel(int level) => CsvAssistant.GetLevelCsv().GetRowByKey(level)?.exp ?? int.MaxValue;

        public static int GetMaxLevel() => CsvAssistant.GetLevelCsv().GetTable() is [.., var last] ? last.id : 1;
    }
}

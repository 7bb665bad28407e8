/*
 * Checks the tasks of the seven days, the boxes their points open, and the adverts. The passes
 * read loaded tables only and do not build on each other.
 */
using Brimwold.Engine;
using static Brimwold.Content.TableSources;

namespace Brimwold.Content;

/// <summary>What carnival and adverts take for granted.</summary>
static class EventChecks
{
    const int AllPiecesOfQuality = 7, AllPiecesOfLevel = 9, OnePieceOfQuality = 6, ChooseOne = 5;

    public static IEnumerable<Problem> Tasks()
    {
        foreach (var row in CsvAssistant.GetSevenDayTaskCsv().GetTable())
        {
            // Both sides must agree: 31005 with type 7 passes, while 31005 with type 6 and 12001
            // with type 9 are reported.
            if (row.ID / 1000 == 31 != row.TaskType is AllPiecesOfQuality or AllPiecesOfLevel) yield return Wrong("SevenDayTask", row.ID, "ID", "31000 to 31999 are for types 7 and 9");
            if (row.TaskType == OnePieceOfQuality && row.ProgressType != 0) yield return Wrong("SevenDayTask", row.ID, "ProgressType", "a piece cannot be counted");
            if (row.TaskType is OnePieceOfQuality or AllPiecesOfQuality && CsvAssistant.GetColorQualityCsv().GetRowByKey(row.Need) == null) yield return Wrong("SevenDayTask", row.ID, "Need", "is no quality");
            if (!CsvAssistant.GetLanguageCsv().GetRowByKey(row.Describe)!.EN.Contains("{0}")) yield return Wrong("SevenDayTask", row.ID, "Describe", "the text does not tell how much");
        }
    }

    public static IEnumerable<Problem> Boxes()
    {
        // Points are added up for each StatisticsType and the smallest sum counts, so a box is
        // within reach in all of them. With sums of 120 and 100, a box for 110 is reported.
        int points = CsvAssistant.GetSevenDayTaskCsv().GetTable().GroupBy(row => row.StatisticsType).Min(tasks => tasks.Sum(row => row.Active));
        foreach (var row in CsvAssistant.GetSevenDayActiveRewardCsv().GetTable())
        {
            if (row.NeedActive > points) yield return Wrong("SevenDayActiveReward", row.ID, "NeedActive", $"all tasks give {points}");
            // The item of the first reward; only one of the choosing type needs a list to choose
            // from.
            int pack = row.Reward[0][0];
            if (CsvAssistant.GetItemCsv().GetRowByKey(pack)!.type == ChooseOne && CsvAssistant.GetSelectGiftCsv().GetRowByKey(pack) == null) yield return Wrong("SevenDayActiveReward", row.ID, "Reward", $"{pack} has no row in SelectGift");
        }
    }

    /// <summary>
    /// One entry for the channel is enough. The comma belongs to the test, or "100," would pass as
    /// well.
    /// </summary>
    public static IEnumerable<Problem> Adverts() =>
        from row in CsvAssistant.GetAdsCfg_CNCsv().GetTable()
        where !row.adsId.Any(unit => unit.StartsWith("10,", StringComparison.Ordinal))
        select Wrong("AdsCfg_CN", row.id, "adsId", "channel 10 is missing");
}

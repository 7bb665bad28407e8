namespace Brimwold;

/// <summary>What comes in while nobody plays.</summary>
public static class OfflineEarn
{
    const int UnknownTime = 600;

    /// <summary>Seconds for one item in the current chapter; later ones are like the last that is written.</summary>
    public static int GetOfflineItemEarningsTime()
    {
        int chapterId = GameDataHub.User.Chapter.GetCurrentChapterId();
        var table = CsvAssistant.GetOfflineEarnCfgCsv();
        if (table.GetTable() is [.., var last] && table.GetRowByKey(Math.Min(chapterId, last.chapter)) is { } row) return row.time;
        GLog.Log("BrimwoldOutside.OfflineEarn.GetOfflineItemEarningsTime chapterId:{0} data == null", chapterId);
        return UnknownTime;
    }
}

namespace Brimwold;

/// <summary>What comes in while nobody plays.</summary>
public static class OfflineEarn
{
    const int UnknownTime = 600;

    /// <summary>Seconds for one item in the current chapter.</summary>
    public static int GetOfflineItemEarningsTime()
    {
        int chapterId = GameDataHub.User.Chapter.GetCurrentChapterId();
        if (CsvAssistant.GetOfflineEarnCfgCsv().GetRowByKey(chapterId) is { } row) return row.time;
        GLog.Log("BrimwoldOutside.OfflineEarn.GetOfflineItemEarningsTime chapterId:{0} data == null", chapterId);
        return UnknownTime;
    }
}

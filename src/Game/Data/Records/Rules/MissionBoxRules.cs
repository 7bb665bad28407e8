namespace Brimwold;

/// <summary>The boxes that progress in the chapters brings, claimed one after the other.</summary>
public static class MissionBoxRules
{
    static ChapterProgressData Progress => GameDataHub.User.Chapter;

    public static bool IsLastBoxOfChapter(int boxId) => Find(boxId + 1) is not { } next || next.ChapterId != Find(boxId)?.ChapterId;

    /// <summary>The last box of a chapter counts when the chapter is passed.</summary>
    public static bool IsBoxReached(int boxId)
    {
        if (Find(boxId) is not { } box) return false;
        int chapter = Progress.GetCurrentChapterId();
        return box.ChapterId < chapter || box.ChapterId == chapter && !IsLastBoxOfChapter(boxId) && Progress.MaxMissionWave >= box.WaveId;
    }

    /// <summary>One waits for him who has never opened any.</summary>
    public static bool IsFirstBoxClaimable() => Progress.GetNextBoxIndex() == 1 && IsBoxReached(1);

    public static int GetClaimableBoxCount()
    {
        int first = Progress.GetNextBoxIndex(), last = CsvAssistant.GetMissionBoxCsv().GetTable().LastOrDefault()?.ID ?? 0;
        return Enumerable.Range(first, Math.Max(last - first + 1, 0)).Count(IsBoxReached);
    }

    static MissionBoxRow? Find(int boxId) => CsvAssistant.GetMissionBoxCsv().GetRowByKey(boxId);
}

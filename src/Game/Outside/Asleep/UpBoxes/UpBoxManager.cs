using static Brimwold.Const;

namespace Brimwold;

/// <summary>The boxes with better odds, by the activity that brings them. None of this edition's activities does.</summary>
public sealed class UpBoxManager : CInstance<UpBoxManager>
{
    public Dictionary<int, UpBoxData> UpBoxDataDic { get; } = [];

    public bool IsUpBoxAvailable(UpBoxKind kind) => (kind switch
    {
        UpBoxKind.eUpBox => [ActivityID.UpBoxID],
        UpBoxKind.eChristmasUpBox => [ActivityID.ChristmasUpBox_A, ActivityID.ChristmasUpBox_B, ActivityID.ChristmasUpBox_C],
        _ => new[] { ActivityID.MonthlyUpBoxID },
    }).Any(UpBoxDataDic.ContainsKey);

    /// <summary>Its time is over.</summary>
    public void EndTimeRequest(int activityId)
    {
        UpBoxDataDic.Remove(activityId);
        QevGame.Event.PushEvent(EventType.UIMain_UpdateShopUI);
    }
}

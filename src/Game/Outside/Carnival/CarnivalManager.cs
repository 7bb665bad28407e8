using Proto.SevenDayTask;
using Qev;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>
/// Seven days of tasks, each open from its day on. Their points open prizes along a road, for which there is time beyond the last day. The server
/// decides all of it; this is what it told last.
/// </summary>
public sealed partial class CarnivalManager : Singleton<CarnivalManager>
{
    public const int ActiveRewardCount = 8, LastDay = 7;

    public CarnivalManager()
    {
        for (int id = 1; id <= ActiveRewardCount; id++)
            if (CsvAssistant.GetSevenDayActiveRewardCsv().GetRowByKey(id) is { } row) ActiveRewards.Add(new(row));
    }

    public CarnivalState State { get; private set; } = CarnivalState.Off;

    /// <summary>In the order of the road.</summary>
    public List<CarnivalActiveReward> ActiveRewards { get; } = [];

    /// <summary>By their day.</summary>
    public Dictionary<int, CarnivalDayTasks> TaskDic { get; } = [];

    /// <summary>The server says that something can be claimed; what exactly, only a refresh tells.</summary>
    public bool HasPendingRedDot { get; set; }

    /// <summary>What claimed tasks have brought.</summary>
    public int ActivePoints { get; private set; }

    /// <summary>From 1. It only changes when the server tells.</summary>
    public int CurrentDay { get; private set; }

    /// <summary>From then on nothing counts any more, but it can still be claimed. In seconds of the server, like the end.</summary>
    public long TaskEndTimestamp { get; private set; }

    /// <summary>0: there is no carnival.</summary>
    public long EndTimestamp { get; private set; }

    /// <summary>A bit for the id of each prize that was claimed.</summary>
    public int ActiveLog { get; private set; }

    /// <summary>Takes what the server tells; null when it told nothing.</summary>
    public void SetSevenDayData(SevenDayDto? dto)
    {
        if (dto is not { EndTimestamp: not 0 })
        {
            End();
            return;
        }
        QevGame.Event.AddReceiver(EventType.CarnivalData_Refresh, OnEvent);
        QevGame.Event.AddReceiver(EventType.CarnivalData_RedeNode_Refresh, OnEvent);
        ApplySevenDayDto(dto);
        SetCurState(CarnivalState.On);
    }

    public bool IsCarnivalOpen() => State == CarnivalState.On || State != CarnivalState.Off && Now < EndTimestamp;
    public bool IsTaskPhaseOver() => State == CarnivalState.Off || Now >= TaskEndTimestamp;

    /// <summary>Notices the end when it has come.</summary>
    public bool IsCarnivalOver()
    {
        if (State == CarnivalState.Off || EndTimestamp == 0) return true;
        if (Now < EndTimestamp) return false;
        SetCurState(CarnivalState.Off);
        return true;
    }

    public bool IsActiveRewardClaimed(int id) => (ActiveLog & 1 << id) != 0;

    /// <summary>The first prize that is still there can be claimed.</summary>
    public bool IfActiveRewardCanGet() => ActiveRewards.Find(reward => !IsActiveRewardClaimed(reward.Id)) is { } next && ActivePoints >= next.NeedActive;

    public bool HasRedDot() => IsCarnivalOpen()
        && (HasPendingRedDot || IfActiveRewardCanGet() || TaskDic.Any(day => day.Key <= CurrentDay && day.Value.ClaimableCount > 0));

    /// <summary>Shows the latest day with something to claim, else the latest with something to do.</summary>
    /// <param name="viaPopQueue">When it is its turn; otherwise at once.</param>
    public void OpenCarnivalPanel(bool viaPopQueue)
    {
        if (State == CarnivalState.Off) return;
        int day = ChooseDay();
        GLog.Log("{0}.OpenCarnivalPanel result day:{1}", nameof(CarnivalManager), day);
        if (viaPopQueue) QevGame.UI.TryOpenPopDelayFirst(UILayerMode.eMain, WindowID.CarnivalPanel, day);
        else QevGame.UI.OpenUI(WindowID.CarnivalPanel, day);
    }

    static long Now => GameUtils.TimeMgr.FakeServeUTC;

    int ChooseDay()
    {
        var open = TaskDic.Where(day => day.Key <= CurrentDay).OrderByDescending(static day => day.Key).ToList();
        int best = open.Find(static day => day.Value.ClaimableCount > 0).Key;
        if (best == 0) best = open.Find(static day => !day.Value.IsAllDone()).Key;
        return best == 0 ? Math.Clamp(CurrentDay, 1, LastDay) : best;
    }

    void ApplySevenDayDto(SevenDayDto dto)
    {
        (ActivePoints, CurrentDay, ActiveLog) = ((int)dto.Active, (int)dto.Days, (int)dto.ActiveLog);
        (TaskEndTimestamp, EndTimestamp) = ((long)dto.TaskEndTimestamp, (long)dto.EndTimestamp);
        TaskDic.Clear();
        foreach (var task in dto.Tasks)
        {
            if (CsvAssistant.GetSevenDayTaskCsv().GetRowByKey((int)task.Id) is not { } row)
            {
                GLog.LogError("SevenDayTask has no row {0}, which the server counts.", task.Id);
                continue;
            }
            if (!TaskDic.TryGetValue(row.Day, out var day)) TaskDic.Add(row.Day, day = new());
            day.Tasks.Add(new(row, task));
        }
        foreach (var day in TaskDic.Values) day.Sort();
    }

    void SetCurState(CarnivalState state)
    {
        State = state;
        GLog.Log("{0}.SetCurState isOpen: {1}", nameof(CarnivalManager), state);
        if (state == CarnivalState.On) QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
    }

    /// <summary>There is none, or none any more.</summary>
    void End()
    {
        SetCurState(CarnivalState.Off);
        TaskDic.Clear();
        (EndTimestamp, HasPendingRedDot) = (0, false);
        QevGame.Event.RemoveReceiver(EventType.CarnivalData_Refresh, OnEvent);
        QevGame.Event.RemoveReceiver(EventType.CarnivalData_RedeNode_Refresh, OnEvent);
    }

    void OnEvent(Event evt)
    {
        if (evt.eventID == EventType.CarnivalData_RedeNode_Refresh)
        {
            // Every answer tells it.
            if (evt.GetBool(0) == HasPendingRedDot) return;
            HasPendingRedDot = !HasPendingRedDot;
            QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
        }
        else if (EndTimestamp == 0 || Now < EndTimestamp) RequestCarnivalGetInfo(null, null);
        else
        {
            End();
            QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
        }
    }
}

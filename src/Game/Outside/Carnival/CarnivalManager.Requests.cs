using Proto.SevenDayTask;

namespace Brimwold;

// What the manager asks of the server.
public sealed partial class CarnivalManager
{
    /// <summary>Fetches everything anew.</summary>
    /// <param name="onFinish">Also when there is no carnival. With it the player waits.</param>
    public void RequestCarnivalGetInfo(Action? onFinish, Action<PBErrorMsg>? onError)
    {
        SetCurState(CarnivalState.OnConnecting);
        NetworkManager.RequestGetSevenDayInfo(dto =>
        {
            SetSevenDayData(dto);
            QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
            QevGame.Event.PushEvent(EventType.CarnivalPanel_RefreshTasks);
            onFinish?.Invoke();
        }, error =>
        {
            // It still runs: the next tap asks again.
            SetCurState(Now < EndTimestamp ? CarnivalState.ConnectFailed : CarnivalState.Off);
            onError?.Invoke(error);
        }, force: onFinish != null);
    }

    /// <param name="onSuccess">Before the windows hear of it.</param>
    public void RequestGetCarnivalTaskReward(int taskId, Action<SevenDayTaskRewardResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        NetworkManager.RequestGetSevenDayTaskReward(taskId, answer =>
        {
            ActivePoints = (int)answer.Active;
            if (FindTask(taskId, out var day) is { } claimed) claimed.IsReceive = true;
            UpdateTasks(answer.UpdateTaskDto);
            day?.Sort();
            onSuccess?.Invoke(answer);
            QevGame.Event.PushEvent(EventType.CarnivalPanel_RefreshTasks, GetTaskDay(taskId));
            QevGame.Event.PushEvent(EventType.CarnivalMarK_RefreshRedNode);
            QevGame.Event.PushEvent(EventType.CarnivalPanel_RefreshActiveItemState);
            QevGame.Event.PushEvent(EventType.CarnivalPanel_RefreshActiveBar, ActivePoints);
        }, onError);

    /// <param name="selectedIndex">What the player has chosen, where he can choose.</param>
    /// <param name="onSuccess">Before the windows hear of it.</param>
    public void RequestGetCarnivalActiveReward(int rewardId, int selectedIndex, Action<SevenDayTaskActiveRewardResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        NetworkManager.RequestGetCarnivalActiveReward(rewardId, selectedIndex, answer =>
        {
            ActiveLog = (int)answer.ActiveLog;
            UpdateTasks(answer.UpdateTaskDto);
            onSuccess?.Invoke(answer);
            QevGame.Event.PushEvent(EventType.CarnivalPanel_RefreshActiveItemState);
        }, onError);

    static int GetTaskDay(int taskId) => CsvAssistant.GetSevenDayTaskCsv().GetRowByKey(taskId)?.Day ?? 0;

    /// <summary>Null when the carnival ended while the answer was on its way.</summary>
    CarnivalTaskData? FindTask(int taskId, out CarnivalDayTasks? day)
    {
        day = TaskDic.GetValueOrDefault(GetTaskDay(taskId));
        return day?.Tasks.Find(task => task.Id == taskId);
    }

    void UpdateTasks(IEnumerable<SevenDayTaskDto> tasks)
    {
        foreach (var dto in tasks)
        {
            FindTask((int)dto.Id, out var day)?.UpdateFromDto(dto);
            day?.Sort();
        }
    }
}

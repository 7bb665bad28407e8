namespace Brimwold;

/// <summary>An undertaking that decides after each step which one comes next.</summary>
public abstract class ActionSqenceTask : AbstrackActionProcess
{
    protected ActionProcessSeqence mTask = new();

    /// <summary>The step writes on the black-board of the undertaking.</summary>
    protected void AddTaskAction(IActionProcess action)
    {
        mTask.Add(action);
        action.BlackBoard = BlackBoard;
    }

    protected void ClearTask() => mTask.Clear();
    protected void StartTask() => mTask.Start(OnTaskComplete, OnTaskError);

    protected virtual void OnTaskComplete(IActionProcess? process) { }
    protected virtual void OnTaskError(IActionProcess? process) { }
}

namespace Brimwold;

/// <summary>
/// A queue of small actions in time: wait, call, wait for several at once. One begins in the frame after the one before it has ended.
/// It runs between <see cref="Init"/> and <see cref="DeInit"/>.
/// </summary>
public partial class ActionBasic
{
    public readonly List<ActionBase> actionList = [];
    public int actionCount, actionIndex;
    public bool mIgnoreTimeScale;

    /// <summary>The one that ran last.</summary>
    public ActionBase? update_action;

    /// <param name="IgnoreTimeScale">It goes on while the game is paused.</param>
    public void Init(bool IgnoreTimeScale)
    {
        mIgnoreTimeScale = IgnoreTimeScale;
        Updater.AddUpdate(nameof(ActionBasic), OnUpdate, IgnoreTimeScale);
        OnInit1();
    }

    public void DeInit()
    {
        OnDeInit();
        ActionClear();
        Updater.RemoveUpdate(nameof(ActionBasic), OnUpdate);
    }

    /// <summary>Drops them without ending them.</summary>
    public void ActionClear()
    {
        actionList.Clear();
        actionCount = actionIndex = 0;
        OnActionClear();
    }

    public void AddAction(ActionBase action)
    {
        actionList.Add(action);
        actionCount = actionList.Count;
    }

    public void AddActionWait(float waitTime) => AddAction(new ActionWait { waitTime = waitTime });
    public void AddActionIgnoreWait(float waitTime) => AddAction(new ActionWaitIgnoreTime { waitTime = waitTime });
    public void AddActionDelegate(Action a) => AddAction(new ActionDelegate { action = a });

    public void AddActionWaitDelegate(float waitTime, Action a)
    {
        AddActionWait(waitTime);
        AddActionDelegate(a);
    }

    public void AddActionIgnoreWaitDelegate(float waitTime, Action a)
    {
        AddActionIgnoreWait(waitTime);
        AddActionDelegate(a);
    }

    public int GetActionCount() => actionCount;

    protected virtual void OnInit1() { }
    protected virtual void OnDeInit() { }

    protected virtual void OnUpdate(float delta)
    {
        if (actionList.Count == 0) return;
        var action = update_action = actionList[0];
        action.Init();
        action.Update();
        if (!action.IsEnd) return;
        // It may have cleared the queue, or filled it anew.
        actionList.Remove(action);
        actionCount = actionList.Count;
    }

    protected virtual void OnActionClear() { }
}

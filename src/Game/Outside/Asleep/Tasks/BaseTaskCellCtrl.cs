/*
 * Draws one task and leads to where it is done. SetData keeps the task for the buttons and fills
 * in the description, reward and progress, while Wake wires the buttons once. Their handlers work
 * on the task that was set last, so a cell can be given another one. The two sealed subclasses add
 * nothing of their own.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>A task, how far it is, its reward, and the way to where it is done.</summary>
public abstract class BaseTaskCellCtrl : Component
{
    public Group TaskCanvas = null!;

    /// <summary>How it looks once the reward is received.</summary>
    public float ReceivedAlpha = .5f;

    public Text? TaskDesc;
    public ProgressTextCtrl ProgressCtrl = null!;
    public RewardItemCtrl RewardItem = null!;
    public Node ReceiveFinishCtrl = null!;
    public ButtonCtrl JumpBtn = null!, ReceiveRewardBtn = null!;
    public Text JumpText = null!, ReceiveText = null!;

    GameTaskItemData? _data;

    public void SetData(GameTaskItemData task)
    {
        _data = task;
        if (TaskDesc != null) TaskDesc.Key = task.GetDescKey();
        // Only the first reward is shown; an empty list leaves the item untouched.
        if (task.rewards is [var reward, ..]) RewardItem.SetData(reward.ToDropItemData());
        RewardItem.OnClickAction = RewardItemCtrl.ShowInfo;
        ProgressCtrl.Value = task.GetProgressValue();
        ProgressCtrl.Text!.Value = task.GetProgressText();
        RefreshButtons(task);
        TaskCanvas.Alpha = task.isReceive ? ReceivedAlpha : 1;
    }

    protected override void Wake()
    {
        ReceiveRewardBtn.onClick = OnClickReceive;
        JumpBtn.onClick = OnClickJump;
        JumpText.Key = "Btn_Task_Go";
    }

    void RefreshButtons(GameTaskItemData task)
    {
        // A negative jumpTarget means that there is nowhere to go. Exactly one of the mark and the
        // two buttons below is active: an unfinished task with target 2 shows the jump button, one
        // with -1 the receive button, disabled and labelled as incomplete.
        bool canGo = !task.isFinish && task.jumpTarget >= 0;
        ReceiveFinishCtrl.Active = task.isReceive;
        JumpBtn.Node.Active = !task.isReceive && canGo;
        ReceiveRewardBtn.Node.Active = !task.isReceive && !canGo;
        ReceiveRewardBtn.SetEnable(task.isFinish);
        ReceiveText.Key = task.isFinish ? "Btn_Task_Take" : "Btn_Task_Incomplete";
    }

    /// <summary>There is nobody yet who would hand it out.</summary>
    void OnClickReceive()
    {
        if (_data?.CanReceive() != true) GLog.LogError("BaseTaskCellCtrl == Already Received!!!");
    }

    void OnClickJump()
    {
        if (_data is not { } task) return;
        QevGame.UI.CloseUI(WindowID.GameAchievementPanel);
        // The mode is set before the events are pushed, so that their listeners find the new one.
        if (task.jumpType == TaskJumpType.eMain) PlayerPrefsManager.Instance.SetGameMode(GameMode.MainMission);
        QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, task.jumpTarget);
        // eNotJump leaves out only this refresh; the jump above is pushed for every type.
        if (task.jumpType != TaskJumpType.eNotJump) QevGame.Event.PushEvent(EventType.UIMainRefreshMode);
    }
}

public sealed class DailyTaskCellCtrl : BaseTaskCellCtrl;

public sealed class AchievementTaskCellCtrl : BaseTaskCellCtrl;

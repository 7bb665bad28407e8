/*
 * Draws one carnival task and gives its button the action that suits the task's state. Init does
 * all the drawing and can be called again on a pooled row, so it sets every state-dependent part
 * each time. A finished task leads to Claim, which asks the server and then shows the reward; an
 * unfinished one leads to Go, which closes the panel and opens the page where progress is made.
 */
using System.Globalization;
using Brimwold.UI;

namespace Brimwold;

/// <summary>A task of the carnival. Its button claims it, or leads to where it is done.</summary>
public sealed class CarnivalTaskOneCtrl : Component
{
    public ButtonCtrl ConfirmBtn = null!;
    public TipsProgressCtrl ProgressCtrll = null!;
    public RewardItemCtrl RewardItem = null!;
    public Node ReceivedTick = null!;
    public Image confirmBtnBg = null!;
    public Text ActiveShow = null!, ConfirmText = null!, ProgressText = null!, DescribeText = null!;

    static SdkAnalytics? Analytics => QevGame.Sdk.Analytics;

    public void Init(CarnivalTaskData task)
    {
        DescribeText.Value = MultiLanguageAssistant.GetLanguage(task.Describe, GetGoal(task));
        ActiveShow.Value = $"{task.Active}";
        RewardItem.SetData(task.Rewards[0]);
        RewardItem.OnClickAction = RewardItemCtrl.ShowInfo;
        // The count is capped for display: progress 7 of 5 reads 5/5.
        ProgressText.Value = $"{Math.Min(task.Progress, task.ProgressMax)}/{task.ProgressMax}";
        // The cast comes before the division, as whole numbers would turn 2 of 5 into 0 instead of
        // 0.4.
        ProgressCtrll.Value = (float)task.Progress / task.ProgressMax;
        ReceivedTick.Active = task.IsReceive;
        ConfirmBtn.Node.Active = !task.IsReceive;

        bool isOpen = task.IsUnlocked();
        confirmBtnBg.Sprite = SpriteManager.GetUICommon(task.IsFinish ? "UICommon_Button_Yellow" : "UICommon_Button_Blue");
        // A finished task can still be claimed after the task phase, while an unfinished one is
        // disabled then. A locked day disables both.
        ConfirmBtn.SetEnable(isOpen && (task.IsFinish || !CarnivalManager.Instance.IsTaskPhaseOver()));
        // Set to null on an open day, so a reused row doesn't keep the lock notice of its former
        // task.
        ConfirmBtn.onDown = isOpen ? null : TellLock;
        ConfirmBtn.onClick = task.IsFinish ? () => Claim(task) : () => Go(task);
        // The lock is tested first, so a finished task of a locked day still reads as locked. An
        // open, unfinished login task has no place to go and reads as incomplete.
        ConfirmText.Value = MultiLanguageAssistant.GetLanguage(
            !isOpen ? "SevenDayTaskBtn_Lock" :
            task.IsFinish ? "Btn_Task_Take" :
            task.HasPlace ? "Btn_Task_Go" : "Btn_Task_Incomplete");
    }

    public static void TellFailure(PBErrorMsg error) =>
        Analytics?.Track_Carnival_Get(SdkAnalytics.Const_Fail, error.Code.ToString(CultureInfo.InvariantCulture), "");

    /// <summary>A number, or the name of a quality in its colour.</summary>
    static object GetGoal(CarnivalTaskData task) =>
        task.TaskType is CarnivalTaskType.eAnyEquipQuality or CarnivalTaskType.eAllEquipQuality && CsvAssistant.GetColorQualityCsv().GetRowByKey(task.Need) is { } quality
            ? $"<color={quality.colorNum}>{MultiLanguageAssistant.GetLanguage(quality.nameID)}</color>"
            : task.Need;

    static void TellLock() => QevGame.Event.PushEvent(EventType.Tips_ShowString, MultiLanguageAssistant.GetLanguage("Tips_CarnivalLocked"));

    /// <summary>
    /// Id and day are set before the click is tracked, and the received items before the success.
    /// The row itself isn't redrawn here; its look changes with the next Init.
    /// </summary>
    static void Claim(CarnivalTaskData task)
    {
        Analytics?.SetCarnivalId(task.Id);
        Analytics?.SetCarnivalGetType((ECarnivalGetType)task.Day);
        Analytics?.Track_Carnival_Get(SdkAnalytics.Const_Click, "", "");
        CarnivalManager.Instance.RequestGetCarnivalTaskReward(task.Id, answer =>
        {
            Analytics?.SetAllItems(answer.CommonData);
            Analytics?.Track_Carnival_Get(SdkAnalytics.Const_Success, "", "");
            // The points aren't part of task.Rewards, so they are added as medals: a task with
            // Active 20 shows 20 of them after its items.
            QevGame.UI.ShowCommonReward([.. task.Rewards, new((int)CurrencyType.SevenDayMedal, task.Active)]);
        }, TellFailure);
    }

    static void Go(CarnivalTaskData task)
    {
        // Yes-or-no tasks and login days stop here, and the panel stays open.
        if (!task.HasPlace) return;
        // Gives the feature that must be unlocked, the main page and the shop section.
        // FunctionId.None skips the lock check, as for battle tasks; a type not listed has no
        // page, so the panel just closes.
        var (feature, page, section) = task.TaskType switch
        {
            CarnivalTaskType.eStageThrough or CarnivalTaskType.eLevelAchieve or CarnivalTaskType.eMonsterKill => (FunctionId.None, MainPageType.eBattle, ""),
            CarnivalTaskType.eTalentLight or CarnivalTaskType.eBigTalentLight => (FunctionId.Page_Talent, MainPageType.eTalent, ""),
            CarnivalTaskType.eAnyEquipQuality or CarnivalTaskType.eAllEquipQuality or CarnivalTaskType.eAnyEquipLevel or CarnivalTaskType.eAllEquipLevel =>
                (FunctionId.Page_Equip, MainPageType.eEquip, ""),
            CarnivalTaskType.eCoinCost => (FunctionId.Page_Shop, MainPageType.eShop, ShopSectionData.DailyStore.Key),
            CarnivalTaskType.eDiamondCost or CarnivalTaskType.eDiamondBoxOpened => (FunctionId.Page_Shop, MainPageType.eShop, ShopSectionData.DiamondBox_CN.Key),
            _ => (FunctionId.None, (MainPageType?)null, ""),
        };
        // What is still locked says so, and nothing else happens.
        if (feature != FunctionId.None && !MainUIPopSequence.CheckOpenWithTip(feature)) return;
        // Closes only after the lock check, so a locked feature leaves the player on this panel.
        QevGame.UI.CloseUI(WindowID.CarnivalPanel);
        // A task with a shop section goes through GotoShop, which carries that section; the page
        // in its tuple is then unused.
        if (section != "") QevGame.Event.PushEvent(EventType.GotoShop, section);
        else if (page is { } target) QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)target);
    }
}

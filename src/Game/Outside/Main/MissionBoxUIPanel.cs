/*
 * Lists the boxes in a scroller and lets the player claim the one whose turn it is. UpdateReward
 * finds that box, keeps its id in _currentid and scrolls to it; the get button sends this id, and
 * OnOpened redraws from the user's data once the server has answered. Ids count from 1 and serve
 * as list position plus one, so the table must be in order of ID, without gaps and with at least
 * one row.
 */
using Brimwold.UI;
using Proto.Mission;

namespace Brimwold;

/// <summary>The boxes that the player earns in the chapters. They are opened one after the other; the next one stands in the middle.</summary>
public sealed class MissionBoxUIPanel : UIBase
{
    const string GuideTarget = "MissionBoxButtonGet";

    public Text Text_Condition = null!, Text_Target = null!, Text_Got = null!;
    public ButtonCtrl Button_Close = null!, Button_Get = null!;
    public ScrollIntLayerBoxCtrl mScrollInt = null!;
    public RewardItemCtrl copyReward = null!;
    public Node RewardParent = null!;

    List<MissionBoxRow> _dataList = [];
    /// <summary>
    /// Runs from 1 to the number of rows; it stays on the last box when all are opened.
    /// </summary>
    int _currentid;

    public override void OnInit()
    {
        Button_Close.onClick = CloseSelf;
        Button_Get.onClick = () => SendLayer(_currentid);
        mScrollInt.DragDisableForce = true;
        // The list is looked up when a cell is filled, not here, so the handler may be set before
        // the table is assigned below.
        mScrollInt.OnUpdateOne = (index, cell) => cell.Init(_dataList[index]);
        _dataList = CsvAssistant.GetMissionBoxCsv().GetTable();
    }

    public override void OnShow()
    {
        QevGame.UI.ShowCurrency();
        mScrollInt.Init(_dataList.Count);
        UpdateReward(smooth: false);
        GuideManager.Instance.RegisterTarget(GuideTarget, Button_Get.Node);
    }

    public override void OnClose()
    {
        QevGame.UI.CloseCurrency();
        mScrollInt.DeInit();
        GuideManager.Instance.UnregisterTarget(GuideTarget);
    }

    /// <summary>Opens a box; until the server has answered all stays as it is.</summary>
    void SendLayer(int id) => NetworkManager.RequestMissionReceiveBox(id, answer => OnOpened(id, answer), null);

    void OnOpened(int id, MissionReceiveBoxResponse answer)
    {
        QevGame.UI.ShowCommonRewardDtos(answer.CommonData?.Reward, trunk: "Street");
        // The answer may come when the panel is already closed. Then the cells are left alone, but
        // the event and the tracking below still go out.
        if (IsOpen)
        {
            foreach (var cell in mScrollInt.mScrollChild.AllBelow<MissionBoxOneCtrl>()) cell.ShowState();
            UpdateReward(smooth: true);
        }
        QevGame.Event.PushEvent(EventType.MainBattle_MissionBox_Update);
        // Goes by the id that was sent, as UpdateReward may have moved _currentid on to the next
        // box.
        var box = _dataList[id - 1];
        QevGame.Sdk.Analytics?.Track_ChapterBox_Get(GameMode.MainMission, box.ChapterId, box.WaveId, answer.CommonData);
    }

    /// <summary>Shows the next box, or the last one when all are opened.</summary>
    void UpdateReward(bool smooth)
    {
        int next = GameDataHub.User.Chapter.GetNextBoxIndex();
        // With 20 rows, a next index of 20 still leaves the last box to open; 21 means that all
        // are opened, and the id is held at 20 so that the lookup below stays in range.
        bool allOpened = next > _dataList.Count;
        _currentid = Math.Min(next, _dataList.Count);
        GLog.Log("{0}.UpdateReward:{1} mDataList.Count:{2}", GetType().Name, _currentid, _dataList.Count);

        var box = _dataList[_currentid - 1];
        RewardCells.Fill(copyReward, RewardParent, RewardRules.GetRewards(box.MainReward));
        ShowCondition(box);
        bool reached = MissionBoxRules.IsBoxReached(_currentid);
        // Just one of the three is active: the opened note, the target still to reach, or the
        // button.
        Text_Got.Node.Active = allOpened;
        Text_Target.Node.Active = !allOpened && !reached;
        Button_Get.Node.Active = !allOpened && reached;
        mScrollInt.GotoInt(_currentid - 1, smooth);
    }

    void ShowCondition(MissionBoxRow box)
    {
        // A chapter's last box asks for the chapter itself, the others for a time in it. The
        // finished text is then set into the target sentence as well.
        var condition = MissionBoxRules.IsLastBoxOfChapter(box.ID)
            ? MultiLanguageAssistant.GetLanguage("MissionBox_Condition_2", box.ChapterId)
            : MultiLanguageAssistant.GetLanguage("MissionBox_Condition_1", box.Timedescribe);
        Text_Condition.Value = condition;
        Text_Target.Value = MultiLanguageAssistant.GetLanguage("MissionBox_Condition_Get", condition);
    }
}

/*
 * Shows the chapters in a scroller, with one entry for those to come at the end, and stores the
 * player's choice. Scrolling drives the rest: a drag hides the details, and the end of a scroll
 * hands the middle cell's ID to ShowChapter, which keeps it in _currentid and redraws. Select
 * saves that ID, tells the main screen and closes. OnShow scrolls to the selected mission minus
 * one, so chapter n must stand at index n - 1.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>All chapters, one in the middle: the player chooses where the next battle is.</summary>
public sealed class MissionSelectUIPanel : UIBase
{
    public Text Text_Title = null!, Text_Info = null!, Text_Lock = null!, Text_Select = null!;
    public ButtonCtrl Button_Close = null!, Button_Select = null!;
    public ScrollIntMissionSelectCtrl mScrollInt = null!;
    public Animator m_titleAni = null!, m_selectAni = null!;
    public Node infoNode = null!, lockNode = null!, unlockNode = null!;

    /// <summary>Never seen: the main screen shows the chosen chapter alive, and should not have to wait for it.</summary>
    public Rig Ahead = null!;

    readonly List<MissionRow> _dataList = [];
    int _currentid;

    public override void OnInit()
    {
        Button_Close.onClick = CloseSelf;
        Button_Select.onClick = Select;
        mScrollInt.OnUpdateOne = (index, cell) => cell.Init(_dataList[index]);
        mScrollInt.OnScrollEnd = (_, cell) => ShowChapter(cell.m_Data!.ID);
        mScrollInt.OnBeginDragEvent = HideChapter;
        mScrollInt.SetShowWidthScale(1);
        mScrollInt.SetScale(.6f, 1);
        mScrollInt.OneByOne = true;
        _dataList.AddRange(CsvAssistant.GetMissionCsv().GetTable().Take(GameDataHub.User.Chapter.MaxChapterLimit));
        // Has nothing but an ID. The cell and RefreshUI both test for that ID first, and so do not
        // read its icon or look for its texts.
        _dataList.Add(new() { ID = MissionSelectOneCtrl.ComingSoon });
    }

    public override void OnShow()
    {
        mScrollInt.Init(_dataList.Count);
        mScrollInt.GotoInt(ChapterRules.GetSelectedMission() - 1, false);
    }

    public override void OnLanguageChange()
    {
        Text_Select.Value = MultiLanguageAssistant.GetLanguage("Select");
        RefreshUI();
    }

    public override void OnClose() => mScrollInt.DeInit();

    void ShowChapter(int id)
    {
        _currentid = id;
        RefreshUI();
        infoNode.Active = true;
        m_titleAni.Play("Show");
        m_selectAni.Play("Show");
    }

    void HideChapter()
    {
        // Both lock nodes go, whatever the state was; RefreshUI brings back the right one when the
        // scroll ends, or neither.
        infoNode.Active = lockNode.Active = unlockNode.Active = false;
        m_titleAni.Play("Hide");
    }

    /// <summary>What is told of the chapter in the middle.</summary>
    void RefreshUI()
    {
        // If the player has reached chapter 5, then 5 is open, 6 is locked and its text names 5 as
        // the one to finish; the entry for what is to come is neither open nor locked.
        bool soon = _currentid == MissionSelectOneCtrl.ComingSoon, locked = !soon && _currentid > GameDataHub.User.Chapter.GetCurrentChapterId();
        Text_Title.Value = soon ? MultiLanguageAssistant.GetLanguage("WaitForNew_Title") : ChapterText.GetTitle(_currentid);
        Text_Info.Value = soon ? MultiLanguageAssistant.GetLanguage("WaitForNew_Info") : ChapterText.GetInfo(_currentid);
        if (locked) Text_Lock.Value = MultiLanguageAssistant.GetLanguage("ChapterSelect_Lock", _currentid - 1);
        lockNode.Active = locked;
        unlockNode.Active = !soon && !locked;
        // The figure is prepared only for an open chapter that has a row in the table, as the
        // others cannot be chosen here.
        if (!unlockNode.Active || CsvAssistant.GetMissionCsv().GetRowByKey(_currentid) is not { } row) return;
        Ahead.Figure = ChapterText.GetFigure(row.Icon);
        Ahead.Prepare();
    }

    void Select()
    {
        // Saved before the event, so that whoever handles it can already read the new choice.
        ChapterRules.SetSelectedMission(_currentid);
        QevGame.Event.PushEvent(EventType.UIMainRefreshMode);
        CloseSelf();
    }
}

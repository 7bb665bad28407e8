namespace Brimwold;

/// <summary>A box in the list of boxes: its chapter, and how long one must hold out there.</summary>
public sealed class MissionBoxOneCtrl : Component
{
    public Text Text_Mission = null!, Text_Time = null!;
    public Node Ready = null!, Opened = null!;

    [NotKept] public MissionBoxRow? m_Data { get; private set; }

    public void Init(MissionBoxRow row)
    {
        m_Data = row;
        Text_Mission.Value = MultiLanguageAssistant.GetLanguage("MissionBox_Item_Mission", row.ChapterId);
        Text_Time.Value = MissionBoxRules.IsLastBoxOfChapter(row.ID)
            ? MultiLanguageAssistant.GetLanguage("MissionBox_Item_Finish")
            : MultiLanguageAssistant.GetLanguage("MissionBox_Item_Time", row.Timedescribe);
        ShowState();
    }

    /// <summary>Whether it waits to be opened, or was.</summary>
    public void ShowState()
    {
        Opened.Active = m_Data!.ID < GameDataHub.User.Chapter.GetNextBoxIndex();
        Ready.Active = !Opened.Active && MissionBoxRules.IsBoxReached(m_Data.ID);
    }
}

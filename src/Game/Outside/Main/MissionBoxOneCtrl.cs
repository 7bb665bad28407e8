namespace Brimwold;

/// <summary>A box in the list of boxes: its chapter, and how long one must hold out there.</summary>
public sealed class MissionBoxOneCtrl : Component
{
    public Text Text_Mission = null!, Text_Time = null!;

    [NotKept] public MissionBoxRow? m_Data { get; private set; }

    public void Init(MissionBoxRow row)
    {
        m_Data = row;
        Text_Mission.Value = MultiLanguageAssistant.GetLanguage("MissionBox_Item_Mission", row.ChapterId);
        Text_Time.Value = MissionBoxRules.IsLastBoxOfChapter(row.ID)
            ? MultiLanguageAssistant.GetLanguage("MissionBox_Item_Finish")
            : MultiLanguageAssistant.GetLanguage("MissionBox_Item_Time", row.Timedescribe);
    }
}

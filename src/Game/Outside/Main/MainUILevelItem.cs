namespace Brimwold;

/// <summary>The picture of a chapter, which is a button.</summary>
public sealed class MainUILevelItem : Component
{
    public ButtonCtrl Button_Click = null!;
    public Image Image_Icon = null!;

    public void Refresh(int chapterId)
    {
        // Behind the last chapter its picture stays.
        if (CsvAssistant.GetMissionCsv().GetRowByKey(chapterId) is { } row) Image_Icon.Sprite = ChapterText.GetIcon(row.Icon);
    }
}

namespace Brimwold;

/// <summary>The picture of a chapter, which is a button. Whoever stands in it is alive.</summary>
public sealed class MainUILevelItem : Component
{
    public ButtonCtrl Button_Click = null!;
    public Rig Scene = null!;

    public void Refresh(int chapterId)
    {
        // Behind the last chapter its picture stays.
        if (CsvAssistant.GetMissionCsv().GetRowByKey(chapterId) is { } row) Scene.Figure = ChapterText.GetFigure(row.Icon);
    }
}

namespace Brimwold;

/// <summary>The picture of a chapter, which is a button.</summary>
public sealed class MainUILevelItem : Component
{
    const int Nothing = -1;

    public ButtonCtrl Button_Click = null!;
    public Image Image_Icon = null!;
    public Action? OnButtonClick;

    /// <summary>Whose picture is shown; -1 for none, so that the next one is loaded in any case.</summary>
    [NotKept] public int ChapterID { get; private set; } = Nothing;

    public void OnInit() => Button_Click.onClick = () => OnButtonClick?.Invoke();

    public void Refresh(int id)
    {
        // Behind the last chapter its picture stays.
        if (id == ChapterID || CsvAssistant.GetMissionCsv().GetRowByKey(id) is not { } row) return;
        ChapterID = id;
        Image_Icon.Sprite = ChapterText.GetIcon(row.Icon);
    }

    public void Forget() => ChapterID = Nothing;
}

/*
 * Presents the player's current chapter in a panel that slides in, and selects that chapter for
 * the next battle. OnShow stores the chapter id from which OnLanguageChange writes the texts, so
 * the texts fit only when it runs after OnShow. The close button is hidden during the slide and
 * comes back when the slide ends.
 */
using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>Announces the chapter that has just been opened, and chooses it for the next battle.</summary>
public sealed class ChapterUnlockUIPanelCtrl : UIBase
{
    const float SlideTime = .3f, SlideWay = 1000;

    public TapToCloseCtrl ButtonClose = null!;
    public Text TextChapterName = null!, TextChapterDesc = null!;
    public Rig Scene = null!;
    public Group ChapterCanvas = null!;

    int _chapterId;

    public override void OnInit() => ButtonClose.OnClose = CloseSelf;

    public override void OnShow()
    {
        var progress = GameDataHub.User.Chapter;
        _chapterId = progress.GetCurrentChapterId();
        // With the current chapter at 6 and a limit of 5, nothing is selected and nothing slides
        // in; the close button is shown at once so that the player can leave.
        if (progress.MaxChapterLimit < _chapterId)
        {
            GLog.LogError("stageId:{0}  >  QevGame.User.chapter.MaxChapterLimit:{1}", _chapterId, progress.MaxChapterLimit);
            ButtonClose.Show(true);
            return;
        }
        progress.SetSelectedMission(_chapterId);
        // Pushed after the selection, because the battle page answers by asking for the selected
        // mission again.
        QevGame.Event.PushEvent(EventType.UIMainRefresh);
        Scene.Figure = ChapterText.GetFigure(CsvAssistant.GetMissionCsv().GetRowByKey(_chapterId)!.Icon);
        SlideIn();
    }

    public override void OnLanguageChange()
    {
        TextChapterName.Value = ChapterText.GetTitle(_chapterId);
        TextChapterDesc.Value = ChapterText.GetInfo(_chapterId);
    }

    public override void OnClose()
    {
        // The sequence belongs to this panel; left running, it would go on moving the canvas and
        // show the button after the close.
        Tweens.Kill(this);
        MainUIPopSequence.DecrementPopCounter(MainUIPopSequence.ChapterKind);
    }

    /// <summary>It can be closed as soon as it stands.</summary>
    void SlideIn()
    {
        ButtonClose.Show(false);
        var box = ChapterCanvas.Node.Box!;
        ChapterCanvas.Alpha = 0;
        box.AnchoredPosition = new Vector2(0, SlideWay);
        Sequence.Of(this).Append(ChapterCanvas.FadeTo(1, SlideTime)).Join(box.MoveYTo(0, SlideTime)).Call(() => ButtonClose.Show(true));
    }
}

namespace Brimwold;

/// <summary>The end of a chapter.</summary>
public sealed class GameOverUIMainMissionContent : GameOverUIContentBase
{
    public override void OnBackButtonClick() => LeaveByKey();

    protected override void OnShow() => ShowChapter(Text_Chapter);
}

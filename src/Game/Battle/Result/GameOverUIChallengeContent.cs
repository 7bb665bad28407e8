namespace Brimwold;

/// <summary>The end of a challenge. Its prizes wait on the main screen.</summary>
public sealed class GameOverUIChallengeContent : GameOverUIContentBase
{
    public Image Image_Difficulty = null!;

    protected override Node Emblem => Image_Difficulty.Node;

    protected override void OnShow()
    {
        ShowChapter(Text_Chapter);
        if (BattleManager.Affixes?.ChallengeRow is { } row) Image_Difficulty.Sprite = UIAssistant.GetChallengeLevelIcon(row.Level);
    }
}

namespace Brimwold;

/// <summary>The end of a challenge. Its prizes wait on the main screen.</summary>
public sealed class GameOverUIChallengeContent : GameOverUIContentBase
{
    public Image Image_Difficulty = null!;

    protected override Node Emblem => Image_Difficulty.Node;

    protected override void OnShow()
    {
        ShowChapter(Text_Chapter);
        if (CsvAssistant.GetchallengeCsv().GetRowByKey(BattleManager.Affixes?.ChallengeId ?? 0) is { } row)
            Image_Difficulty.Sprite = SpriteManager.GetUICommon($"challenge_difficult_{row.Level}");
    }
}

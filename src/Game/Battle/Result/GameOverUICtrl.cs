using Brimwold.UI;

namespace Brimwold;

/// <summary>The end of a run. What it shows depends on the kind of battle.</summary>
public sealed class GameOverUICtrl : UIBase
{
    public Node ContentRoot = null!;

    GameOverUIContentBase? _content;

    public override void OnInit()
    {
        string? content = GameDataHub.Mode.GameMode switch
        {
            GameMode.MainMission => "GameOverMainMissionContent",
            GameMode.Challenge => "GameOverChallengeContent",
            GameMode.Daily => "GameOverDaliyGoldMissionContent",
            _ => null,
        };
        if (content != null) _content = UIResourceCreator.GetUIComponent<GameOverUIContentBase>("UI/InGameUI/GameOverUI/" + content, ContentRoot);
    }

    public override void OnShow()
    {
        if (TransferData is GameOverResult result) _content?.Show(result);
    }

    /// <summary>The content leaves in its own way.</summary>
    public override bool StaysOnBack => true;

    public override void OnClose() => GameOverUIContentBase.Stop();

    public override void OnBackButtonClick() => _content?.OnBackButtonClick();
}

namespace Brimwold.Game.Tests;

/// <summary>A new player with the game's own tables, before or in a run without a picture.</summary>
public abstract class BattleTest : RecordTest
{
    protected override IFileSource? Content => FolderFiles.Find();

    protected override void FillTables()
    {
        TableManager.Instance.Init();
        QevGame.UI.LoadPanelTable();
        BattleManager.InitData();
    }

    protected BattleTest() => TalentRules.Init();

    /// <summary>The first chapter begins.</summary>
    protected static void Enter(int mission = 1)
    {
        GameDataHub.Mode.SetMode(GameMode.MainMission, mission, isResume: false);
        GameDataHub.Mode.Handler!.EnterGame();
    }

    /// <summary>Lets the battle run. Nobody takes the skills and chests that would stop it.</summary>
    protected static void Fight(int seconds)
    {
        for (; seconds > 0; seconds--)
        {
            Steps(60);
            foreach (var choice in (WindowID[])[WindowID.InGameSkillLearn, WindowID.InGameLottery]) QevGame.UI.CloseUI(choice);
        }
    }
}

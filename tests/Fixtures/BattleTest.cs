namespace Brimwold.Game.Tests;

/// <summary>A new player with the game's own tables, before or in a run without a picture.</summary>
public abstract class BattleTest : RecordTest
{
    static readonly WindowID[] Choices = [WindowID.InGameSkillLearn, WindowID.InGameLottery];

    /// <summary>There is no server: what a run tells it fails whenever the machine gets to it.</summary>
    protected new IEnumerable<string> Errors => base.Errors.Where(static error => !error.Contains("NetworkManager"));

    protected override IFileSource? Content => FolderFiles.Find();

    protected override void FillTables()
    {
        SourceTables.Open();
        TableManager.Instance.Init();
        QevGame.UI.LoadPanelTable();
        BattleManager.InitData();
    }

    protected BattleTest(string? folder = null) : base(folder)
    {
        TalentRules.Init();
        Texts.Find = LanguageTexts.Instance.Find;
    }

    /// <summary>The first chapter begins.</summary>
    protected static void Enter(int mission = 1)
    {
        GameDataHub.Mode.SetMode(GameMode.MainMission, mission, isResume: false);
        GameDataHub.Mode.Handler!.EnterGame();
    }

    /// <summary>Lets the battle run. Nobody takes the skills and chests that would stop it, not even for a moment.</summary>
    protected static void Fight(int seconds)
    {
        for (int i = 0; i < 60 * seconds; i++) FightStep();
    }

    /// <inheritdoc cref="Fight"/>
    protected static void FightStep()
    {
        Steps(1);
        foreach (var choice in Choices)
            if (QevGame.UI.TryGetUI(choice, out _)) QevGame.UI.CloseUI(choice);
    }
}

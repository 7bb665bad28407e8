namespace Brimwold.Game.Tests;

/// <summary>Fights, takes up the run of which he was torn out, and tells how far he is, until somebody kills the game.</summary>
sealed class KilledFighter(string folder) : BattleTest(folder)
{
    public const string Resumed = "resumed", Began = "began", Fighting = "fights", Ended = "ended";

    /// <summary>Nobody may be left to kill it.</summary>
    const int MostSeconds = 300;

    public void Fight()
    {
        GameTemplates.Register();
        Rand.Seed(Environment.ProcessId);
        if (GameDataHub.Battle.CanResumeBattle)
        {
            Tell(Resumed);
            GameDataHub.Mode.ResumeBattle();
            GameDataHub.Mode.Handler!.EnterGame();
        }
        else
        {
            Enter();
            Tell(Began);
        }
        for (long end = Environment.TickCount64 + MostSeconds * 1000; Environment.TickCount64 < end;)
        {
            Steps(6);
            Thread.Sleep(5);
            if (BattleManager.State != BattleState.InGame) break;
            BattleManager.PlayerState!.SetInvincible(60);
            if (QevGame.UI.TryGetUI(WindowID.InGameSkillLearn, out var window) && window is SkillLearnUICtrl choice)
            {
                Steps(60);
                choice.ChooseSkill(0);
                Steps(60);
            }
            // A chest would wait for him for ever.
            else if (QevGame.UI.TryGetUI(WindowID.InGameLottery, out _)) QevGame.UI.CloseUI(WindowID.InGameLottery);
            else BattleManager.PlayerState.AddExp(1);
            if (!GameDataHub.Battle.isDirty && FileMgr.Instance.IsWritten) Tell(Fighting);
        }
        Tell(Ended);
        // The end of the test would delete the folder.
        Thread.Sleep(MostSeconds * 1000);
    }

    static void Tell(string word) =>
        Console.WriteLine($"{word} {GameDataHub.Battle.Counters.WaveIndex} {GameDataHub.Battle.PlayerRecord.SkillIds.Count}");
}

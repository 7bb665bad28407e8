namespace Brimwold;

/// <summary>What kind of run is played, its plan and its result. Nothing of it is kept in a file.</summary>
public sealed partial class GameModeManager : GameDataBase
{
    public GameMode GameMode { get; private set; }
    public BattleRunRecord RunRecord { get; private set; } = new();
    public GameOverResult GameOverResult { get; private set; } = new();

    /// <summary>Prepares a run.</summary>
    /// <param name="param">The id of a mission or of a challenge, or the <see cref="DailyMissionEntry"/>.</param>
    /// <param name="isResume">It goes on where the player left it.</param>
    public void SetMode(GameMode mode, object? param = null, bool isResume = false)
    {
        (GameMode, RunRecord, GameOverResult) = (mode, new(), new());
        switch (mode)
        {
            case GameMode.MainMission when param is int mission: RunRecord.MissionId = mission; break;
            case GameMode.Challenge when param is int challenge: RunRecord.ChallengeId = challenge; break;
            case GameMode.Daily: RunRecord.DailyEntry = param as DailyMissionEntry; break;
        }
    }

    /// <summary>Leaves the main screen for the run that was prepared.</summary>
    public void EnterGame() => GameLogicManager.Instance.ChangeStrategy(GameLogicState.InGame, true);
}

namespace Brimwold;

/// <summary>What kind of run is played, its plan and its result. Nothing of it is kept in a file.</summary>
public sealed partial class GameModeManager : GameDataBase
{
    public GameMode GameMode { get; private set; }
    public BattleRunRecord RunRecord { get; private set; } = new();
    public GameOverResult GameOverResult { get; private set; } = new();

    /// <summary>Prepares a run of this kind.</summary>
    public void SetMode(GameMode mode) => (GameMode, RunRecord, GameOverResult) = (mode, new(), new());
}

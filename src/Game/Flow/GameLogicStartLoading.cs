namespace Brimwold;

/// <summary>Gets everything ready behind the moving bar, and logs in to the game server.</summary>
public sealed partial class GameLogicStartLoading : GameLogicStrategy
{
    public GameLogicState GetStrategyType() => GameLogicState.StartLoading;
}
